using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class LaunchIntroTests
{
    [Fact]
    public void The_boat_sails_in_with_its_horn_then_come_logo_and_side_buttons_and_last_the_coaches_answer()
    {
        var game = SecondStart();
        Assert.True(game["Tug/Hull"].StageBounds.X > game.World.StageSize.X / 2 - 10);
        Assert.True(game.HasHeard("ship-horn"));
        Assert.False(game.Shows("Btn_Setting"));

        About(3, game.WaitFor("logo animation"));
        Assert.Equal(0, game["Boat"].Anchored.X);
        Assert.True(game.HasHeard("music/logo") && game.Shows("Btn_Setting") && game.Shows("worksheetBtn"));
        About(0.6, game.WaitUntil(() => GameController.canInput));

        game.Wait(3.3);
        game.OpenChooser();
        Assert.Equal("BackGround", game.TopScreen);
        game.Wait(0.1);
        game.OpenChooser();
        Assert.Equal("SpellingMode", game.TopScreen);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_first_start_is_short_and_quiet_and_counts_only_when_it_was_seen_to_its_end(int brokenOffStarts)
    {
        var game = GameDriver.InMainScene();
        for (var i = 0; i < brokenOffStarts; i++) game = game.Restart();

        About(0.5, game.WaitFor("logo animation"));
        Assert.True(Device.IsFirstStart);
        About(1, game.WaitFor("Btn_Setting"));
        About(3, game.WaitUntil(() => GameController.canInput));
        Assert.Equal((2, 1), (game.Preference("AppLaunchCountForHelp"), game.Preference("IsSystemLanguageDetectFlowShow")));
        Assert.False(game.HasHeard("ship-horn") || game.HasHeard("music/logo"));
        game.WaitUntil(() => game.HasHeard("hi-im-zibbo-lets-play"), atMost: 6);

        game = game.Restart();
        Assert.True(game.HasHeard("ship-horn"));
        Assert.Equal(2 + brokenOffStarts, Device.Launches.Value);
        Assert.Equal(2 + brokenOffStarts, game.Preference("Shop_CurrentLaunchCountForInitalHelp"));
    }

    [Fact]
    public void The_end_of_the_intro_does_not_open_a_gate_that_another_has_closed()
    {
        var game = SecondStart();
        game.Wait(7);
        GameController.Instance.DisableInputForDelay(3);
        About(3, game.WaitUntil(() => GameController.canInput));
    }

    [Fact]
    public void A_game_that_starts_during_the_intro_comes_back_to_the_finished_screen()
    {
        var game = SecondStart();
        game.Play(Mode.Learning);
        game.LeaveGame();
        game.WaitForGate();
        Assert.True(game.Shows("logo animation") && game.Shows("wind_line"));
        Assert.Equal((0, 1), (game["Boat"].Anchored.X, game["Btn_Setting"].Scale.X));
        game.OpenChooser();
        Assert.Equal("SpellingMode", game.TopScreen);
    }
}
