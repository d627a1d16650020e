using Orlenta.Home;

namespace Orlenta;

/// <summary>Where a run begins, for the window, the tools and the tests alike.</summary>
public static class Game
{
    public const string Name = "Orlenta";
    public const string LoadingScene = "Scenes/Loading";
    public const string MainScene = "Scenes/Main";
    public const string SecondCopyScene = "Scenes/SecondCopy";
    public const string DamagedScene = "Scenes/Damaged";

    /// <summary>A family's run: on the real data folder and machine, and with a chance of its own.</summary>
    public static World Launch(StartOptions options, WorldSetup setup)
    {
        var files = DataFolder.Open(options.Folder);
        if (files == null) return Start(setup, SecondCopyScene);
        var seed = unchecked(Environment.TickCount * 31 + Environment.CurrentManagedThreadId);
        var platform = new DesktopPlatform(files) { StartLink = options.Link, Country = options.Country };
        setup = setup with { Files = files, Platform = platform, Seed = seed, WorksInBackground = true };
        return options.Screen is { } screen ? StartAtScreen(setup, screen) : Start(setup, LoadingScene);
    }

    public static World Start(WorldSetup setup, string scene = MainScene)
    {
        var world = new World(setup with { LastScene = DamagedScene });
        world.OpenScene(scene);
        return world;
    }

    /// <summary>Starts in the main scene without its intro, and opens a screen over the home screen.</summary>
    public static World StartAtScreen(WorldSetup setup, string screen)
    {
        var world = Start(setup.WithPackOf(StackManager.ScreenFolder + screen));
        world.After(0, Clock.Real, () =>
        {
            // Before the launch ends: a new family's welcome would come in its place.
            if (screen != StackManager.HomeScreen) StackManager.Instance.SpawnUIScreen(screen);
            Main_menu.Instance.SkipLaunch();
        });
        return world;
    }
}
