namespace Orlenta;

/// <summary>Where a run begins, for the window, the tools and the tests alike.</summary>
public static class Game
{
    public const string Name = "Orlenta";
    public const string LoadingScene = "Scenes/Loading";
    public const string MainScene = "Scenes/Main";
    public const string SecondCopyScene = "Scenes/SecondCopy";

    public static World Start(WorldSetup setup, string scene = MainScene)
    {
        var world = new World(setup);
        world.OpenScene(scene);
        return world;
    }

    /// <summary>Starts in the main scene, and opens a screen once the home screen lies on the stack.</summary>
    public static World StartAtScreen(WorldSetup setup, string screen)
    {
        var world = Start(setup);
        if (screen != StackManager.HomeScreen) world.After(0, Clock.Real, () => StackManager.Instance.SpawnUIScreen(screen));
        return world;
    }
}
