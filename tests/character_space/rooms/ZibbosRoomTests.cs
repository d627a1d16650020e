/*
 * Checks what Zibbo does in his own room, left alone, touched, or handed a toy. HouseVisit records
 * the animations he starts, without his idle one, and the sounds; the tests compare those lists
 * with the expected order. While he is busy the house is not free and further taps are lost, so a
 * test that wants the next answer waits for the gate or for IsFree first. The last test builds new
 * games instead, to compare seeds.
 */
namespace Orlenta.Tests;

public class ZibbosRoomTests
{
    [Fact]
    public void Left_alone_he_says_who_he_is_wonders_and_asks_once_whether_the_child_remembers()
    {
        var visit = new HouseVisit();
        visit.Game.Wait(100);
        string[] greetings = ["Zb_Hi_I'm_Zibbo", "Zb_N_Idle_EB", "Zb_Wondering", "Zb_Hi"];
        string[] question = ["Zb_N_Do you remember my name", "Zb_N_Yes I am Zibbo Z I B B O"];
        // The greetings come round again after the question, but the question does not, so a
        // second one within the 100 seconds would fail here.
        Assert.Equal([.. greetings, .. question, .. greetings], visit.TakeActs());
        Assert.Equal("Zb_N_Idle", visit.Zibbo.Figure.Current!.Name.Split('/')[^1]);
    }

    /// <summary>
    /// Three touches of one kind get the plain answer and the fourth a special one. The three face
    /// areas count as one kind, while a tummy touch between hands starts the count again, which is
    /// why the last row never reaches the special answer.
    /// </summary>
    [Theory]
    [InlineData("Right_Hand Right_Hand Right_Hand Right_Hand", "Touch_Right_Hand Touch_Right_Hand Touch_Right_Hand Saying_No")]
    [InlineData("Face_Left Face_Right Face_Mid Face_Left", "Touch_Face_Left Touch_Face_Right Touch_Face_Mid Touch_Face_Fun")]
    [InlineData("Left_Leg Left_Leg Left_Leg Left_Leg Left_Leg",
        "Touch_Left_Leg Touch_Left_Leg Touch_Left_Leg Touch_Left_Leg_Jump Touch_left_Leg2")]
    [InlineData("Left_Hand Left_Hand Tummy Left_Hand Left_Hand",
        "Touch_Left_Hand Touch_Left_Hand Touch_Tummy1 Touch_Left_Hand Touch_Left_Hand")]
    public void He_answers_a_touch_and_minds_being_touched_too_often(string places, string answers)
    {
        var visit = new HouseVisit();
        foreach (var place in places.Split(' '))
        {
            visit.Game.WaitForGate();
            visit.Game.Press($"Ray_{place}");
        }
        Assert.Equal(answers.Split(' '), visit.TakeActs());
    }

    [Fact]
    public void His_tummy_has_three_different_answers()
    {
        var visit = new HouseVisit();
        for (var touch = 0; touch < 3; touch++) visit.Game.Press("Ray_Tummy");
        Assert.Equal(3, visit.TakeActs().Distinct().Count());
    }

    [Fact]
    public void A_key_tickles_him_too()
    {
        var visit = new HouseVisit();
        Assert.Equal("Touch", visit.Game.Keys(Key.Tab));
        visit.Game.Press(Key.Enter);
        Assert.Equal(["Touch_Tummy1"], visit.TakeActs());
    }

    [Theory]
    [InlineData("Flute", 7, "flute-out-of-breath")]
    [InlineData("Whistle", 2.5, "whistle-fat-cheeks")]
    [InlineData("Bugal", 3, "bugle-rising")]
    [InlineData("Trumpet", 4, "trumpet-tune-1")]
    [InlineData("Sexophone", 4, "saxophone-lazy")]
    [InlineData("Balls", 3.5, "juggling")]
    public void He_takes_a_toy_and_gives_it_back_and_meanwhile_the_others_wait(string toy, double seconds, string tune)
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        // The toy is pressed while he is speaking, to show that taking it cuts his words off; one
        // step after the thing has left its place they must be silent.
        game.WaitUntil(() => Speaks());
        game.Press(toy);
        var pressedAt = game.World.GameTime;
        game.WaitUntil(() => !game.Shows($"{toy}/Thing"));
        game.World.Step();
        Assert.False(Speaks());
        // A different instrument is needed here, so the flute's own row uses the trumpet. Neither
        // this press nor the one on his tummy may have any effect while he plays.
        game.Press(toy == "Flute" ? "Trumpet" : "Flute");
        game.Press("Ray_Tummy");
        game.WaitFor($"{toy}/Thing");
        // Fetching and returning add 0.75 seconds to the playing time, so the flute with 7 is back
        // 7.75 seconds after the press.
        Assert.Equal(0.75 + seconds, game.World.GameTime - pressedAt, 0.1);
        game.Wait(0.1);
        Assert.True(visit.IsFree);
        Assert.Contains(tune, visit.TakeHeard());
        Assert.DoesNotContain("Touch_Tummy1", visit.TakeActs());

        bool Speaks() => game.World.Sound.Audible.Any(clip => clip.Name == "hi-i-am-zibbo");
    }

    [Theory]
    [InlineData("Trumpet", "trumpet-tune-1", "trumpet-tune-2")]
    [InlineData("Bugal", "bugle-rising", "bugle-falling")]
    public void The_two_tunes_of_an_instrument_take_turns(string instrument, string first, string second)
    {
        var visit = new HouseVisit();
        string[] tunes = [first, second];
        // The third round shows that the tunes alternate and do not stop at the second. Intersect
        // leaves out the other sounds he makes around the tune.
        foreach (var tune in (string[])[first, second, first])
        {
            visit.TakeHeard();
            visit.Game.Press(instrument);
            visit.Game.WaitUntil(() => visit.IsFree);
            Assert.Equal([tune], visit.TakeHeard().Intersect(tunes));
        }
    }

    [Fact]
    public void The_monkey_knows_four_ways_to_make_him_laugh()
    {
        var visit = new HouseVisit();
        for (var laugh = 0; laugh < 4; laugh++)
        {
            visit.Game.Press("Monkey");
            visit.Game.WaitUntil(() => visit.IsFree);
        }
        // Four presses give five entries, since an answer may be made of more than one animation.
        // The list also fixes their order.
        Assert.Equal(
            ["Zb_N_ROLF", "Zb_Laugh_03_Tummy_Hand", "Zb_Laugh_03_Tummy_Hand_R", "Zb_N_Left_Point_Laugh", "Zb_N_Left_Point_Laugh_2"],
            visit.TakeActs());
    }

    [Fact]
    public void The_radio_plays_as_long_as_he_dances_also_with_the_music_off()
    {
        var visit = new HouseVisit();
        AudioManager.SetMusicStatus(false);
        visit.Game.Press("Dance");
        visit.Game.WaitFor("Radio");
        // The eight seconds run from the moment the radio shows, not from the press. It may take a
        // little longer than the dance to vanish, hence the short wait below.
        Assert.Equal(8, visit.Game.WaitUntil(() => visit.IsFree), 0.1);
        visit.Game.Wait(0.3);
        Assert.False(visit.Game.Shows("Radio"));
        Assert.Contains("Dance", Assert.Single(visit.TakeActs()));
        Assert.Contains("radio-cha-cha", visit.TakeHeard());
    }

    [Fact]
    public void His_things_change_sides_in_some_runs_if_the_device_allows_it()
    {
        Assert.All(Enumerable.Range(0, 5), seed => Assert.Equal(200, LampX(seed, allowed: 0)));
        // With the switch at 1, ten seeds must bring up both sides, and no third place. With 0,
        // the lamp has to stay at 200 for all the seeds tried.
        Assert.Equal([-200, 200], Enumerable.Range(0, 10).Select(seed => LampX(seed, allowed: 1)).Distinct().Order());

        static float LampX(int seed, int allowed)
        {
            var setup = new WorldSetup { Seed = seed }.WithPackOf(StackManager.ScreenFolder + HouseVisit.Screen);
            var game = GameDriver.InMainScene(setup, ("ZibboRoomSwitch", allowed));
            return game.Open(HouseVisit.Screen)["Content/ZibboWall/LampZibboRoom"].Anchored.X;
        }
    }
}
