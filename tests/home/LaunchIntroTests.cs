/*
 * Follows the intro of the home screen from the boat's arrival to the moment the coaches answer,
 * and the ways in which it is skipped, shortened or interrupted. Times are measured from one wait
 * to the next, so successive checks add up. However the intro ends, the same finished screen is
 * expected: the boat at 0, the logo shown and the side buttons at full size. Restart starts the
 * game again with its stored values, which is how launches and days away are played through.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class LaunchIntroTests
{
    [Fact]
    public void The_boat_sails_in_with_its_horn_then_come_logo_and_side_buttons_and_last_the_coaches_answer()
    {
        var game = GameDriver.InMainScene();
        // The middle of the stage is 0, so half its width is the right edge: the hull starts
        // there, at most 10 units inside.
        Assert.True(game["Tug/Hull"].StageBounds.X > game.World.StageSize.X / 2 - 10);
        Assert.True(game.HasHeard("ship-horn"));
        Assert.False(game.Shows("Btn_Setting"));

        About(3, game.WaitFor("logo animation"));
        Assert.Equal(0, game["Boat"].Anchored.X);
        Assert.True(game.HasHeard("music/logo") && game.Shows("Btn_Setting") && game.Shows("worksheetBtn"));
        About(0.6, game.WaitUntil(() => GameController.canInput));

        // 3 + 0.6 + 4.4 make 8 s, the time that HomeSteps.Ready waits before it uses the coaches.
        About(4.4, game.WaitUntil(() => game["Btn_Spelling/Boggi"].Need<Button>().Answers));
        game.OpenChooser();
        Assert.Equal("SpellingMode", game.TopScreen);
    }

    [Theory, InlineData(1), InlineData(5)]
    public void A_press_on_the_lagoon_skips_the_rest_and_is_not_lost_on_a_coach(double seconds)
    {
        var game = GameDriver.InMainScene();
        game.Wait(seconds);
        // At 1 s the press goes to the open lagoon and at 5 s to a coach. Either has to bring the
        // finished screen within half a second.
        if (seconds < 3) game.PressAt(new(0, 200));
        else game.Press("Btn_Spelling/Boggi");
        game.Wait(0.5);
        Assert.Equal(0, game["Boat"].Anchored.X);
        Assert.True(game.Shows("logo animation") && game["Btn_Setting"].Scale.X > 0.9f);
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Name is "ship-horn" or "logo");

        // In the later case the press that skipped the intro was on the coach already and must
        // open the chooser by itself, so none is added.
        if (seconds < 3) game.Press("Btn_Spelling/Boggi");
        game.WaitUntil(() => game.TopScreen == "SpellingMode", atMost: 0.6);
    }

    [Fact]
    public void An_arrow_key_skips_it_too_and_the_frame_begins_at_the_first_coach()
    {
        var game = GameDriver.InMainScene(null, ("IsKeyboardHelpShown", 1));
        game.Press(Key.Right);
        game.WaitFor("HighlightImage", atMost: 1);
        Assert.Equal(game["Btn_Spelling/Boggi"], game.World.Interface.Focus.Selected!.Object);
    }

    [Theory, InlineData(false, 3), InlineData(true, 0.4)]
    public void The_launch_can_begin_close_to_the_boat(bool isSkipped, double seconds)
    {
        var game = GameDriver.InMainScene();
        var lagoon = Main_menu.Instance.Object;
        // Switched on by the test, after which lagoon and screen stand at 4.2 times their size.
        // They shrink to 1 in 3 s, or within 0.4 s after a press.
        lagoon.Need<CameraAnim>().On = true;
        Assert.Equal((4.2f, 4.2f), (lagoon.Scale.X, game["MainScreen"].Scale.X));
        if (isSkipped) game.PressAt(Vector2.Zero);
        About(seconds, game.WaitUntil(() => lagoon.Scale.X == 1));
        Assert.Equal((Vector2.Zero, 1), (lagoon.Place, game["MainScreen"].Scale.X));
        game.Wait(1.1);
        // The lion waves at the end of the full approach, but not when it was skipped.
        Assert.Equal(!isSkipped, game["HomeLion"].Need<Character>().Current?.Name == "Lion_Saying_Hi");
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_first_start_is_short_and_quiet_and_leads_to_the_welcome_until_that_was_seen(int brokenOffStarts)
    {
        var game = GameDriver.InMainScene(null, ("AppLaunchCountForHelp", 1));
        // Breaks off before the welcome was seen, so the next start must count as a first one
        // again.
        for (var i = 0; i < brokenOffStarts; i++) game = game.Restart();

        About(0.5, game.WaitFor("logo animation"));
        Assert.True(Device.IsFirstStart);
        About(1, game.WaitFor(OnBoardingHelpPopup.Screen));
        Assert.False(game.Shows("Btn_Setting") || game.HasHeard("ship-horn") || game.HasHeard("music/logo"));
        game.WaitFor("closeButtonIcon");
        game.Press("closeButtonIcon");
        About(0.7, game.WaitFor("Btn_Setting"));
        game.WaitUntil(() => game.HasHeard("hi-im-zibbo-lets-play"), atMost: 10);

        game = game.Restart();
        game.Wait(8);
        Assert.Equal((StackManager.HomeScreen, true), (game.TopScreen, game.HasHeard("ship-horn")));
        // Broken-off starts count too: with one of them there are three starts in all, hence 2 + 1
        // = 3.
        Assert.Equal(2 + brokenOffStarts, Device.Launches.Value);
        Assert.Equal(2 + brokenOffStarts, game.Preference("Shop_CurrentLaunchCountForInitalHelp"));
    }

    /// <summary>
    /// Six days keep both marks and seven clear both. After a first absence of seven days, another
    /// 13 keep both, while 14 clear the second mark alone.
    /// </summary>
    [Theory, InlineData(6, "1 1"), InlineData(7, "0 0"), InlineData(7, "1 1", 13), InlineData(7, "1 0", 14)]
    public void Offers_to_grown_ups_are_new_again_after_a_week_away(int daysAway, string seen, int daysAwayAgain = 0)
    {
        var game = GameDriver.InMainScene();
        foreach (var days in (int[])[daysAway, daysAwayAgain])
        {
            if (days == 0) continue;
            // Set anew before each absence, so the result tells what the last absence did.
            Device.OpenedKidsApps.Value = Device.OpenedParentsApps.Value = true;
            // The clock must move before the restart, because the absence is noticed when the game
            // starts.
            game.Machine.Now += TimeSpan.FromDays(days);
            game = game.Restart();
        }
        Assert.Equal(seen, $"{game.Preference("MoreAppKidsClicked")} {game.Preference("MoreAppParentClicked")}");
    }

    [Fact]
    public void The_end_of_the_intro_does_not_open_a_gate_that_another_has_closed()
    {
        var game = GameDriver.InMainScene();
        game.Wait(7);
        // The intro ends at about 8 s, when this gate still has some two seconds to go. Input must
        // stay closed for the full three.
        GameController.Instance.DisableInputForDelay(3);
        About(3, game.WaitUntil(() => GameController.canInput));
    }

    [Fact]
    public void A_game_that_starts_during_the_intro_comes_back_to_the_finished_screen()
    {
        var game = GameDriver.InMainScene();
        // Starts while the boat is still far out, so the finished places below cannot come from an
        // intro that was played to its end.
        game.Play(Mode.Learning);
        game.LeaveGame();
        game.WaitForGate();
        Assert.True(game.Shows("logo animation") && game.Shows("wind_line"));
        Assert.Equal((0, 1), (game["Boat"].Anchored.X, game["Btn_Setting"].Scale.X));
        game.OpenChooser();
        Assert.Equal("SpellingMode", game.TopScreen);
    }
}
