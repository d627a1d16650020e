namespace Orlenta;

/// <summary>Where a run begins, for the window, the tools and the tests alike.</summary>
public static class Game
{
    public const string LoadingScene = "Scenes/Loading";
    public const string MainScene = "Scenes/Main";

    public static World Start(WorldSetup setup, string scene = MainScene)
    {
        var world = new World(setup);
        world.OpenScene(scene);
        return world;
    }
}
