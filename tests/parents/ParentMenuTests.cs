namespace Orlenta.Tests;

public class ParentMenuTests
{
    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void Escape_leads_home_first_and_out_of_the_menu_then()
    {
        game.Use("Btn_Setting");
        game.AnswerGate();
        game.Use("Btn_Settings");
        Assert.True(game.Shows("SettingScreen"));
        game.WaitForGate();
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal((ParentMenu.Screen, false), (game.TopScreen, game.Shows("SettingScreen")));
        game.Press(Key.Escape);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_hand_points_at_the_settings_on_every_second_launch_until_something_opens(int launchesBefore, bool points)
    {
        var run = GameDriver.AtHome(null, ("CurrentLaunchCountForInitalHelp", launchesBefore), ("AppLaunchCountForHelp", 2));
        run.Wait(9);
        Assert.Equal(points, run.Shows("Btn_Setting/handhelp"));
        run.Open("QuitConformPopup");
        run.Use("No");
        run.Wait(1);
        Assert.False(run.Shows("Btn_Setting/handhelp"));
    }
}
