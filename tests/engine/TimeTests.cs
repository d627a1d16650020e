/*
 * Steps a world by hand and checks when routines, calls by name, moves, sequences and sounds go on
 * or end. For each test the constructor builds a new world with a witness on the object "A", runs
 * one frame and empties the diary, so that start-up entries do not mix with the test's own. A test
 * then starts something, lets time pass with Step or Run and compares what Witness.Read returns,
 * which also clears the diary. Exceptions from within the world are collected in faults.
 */
namespace Orlenta.Tests;

public sealed class TimeTests
{
    readonly List<Exception> faults = [];
    readonly World world;
    readonly Witness witness;

    public TimeTests()
    {
        world = new World(new WorldSetup { OnFault = faults.Add });
        witness = world.Make("A").Add<Witness>();
        world.Step();
        Witness.Read();
    }

    SceneObject Thing => witness.Object;

    [Theory]
    [InlineData(0f)]
    [InlineData(0.1f)]
    [InlineData(9.2f)]
    public void What_begins_together_and_lasts_equally_long_ends_in_one_frame_in_the_frames_order(float seconds)
    {
        WaitInEveryWay(seconds);
        // Stops one frame short of the end, so that the single Step below has to finish all three.
        // For 0 seconds this time is negative.
        world.Run(seconds - World.FrameLength);
        Assert.Equal("begun", Witness.Read());
        world.Step();
        Assert.Equal("moved, ring, went on", Witness.Read());
    }

    [Fact]
    public void Switching_off_ends_only_routines_and_destroying_ends_everything()
    {
        WaitInEveryWay(1);
        // The object is on again long before the second is over, yet its routine is lost for good,
        // while the call and the move survive. The Read below throws away the entries made so far.
        Thing.On = false;
        Thing.On = true;
        Witness.Read();
        world.Run(2);
        Assert.Equal("moved, ring", Witness.Read());

        WaitInEveryWay(1);
        Thing.Destroy();
        world.Run(2);
        Assert.Equal("begun, A.Disable, A.Destroyed", Witness.Read());
    }

    [Fact]
    public void Stopping_by_name_ends_all_copies_and_frees_whoever_waits_for_one()
    {
        var waiter = world.Make("B").Add<Witness>();
        witness.StartRoutine(witness.WriteAfter(new Wait(1)));
        // Two copies now run on A, and B waits for the second of them. B's routine has the same
        // name but belongs to another component, so stopping A's must not end it: it writes the
        // one "went on".
        waiter.StartRoutine(waiter.WriteAfter(witness.StartRoutine(witness.WriteAfter(new Wait(1)))));
        world.Step();
        Witness.Read();

        witness.StopRoutine(nameof(Witness.WriteAfter));
        world.Step();
        Assert.Equal("went on", Witness.Read());
        // Runs past the second that the stopped copies were waiting for, to show that they stay
        // silent.
        world.Run(2);
        Assert.Equal("", Witness.Read());
    }

    [Fact]
    public void A_routine_cannot_wait_for_a_bare_number()
    {
        witness.StartRoutine(witness.WriteAfter(2f));
        // No frame has run since the routine was started, so the fault must be reported by the
        // time StartRoutine returns.
        Assert.Matches("Witness.*WriteAfter.* yields 2;", Assert.Single(faults).Message);
    }

    [Fact]
    public void While_game_time_stands_still_only_real_time_goes_on()
    {
        world.TimeScale = 0;
        // These three count game time and get no further than "begun"; the call on Clock.Real is
        // the one that comes due.
        WaitInEveryWay(1);
        witness.After(1, Clock.Real, () => Witness.Write("real"));
        world.Run(2);
        Assert.Equal("begun, real", Witness.Read());
    }

    [Fact]
    public void A_broken_step_is_reported_and_stops_no_other()
    {
        // Due in the same frame as the ring and asked for before it, so the ring shows that the
        // frame went on after the exception.
        witness.After(0, () => throw new InvalidOperationException());
        witness.CallIn(nameof(Witness.Ring), 0);
        world.Run(1);
        Assert.Single(faults);
        Assert.Equal("ring", Witness.Read());
    }

    [Fact]
    public void A_move_replaces_an_older_one_of_the_same_axes_when_its_delay_is_over()
    {
        // The old move is at 50 after one second, when the delay of the new one ends. The new one
        // leads from there to -10 by 1.5 s, and X arrives at 2 s, hence "new y, x"; the replaced
        // move never reports its end.
        Thing.Move(Anchored.Y, 100, 2).Ease(Ease.Linear).OnEnd(() => Witness.Write("old y"));
        Thing.Move(Anchored.X, 50, 2).OnEnd(() => Witness.Write("x"));
        Thing.Move(Anchored.Y, -10, 0.5f).Delay(1).OnEnd(() => Witness.Write("new y"));
        world.Run(1);
        Assert.Equal(50, Thing.Anchored.Y, 0.01f);
        world.Run(2);
        Assert.Equal(("new y, x", new Vector2(50, -10)), (Witness.Read(), Thing.Anchored));
    }

    [Fact]
    public void A_move_that_is_replaced_in_its_last_frame_has_no_last_word()
    {
        Thing.Fade(0, 0.2f).OnEnd(() => Thing.On = false);
        world.Run(0.2 - World.FrameLength);
        // Takes over one frame before the first fade would finish. If the old OnEnd still ran, the
        // object would be switched off.
        Thing.Fade(1, 0.2f);
        world.Run(1);
        Assert.Equal((true, 1), (Thing.On, Thing.Need<Group>().Alpha));
    }

    [Theory]
    [InlineData(Repeat.FromStart, 2.5f)]
    [InlineData(Repeat.BackAndForth, 7.5f)]
    [InlineData(Repeat.AddingUp, 12.5f)]
    public void A_second_round_goes_on_as_it_was_told(Repeat how, float place)
    {
        // After 1.25 s the second round is a quarter done: 2.5 from the start again, 10 - 2.5 =
        // 7.5 on the way back, or 10 + 2.5 = 12.5 when adding up.
        Thing.Move(Anchored.X, 10, 1).Ease(Ease.Linear).Rounds(Tween.Endless, how);
        world.Run(1.25);
        Assert.Equal(place, Thing.Anchored.X, 0.01f);
    }

    [Fact]
    public void A_turn_takes_the_shortest_way()
    {
        Thing.Turn = 350;
        // From 350 to 10 it is 20 degrees forwards or 340 back. Half of the short way is 360,
        // which must read as 0; the long way would be at 180.
        Thing.TurnTo(10, 1).Ease(Ease.Linear);
        world.Run(0.5);
        Assert.Equal(0, Thing.Turn, 0.01f);
    }

    [Fact]
    public void A_repeated_sequence_plays_every_step_each_time()
    {
        // One round lasts 0.5 + 0.5 + 0.5 = 1.5 s. At 2.25 s the second round is in its pause with
        // X at 10, and at 3 s both are over and no move may be left in the world.
        Thing.Sequence()
            .Append(Thing.Move(Anchored.X, 10, 0.5f)).Call(witness.Ring).Wait(0.5f).Append(Thing.Move(Anchored.X, 0, 0.5f))
            .Rounds(2).OnEnd(() => Witness.Write("over"));
        world.Run(2.25);
        Assert.Equal(10, Thing.Anchored.X);
        world.Run(0.75);
        Assert.Equal(("ring, ring, over", 0, 0), (Witness.Read(), Thing.Anchored.X, world.Moves.Count));
    }

    [Fact]
    public void Punches_and_shakes_show_on_top_of_a_move_and_leave_nothing_even_when_stopped()
    {
        Thing.Move(Anchored.X, 100, 1);
        Thing.Punch(Jolted.Place, new(0, 20), 1);
        var shake = Thing.Shake(Jolted.Place, new(0, 20), 5);
        world.Run(0.05);
        Assert.NotEqual(0, Thing.StageBounds.Middle.Y);
        world.Run(1);
        shake.Stop();
        // The move and the punch have run out after 1.05 s, but the shake is cut off early. One
        // more frame has to show the bare end of the move.
        world.Step();
        Assert.Equal(new Vector2(100, 0), Thing.StageBounds.Middle);
    }

    [Fact]
    public void A_sound_keeps_its_time_while_it_is_held_or_its_switch_is_off()
    {
        var (source, clip) = (Thing.Add<Source>(), Clip.FromText("Sound/music/home"));
        world.Sound.Switch(Bus.Music, on: false);
        source.Play(clip);
        world.Run(1);
        Assert.Empty(world.Sound.Audible);

        world.Sound.Switch(Bus.Music, on: true);
        source.Pause();
        // Held time does not count: one second unheard with the switch off and one second heard
        // make 2, whatever passes in between.
        world.Run(5);
        source.Resume();
        world.Run(1);
        Assert.Equal([clip], world.Sound.Audible);
        Assert.Equal(2, source.Time, 0.01f);

        world.Run(clip.Length - 2);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// Starts the routine first and the move last, the reverse of the order in which they are
    /// expected to end. That order thus comes from the frame and not from who was first.
    /// </summary>
    void WaitInEveryWay(float seconds)
    {
        witness.StartRoutine(witness.WriteAfter(new Wait(seconds)));
        witness.CallIn(nameof(Witness.Ring), seconds);
        Thing.Move(Anchored.X, 1, seconds).OnEnd(() => Witness.Write("moved"));
    }
}
