/*
 * Tests which control a tap counts for when the screen changes between quick taps. The constructor
 * puts a lid over a larger button, and Tap presses at a steady pace and tells when the button
 * below first answers. Rules such as pauses are added to objects as TapRules. Time is the world's
 * own, so the limits are in its seconds.
 */
namespace Orlenta.Tests;

/// <summary>A lid goes at its first press, and something else lies below it.</summary>
public class TapSeriesTests
{
    readonly Workbench bench = new();
    readonly Button below, lid;
    /// <summary>
    /// World time of the first answer, null until then; Tap stops as soon as it is set.
    /// </summary>
    double? answered;

    public TapSeriesTests()
    {
        // Both stand in the middle, so the lid covers -100 to 100 and Below sticks out as far as
        // 150 on each side.
        below = bench.Put("Below", size: 300).Add<Button>();
        lid = bench.Put("Lid", size: 200).Add<Button>();
        below.Clicked += () => answered ??= bench.World.RealTime;
        lid.Clicked += () => lid.Object.On = false;
    }

    /// <summary>When it first answers to taps that go on for ten seconds.</summary>
    double? Tap(double every, float apart = 0)
    {
        var began = bench.World.RealTime;
        for (var tap = 0; tap * every < 10 && answered == null; tap++)
        {
            // Even taps go to 0 and odd ones to the distance apart, so the finger wanders between
            // two points.
            bench.PressAt(new(tap % 2 * apart, 0));
            // Takes off two frames for the press itself, so that taps begin at the given interval.
            bench.Wait(every - 2 * World.FrameLength);
        }
        // Stays null if nothing answered in ten seconds.
        return answered - began;
    }

    [Theory, InlineData(0.15, 0), InlineData(0.4, 6), InlineData(0.7, 0), InlineData(0.3, 95)]
    public void Quick_taps_belong_to_what_the_first_of_them_met_until_they_have_gone_on_for_long(double every, float apart) =>
        Assert.InRange(Tap(every, apart)!.Value, 3, 3.8);

    [Fact]
    public void Whoever_pauses_means_what_is_there_now() => Assert.Equal(1.2, Tap(1.2)!.Value, 0.05);

    /// <summary>
    /// Null means that no tap got through in ten seconds. With 0.6, 0.5 and 1, the tap at 0.6 comes
    /// too soon after the lid, but the one at 1.2 counts. With 0.3 none does, as the taps
    /// themselves are closer than 0.5.
    /// </summary>
    [Theory]
    [InlineData(0.15, 0.5, 0, null)]
    [InlineData(0.7, 1, 0, null)]
    [InlineData(0.6, 0.5, 0, 0.6)]
    [InlineData(0.6, 0.5, 1, 1.2)]
    [InlineData(0.3, 0.5, 1, null)]
    public void What_needs_a_pause_gets_it(double every, float pause, float pauseAfterLid, double? answers)
    {
        bench["Canvas"].Add(new TapRules { Pause = pause });
        below.Object.Add(new TapRules { NeedsPause = true });
        if (pauseAfterLid > 0) lid.Object.Add(new TapRules { Pause = pauseAfterLid });
        Assert.Equal(answers, Tap(every) is { } time ? Math.Round(time, 1) : null);
    }

    [Fact]
    public void Patience_begins_anew_with_each_thing_that_comes()
    {
        below.Object.Add(new TapRules { NeedsPause = true });
        // Below needs a pause and gets none, so these ten seconds pass without an answer. The Card
        // then has its own wait of about three seconds, although the series is long under way.
        Tap(0.4);
        bench.Put("Card").Add<Button>().Clicked += () => answered = bench.World.RealTime;
        Assert.InRange(Tap(0.4)!.Value, 2.5, 3.4);
    }

    [Fact]
    public void A_long_frame_is_no_pause()
    {
        bench.Press("Lid");
        // Two seconds pass in a single frame, which must not count as two seconds of rest.
        bench.World.Step(2);
        bench.Press("Below");
        Assert.Null(answered);
    }

    [Fact]
    public void What_takes_turns_under_the_finger_takes_the_next_tap()
    {
        bench["Canvas"].Add(new TapRules { Together = true });
        Assert.Equal(0.2, Tap(0.2)!.Value, 0.05);
    }

    [Fact]
    public void A_neighbour_that_stood_there_and_a_place_further_off_answer_at_once()
    {
        // 90 is on the lid, 130 beside it on a part of Below that was visible all along.
        bench.PressAt(new(90, 0));
        bench.PressAt(new(130, 0));
        Assert.NotNull(answered);
    }

    [Fact]
    public void Ground_is_no_place_of_its_own()
    {
        bench.Put("Page", size: 600).Add<Button>();
        // The press meets only the Page; the Card then comes up 400 units away on the same Page
        // and must answer at once.
        bench.PressAt(new(-200, 0));
        bench.Put("Card", new(200, 0)).Add<Button>().Clicked += () => answered = bench.World.RealTime;
        bench.Press("Card");
        Assert.NotNull(answered);
    }

    [Fact]
    public void What_has_come_is_dragged_at_once_but_not_set_by_a_tap()
    {
        bench.Press("Lid");
        var slider = bench.Put("Slider", size: 200).Add<Slider>();
        bench.PressAt(new(50, 0));
        Assert.Equal(0, slider.Value);
        bench.Drag(Vector2.Zero, new(50, 0));
        // The slider reaches from -100 to 100, so 50 is (50 + 100) / 200 = 0.75.
        Assert.Equal(0.75, slider.Value, 0.01);
    }

    [Fact]
    public void A_drag_ends_the_series()
    {
        bench.Press("Lid");
        var list = bench.PutList<ScrollList>("List").Object;
        bench.Drag(list, new(0, 60));
        // Clears the way to Below, which then has to answer at the first press.
        list.On = false;
        bench.Press("Below");
        Assert.NotNull(answered);
    }

    /// <summary>
    /// "comes": the first press meets nothing, then Below appears and answers. "opens": Below
    /// appears with a Canvas of its own and does not. "was covered": Below was there all along
    /// under a Ground with a higher order, which took the first press.
    /// </summary>
    [Theory, InlineData("comes", true), InlineData("opens", false), InlineData("was covered", false)]
    public void Who_met_nothing_waits_for_what_is_about_to_come_but_for_no_other_screen(string how, bool answers)
    {
        (lid.Object.On, below.Object.On) = (false, how == "was covered");
        var ground = bench.Put("Ground", new(how == "was covered" ? 0 : 400, 0));
        if (how == "was covered") ground.Add<Canvas>().Order = 1;
        bench.PressAt(Vector2.Zero);
        (ground.On, below.Object.On) = (false, true);
        if (how == "opens") below.Object.Add<Canvas>();
        bench.PressAt(new(8, 0));
        Assert.Equal(answers, answered != null);
    }

    [Fact]
    public void The_submit_key_keeps_to_its_control_until_the_focus_is_moved()
    {
        var screen = bench.World.Interface;
        lid.Select();
        screen.Submit();
        // Selecting from code does not count as moving the focus, so the second Submit still
        // belongs to the lid; only FocusMoved releases it.
        below.Select();
        screen.Submit();
        Assert.Null(answered);
        screen.FocusMoved();
        screen.Submit();
        Assert.NotNull(answered);
    }
}
