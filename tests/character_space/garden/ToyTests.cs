/*
 * Puts friends on the garden's toys and checks that the scene plays, that the friend comes off
 * again and that the toy is then ready for the next one. PutOn starts a play and returns the toy.
 * Its end shows in two signals that need not come together: the friend's status turns Idle and the
 * toy's IsactivityFree turns true. Where a toy must be left as it was found, Look takes a picture
 * of its parts before the play and again some time after it. Other tests cover sounds, turns
 * between plays, and rides that take the view along.
 */
namespace Orlenta.Tests;

public class ToyTests
{
    /// <summary>Each toy, with a sound that tells how far its scene has come.</summary>
    public static TheoryData<string, string> Toys => new()
    {
        { "Bench", "Voice/obbi/ah-ah-choo" },
        { "Horse", "Voice/obbi/hurray" },
        { "FootBall", "Sound/toys/ball-kick" },
        { "Carpet", "Voice/obbi/woohoo" },
        { "Tube", "Sound/garden/bath-splash-light" },
        { "BallonStand", "Voice/obbi/yay-2" },
        { "Car", "Voice/obbi/whoa-this-car-is-amazing" },
        { "Egg", "Sound/obbi/laugh-after-song" },
        { "WoobleToy", "Sound/twinkle/dizzy-stars" },
        { "Trampoline", "Voice/obbi/jump-with-me" },
        { "SkateRamp", "Sound/toys/jump-light" },
        { "Scooter", "Sound/toys/scooter-ride-hops" },
        { "Swing", "Voice/obbi/yippee" },
        { "Plane", "Sound/obbi/laugh-in-plane" },
        { "Piano", "Sound/music/piano-tune-2" },
        { "Table", "Sound/music/radio-hands" },
    };

    /// <summary>
    /// Goes through a whole play: the toy is taken at once, the scene reaches its telling sound,
    /// and the friend returns to the garden at the height and scale of the toy's line. Only then
    /// are the toy, the input and the scrolling expected to be free again.
    /// </summary>
    [Theory]
    [MemberData(nameof(Toys))]
    public void A_toy_plays_its_scene_and_lets_the_friend_go(string name, string sound)
    {
        var visit = new Visit();
        var (game, obbi) = (visit.Game, visit.Obbi);
        var look = Look(game, visit.Garden.Content[name]);
        var toy = visit.PutOn(name, obbi);
        Assert.Equal((Status.Playing, false), (obbi.CurrentStatus, toy.IsactivityFree));
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle, atMost: 60);
        game.Wait(0.5);
        Assert.Contains(sound, game.Heard);
        // During a play a friend may belong to a part of the toy. If she were not given back to
        // the garden, she would keep moving with it.
        Assert.Equal(visit.Garden.Content, obbi.Object.Parent);
        Assert.Equal(toy.Line.Height, obbi.Object.Anchored.Y, 0.1);
        Assert.Equal(toy.Line.FriendScale, obbi.Object.Scale.X, 0.05);
        // She may hop at most once. For SkateRamp this is also the telling sound, so together with
        // the check above it means exactly once.
        Assert.InRange(game.Heard.Count(clip => clip == "Sound/toys/jump-light"), 0, 1);
        game.WaitUntil(() => toy.IsactivityFree && GameController.canInput);
        Assert.True(visit.Garden.Scroll.Horizontal);
        // Ten seconds let whatever still swings or rolls come to rest, because Look also records
        // which parts are moving.
        game.Wait(10);
        Assert.Equal(look, Look(game, toy.Object));
    }

    /// <summary>
    /// The finger grips him 220 above his feet and ends 220 above the toy's middle, so his feet are
    /// on the toy while the finger may be well over it. The toy has to be found by where he is, not
    /// by where the finger is.
    /// </summary>
    [Fact]
    public void Every_toy_takes_a_friend_who_is_held_by_the_face_with_his_feet_on_it()
    {
        var visit = new Visit();
        var (game, garden, zibbo, face) = (visit.Game, visit.Garden, visit.Zibbo, new Vector2(0, 220));
        foreach (var toy in game.World.All<GardenActivity>().ToArray())
        {
            game.WaitUntil(() => toy.IsactivityFree && GameController.canInput);
            garden.ViewX = toy.Left - 400;
            // One visit serves all the toys, so he is first put back on the ground line, 200 into
            // the view and at rest, whatever the toy before did with him.
            garden.Ground.Take(zibbo.Object);
            zibbo.Object.Anchored = new(garden.ViewX + 200, garden.Ground.Height);
            zibbo.Rest();
            game.Wait(0.1);
            game.Hold(zibbo.Object.StagePlace + face);
            game.MoveTo(toy.Object.StageBounds.Middle + face);
            game.LetGo();
            Assert.Equal(toy, zibbo.Activity);
            // Ends the play at once instead of waiting for its scene, so the loop can go on to the
            // next toy.
            zibbo.Leave(Status.Idle);
        }
    }

    [Fact]
    public void The_view_moves_along_with_a_friend_who_hops_out_of_it()
    {
        var visit = new Visit(new(960, 720));
        var (game, garden, obbi) = (visit.Game, visit.Garden, visit.Obbi);
        // Puts the ball 80 inside the right edge of the view, so the hop off it leads out of
        // sight. At the end she must stand in the right half and at least 90 inside the edge,
        // which only a view that moved along can give.
        garden.ViewX = garden.Content["FootBall"].Place.X + 80 - garden.Viewport.Size.X;
        game.Wait(0.1);
        visit.Lift(obbi, garden.Content["FootBall"].StageBounds.Middle);
        game.LetGo();
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle);
        Assert.InRange(obbi.Object.StagePlace.X, 0, garden.Viewport.Size.X / 2 - 90);
    }

    [Fact]
    public void The_view_goes_on_to_the_other_friend_while_one_hops_out_of_it()
    {
        var visit = new Visit();
        var (game, garden, zibbo) = (visit.Game, visit.Garden, visit.Zibbo);
        visit.Obbi.Object.Anchored = new(6000, garden.Ground.Height);
        visit.PutOn("Plane", zibbo);
        // Waits until 0.45 s before the end of the clip he is in, so the arrow is pressed just as
        // he is about to hop off. The view then has two friends to follow, and the child's choice
        // has to win.
        game.Wait(zibbo.Character.Current!.Length - 0.45);
        game.Press("ObbiArrows/Right/ArrowLeft");
        game.Wait(5);
        Assert.InRange(visit.Obbi.Object.StagePlace.X, -200, 200);
        Assert.True(garden.Scroll.Horizontal);
    }

    [Fact]
    public void A_friend_on_the_half_pipe_is_taken_where_he_is_seen()
    {
        var visit = new Visit();
        var (game, obbi) = (visit.Game, visit.Obbi);
        visit.PutOn("SkateRamp", obbi);
        // The place of the head comes from the pose of the moment, so it moves with the animation
        // while his own StagePlace may stay behind.
        Vector2 Head() => Vector2.Transform(obbi.Character.PlaceOf("head"), obbi.Character.Object.ToStage);
        game.WaitUntil(() => Head().X > obbi.Object.StagePlace.X + 150);

        // Two points for the same frame: one on the head, more than 150 to the right of her place,
        // and one close to that place where nothing of her is drawn. A touch must count at the
        // first and not at the second.
        var (seen, empty) = (Head(), obbi.Object.StagePlace + new Vector2(-50, 100));
        Assert.False(game.World.Interface.TopAt(game.World.ToWindow(empty))?.IsInside(obbi.Object));
        game.Hold(seen);
        game.MoveTo(seen + new Vector2(0, 40), 0.1);
        Assert.Equal(Status.Carried, obbi.CurrentStatus);
        // Once carried she hangs under the finger, within 60, instead of jumping back to where her
        // place was during the ride.
        Assert.Equal(seen.X, obbi.Object.StagePlace.X, 60.0);
    }

    [Theory]
    [MemberData(nameof(Toys))]
    public void A_friend_who_is_taken_away_hangs_and_the_toy_works_again(string name, string sound)
    {
        var visit = new Visit();
        var (game, zibbo) = (visit.Game, visit.Zibbo);
        var look = Look(game, visit.Garden.Content[name]);
        var toy = visit.PutOn(name, zibbo);
        game.Wait(4);
        // Some scenes keep the input closed while they run, so it is opened here to let the lift
        // reach him in the middle of any play.
        GameController.Instance.EnableInput();
        visit.Lift(zibbo, new(-300, -100));
        Assert.Equal(Status.Carried, zibbo.CurrentStatus);
        // His voice must be back at its start, so the scene's words do not go on while he hangs
        // from the finger.
        Assert.Equal(0, zibbo.Get<Source>()!.Time);
        game.LetGo();
        game.WaitUntil(() => toy.IsactivityFree && zibbo.CurrentStatus == Status.Idle, atMost: 30);
        // The toy was interrupted halfway, yet after the same ten seconds it must look just as it
        // did before anyone touched it.
        game.Wait(10);
        Assert.Equal(look, Look(game, toy.Object));

        visit.PutOn(name, visit.Obbi);
        game.WaitUntil(() => game.Heard.Contains(sound), atMost: 40, sound);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thing_without_a_play_lets_each_friend_go_at_once(bool isZibbo)
    {
        var visit = new Visit();
        var (game, friend) = (visit.Game, visit.Friend(isZibbo));
        // Builds the least a toy needs: an object with a size and a place, a HitBox to be found
        // by, and an activity whose only seat is the object itself. With no scene to end the play,
        // the friend must still go from Playing to Idle within 2 s and return to the garden.
        var stump = game.World.Make("Stump", visit.Garden.Content);
        (stump.Size, stump.WorldPlace) = (new(200, 200), Vector2.Zero);
        stump.Add<HitBox>();
        stump.Add<NewDummyActivity>().Seats = [stump];

        var toy = visit.PutOn("Stump", friend);
        Assert.Equal(Status.Playing, friend.CurrentStatus);
        game.WaitUntil(() => friend.CurrentStatus == Status.Idle, atMost: 2);
        Assert.Equal((true, visit.Garden.Content), (toy.IsactivityFree, friend.Object.Parent));
    }

    [Fact]
    public void The_gardens_tune_comes_back_when_no_toy_has_its_own()
    {
        var visit = new Visit();
        var music = AudioControlNewCC.Instance.Music;
        visit.PutOn("Plane", visit.Zibbo);
        visit.Game.Wait(4);
        visit.PutOn("Table", visit.Obbi);
        Assert.False(music.IsPlaying);
        // The plane's play ends while the other friend is still at the table. If the first one to
        // finish brought the tune back, the check after this wait would fail.
        visit.Game.WaitUntil(() => visit.Zibbo.CurrentStatus == Status.Idle);
        visit.Game.Wait(0.5);
        Assert.False(music.IsPlaying);
        visit.Game.WaitUntil(() => visit.Obbi.CurrentStatus == Status.Idle);
        Assert.True(music.IsPlaying);
    }

    [Theory, InlineData("Egg"), InlineData("Plane"), InlineData("Scooter")]
    public void The_garden_keeps_its_tune_where_the_sounds_are_off(string toy)
    {
        var visit = new Visit();
        AudioManager.SetSoundStatus(false);
        visit.PutOn(toy, visit.Obbi);
        visit.Game.Wait(4);
        // With the sounds off, the toy's own music would not be heard. If the garden's tune still
        // gave way to it, the child would be left in silence.
        Assert.Contains(visit.Game.World.Sound.Audible, clip => clip.Path == "Sound/music/garden");
    }

    [Fact]
    public void Each_friend_bounces_the_ball_three_times_before_the_kick_and_finds_it_back_in_its_place()
    {
        var visit = new Visit();
        var game = visit.Game;
        foreach (var friend in (GardenFriend[])[visit.Obbi, visit.Zibbo, visit.Obbi])
        {
            // The ball must be back within a second of the last friend's turn. Then Heard is
            // emptied, because the list below is compared whole and in order, and bounces from an
            // earlier round would spoil it.
            game.WaitFor("FootBall/FootBall", atMost: 1);
            game.Heard.Clear();
            var toy = visit.PutOn("FootBall", friend);
            // The toy's own ball is hidden during the play and has to show again before the next
            // round can begin.
            Assert.False(game.Shows("FootBall/FootBall"));
            game.WaitUntil(() => toy.IsactivityFree);
            Assert.Equal(["ball-bounce", "ball-bounce", "ball-bounce", "ball-kick"],
                game.Heard.Select(Path.GetFileName).Where(clip => clip!.StartsWith("ball-")));
            game.WaitUntil(() => friend.CurrentStatus == Status.Idle);
        }
    }

    [Theory]
    [InlineData("Piano", "piano-tune-2", "piano-tune-1")]
    [InlineData("WoobleToy", "hi-yah", "ha")]
    [InlineData("Egg", "i-am-so-happy-i-sing-all-day", "wave-wave-and-say-hello-wave-up-high-and-wave-do")]
    public void Where_a_toy_has_two_plays_they_take_turns(string name, string first, string second)
    {
        var visit = new Visit();
        var game = visit.Game;
        // The third round tells taking turns apart from moving on to the second play and staying
        // there.
        foreach (var play in (string[])[first, second, first])
        {
            game.Heard.Clear();
            var toy = visit.PutOn(name, visit.Obbi);
            game.WaitUntil(() => toy.IsactivityFree && visit.Obbi.CurrentStatus == Status.Idle);
            // Intersect keeps only the two telling clips and each just once, so a clip that
            // repeats within a play does no harm, while hearing the other play's clip fails.
            Assert.Equal([play], game.Heard.Select(Path.GetFileName).Intersect([first, second]));
        }
    }

    [Theory]
    [InlineData("Table", "Right")]
    [InlineData("Table", "Left")]
    [InlineData("Egg", "Right")]
    [InlineData("Egg", "Right", true)]
    public void Who_stays_where_he_played_stands_as_ever_and_makes_room_for_the_next(string name, string seat, bool isTapped = false)
    {
        var visit = new Visit();
        var (game, zibbo, obbi) = (visit.Game, visit.Zibbo, visit.Obbi);
        var toy = visit.Garden.Content[name].Need<GardenActivity>();
        // Leaves the toy a single seat, so both friends must use the same one and the second
        // always comes where the first still stands.
        toy.Seats = [toy.Object[seat]];
        visit.PutOn(name, zibbo);
        game.WaitUntil(() => zibbo.CurrentStatus == Status.Idle);
        // Not turned round, as he was while he danced on the left
        Assert.Equal(new(toy.Line.FriendScale), zibbo.Object.Scale);
        visit.PutOn(name, obbi);
        game.Wait(0.4);
        // Pressed 0.4 s after the other arrived, while he may be stepping aside. The point is
        // therefore taken from his touch object as it is now. A tap must make him say hello
        // without stopping him from making room.
        if (isTapped) game.PressAt(Vector2.Transform(new(0, 60), zibbo.Touch.Object.ToStage));
        game.Wait(0.6);
        Assert.Equal((toy, isTapped), (obbi.Activity, zibbo.Character.Current?.Name == "Front_Hi"));
        // Away from the toy
        Assert.InRange((zibbo.Object.StagePlace.X - obbi.Object.StagePlace.X) * (seat == "Right" ? 1 : -1), 160, 200);
    }

    [Fact]
    public void A_toy_falls_silent_with_the_friend_who_plays_out_of_view()
    {
        var visit = new Visit();
        var recorder = new Recorder();
        visit.PutOn("Trampoline", visit.Zibbo);
        visit.Garden.ViewX = 7000;
        visit.Game.Wait(0.5);
        // The recorder is put in only after the view has left, so all it hears was played out of
        // view. The sound is still handed to it, but at volume 0.
        visit.Game.World.Sound.Speaker = recorder;
        visit.Game.WaitUntil(() => recorder.Sounds.Any(sound => sound.Clip.Path == "Sound/toys/trampoline"));
        Assert.Equal(0, recorder.Sounds.Last().Volume);
    }

    [Fact]
    public void The_trampoline_gives_way_once_more_when_the_friend_leaves()
    {
        var visit = new Visit();
        var game = visit.Game;
        var toy = visit.PutOn("Trampoline", visit.Obbi);
        game.WaitUntil(() => visit.Obbi.Character.Current?.Name == "Toy_Garden/OB_Trampoline_3Jump_To_Idle", atMost: 10);
        // The cloth has a character of its own, which must jump along with the friend's last clip
        // and be back in its idle one half a second later, not stop with the friend's last jump.
        Assert.Equal("Zb_Trampoline_3Jump", toy.Object["Cloth"].Need<Character>().Current?.Name);
        game.Wait(0.5);
        Assert.Equal("Zb_Trampoline_Idle", toy.Object["Cloth"].Need<Character>().Current?.Name);
    }

    [Fact]
    public void A_ride_ends_in_view_although_the_window_became_wider()
    {
        var visit = new Visit(window: new(960, 720));
        visit.PutOn("Car", visit.Obbi);
        visit.Game.Wait(4);
        // The window changes in the middle of the ride. LastX is read only after it, so a goal
        // worked out for the narrow window at the start would miss it.
        visit.Game.Resize(1680, 720);
        visit.Game.WaitUntil(() => visit.Obbi.CurrentStatus == Status.Idle);
        Assert.Equal(visit.Garden.LastX, visit.Garden.ViewX, 1f);
        Assert.InRange(visit.Obbi.Object.StagePlace.X, -300, 300);
    }

    [Theory]
    [InlineData("Car")]
    [InlineData("Scooter")]
    public void A_vehicle_comes_home_as_it_was(string name)
    {
        var visit = new Visit();
        var vehicle = visit.Garden.Content[name]["Vehicle"];
        // Parent, place, scale and turn are compared exactly, so a vehicle that comes home
        // slightly off would drift further with each ride. All four must be restored by the time
        // the toy says it is free.
        var was = (vehicle.Parent, vehicle.Place, vehicle.Scale, vehicle.Turn);
        var ride = visit.PutOn(name, visit.Obbi);
        visit.Game.WaitUntil(() => ride.IsactivityFree);
        Assert.Equal(was, (vehicle.Parent, vehicle.Place, vehicle.Scale, vehicle.Turn));
    }

    [Fact]
    public void A_ride_that_follows_another_at_once_keeps_the_gate_closed()
    {
        var visit = new Visit();
        var game = visit.Game;
        var car = visit.PutOn("Car", visit.Obbi);
        game.WaitUntil(() => car.IsactivityFree, atMost: 20);
        // Starts as soon as the car is free, when the end of its ride may still have something to
        // finish. If that opened the input again, the child could interfere with the scooter's
        // ride, so 3 s later canInput must still be false.
        visit.PutOn("Scooter", visit.Zibbo);
        game.Wait(3);
        Assert.Equal((Status.Playing, false), (visit.Zibbo.CurrentStatus, GameController.canInput));
    }

    [Fact]
    public void The_egg_goes_on_with_its_next_act_after_a_song()
    {
        var visit = new Visit();
        var game = visit.Game;
        var toy = visit.Garden.Content["Egg"].Need<GardenEggActivity>();
        visit.Garden.ViewX = toy.Left - 400;
        game.Wait(0.1);
        // One act for each tap, with a friend's song between two of them. The song must neither
        // start the row again nor use up an act.
        foreach (var act in (string[])["Dance_2_Hand_P", "Dizziling_P", "Jump_Happy"])
        {
            game.Press(toy.Egg.Object);
            game.Wait(0.1);
            Assert.Equal($"Garden/Red_Egg_{act}", toy.Egg.Egg.Current?.Name);
            // The egg has to finish its own act before a friend is put on it.
            game.WaitUntil(() => !toy.Egg.IsBusy);
            visit.PutOn("Egg", visit.Obbi);
            game.WaitUntil(() => visit.Obbi.CurrentStatus == Status.Idle, atMost: 40);
            game.Wait(0.5);
        }
    }

    /// <summary>Each part of it that shows, counted from its own place.</summary>
    static (string Part, string Place, bool Moves)[] Look(GameDriver game, SceneObject toy)
    {
        // Takes each part's posture, waits 0.1 s and compares, so a part that is still moving is
        // marked. Zip pairs the parts by their order in the tree, which must stay the same
        // meanwhile. Places are rounded to whole units, so tiny remainders do not make two looks
        // differ.
        var postures = toy.Tree().Select(part => part.ToStage).ToArray();
        game.Wait(0.1);
        return [.. toy.Tree().Zip(postures, (part, before) =>
            (part.Name, $"{Vector2.Transform(default, before) - toy.StagePlace:0}", part.ToStage != before))];
    }
}
