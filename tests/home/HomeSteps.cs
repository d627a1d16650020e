namespace Orlenta.Tests;

/// <summary>What the tests of the home screen do again and again.</summary>
static class HomeSteps
{
    /// <summary>Not the family's first start, after the main scene's first frame.</summary>
    public static GameDriver SecondStart(WorldSetup? setup = null) => GameDriver.InMainScene(setup, ("AppLaunchCountForHelp", 2));

    /// <summary>The intro is over and the coaches answer.</summary>
    public static GameDriver Ready(WorldSetup? setup = null)
    {
        var game = SecondStart(setup);
        game.Wait(8);
        return game;
    }

    public static void OpenChooser(this GameDriver game, string coach = "Btn_Spelling")
    {
        game.Press($"{coach}/Boggi");
        game.Wait(1);
    }

    public static void About(double expected, double seconds) => Assert.InRange(seconds, expected - 0.08, expected + 0.08);
}
