namespace Orlenta.Tests;

/// <summary>What the tests of the home screen do again and again.</summary>
static class HomeSteps
{
    /// <summary>The intro is over and the coaches answer.</summary>
    public static GameDriver Ready(WorldSetup? setup = null)
    {
        var game = GameDriver.InMainScene(setup);
        game.Wait(8);
        return game;
    }

    public static void OpenChooser(this GameDriver game, string coach = "Btn_Spelling")
    {
        game.Press($"{coach}/Boggi");
        game.WaitUntil(() => game.World.First<ModeChooser>() != null, atMost: 1);
        game.WaitForIslands();
    }

    public static void WaitForIslands(this GameDriver game) =>
        game.WaitUntil(() => game.World.All<ModeIsland>().All(island => island.Answers), atMost: 1.5);

    public static void About(double expected, double seconds) => Assert.InRange(seconds, expected - 0.08, expected + 0.08);
}
