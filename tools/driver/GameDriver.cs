namespace Orlenta.Tools;

/// <summary>
/// A whole run of the game. The setup may bring a window size, a seed, files and a machine of its own. The family has been
/// welcomed before, unless the preferences say otherwise.
/// </summary>
public sealed partial class GameDriver : Driver
{
    GameDriver(World world) : base(world) { }

    public RememberingPlatform Machine => (RememberingPlatform)World.Platform;

    /// <summary>The name of the screen on top of the stack.</summary>
    public string TopScreen => StackManager.Existing?.GetPeekScreenName() ?? "";

    /// <summary>A new family's very first start. Nothing is stored yet unless the setup brings it.</summary>
    public static GameDriver AtFirstStart(WorldSetup? setup = null) =>
        new(Game.Start(setup ?? new WorldSetup(), Game.LoadingScene));

    /// <summary>As a family starts it, before the first frame.</summary>
    public static GameDriver AtLoading(WorldSetup? setup = null, params (string Key, object Value)[] preferences) =>
        new(Game.Start(With(setup, preferences), Game.LoadingScene));

    /// <summary>Straight in the main scene, after its first frame.</summary>
    public static GameDriver InMainScene(WorldSetup? setup = null, params (string Key, object Value)[] preferences)
    {
        var game = new GameDriver(Game.Start(With(setup, preferences)));
        game.World.Step();
        return game;
    }

    /// <summary>In the main scene, as soon as it answers to presses.</summary>
    public static GameDriver AtHome(WorldSetup? setup = null, params (string Key, object Value)[] preferences)
    {
        var game = InMainScene(setup, preferences);
        game.WaitForGate();
        return game;
    }

    /// <summary>Quits, and starts the main scene again on the same files and machine.</summary>
    public GameDriver Restart()
    {
        World.Quit();
        return InMainScene(World.Setup with { Files = World.Files, Platform = World.Platform, ScreenSize = World.ScreenSize });
    }

    /// <summary>Opens a screen by name and lets it slide in.</summary>
    public SceneObject Open(string screen)
    {
        var opened = StackManager.Instance.SpawnUIScreen(screen);
        Wait(0.5);
        return opened;
    }

    public void WaitForGate() => WaitUntil(() => GameController.canInput);

    /// <summary>Until the lagoon shows, and its coaches and buttons answer.</summary>
    public void WaitForHome()
    {
        WaitUntil(() => Main_menu.IsShowing);
        WaitUntil(() => this["Btn_Spelling/Boggi"].Need<Button>().Answers);
        WaitForGate();
    }

    /// <summary>Waits for the input gate, presses, and lets the button act.</summary>
    public void Use(string path)
    {
        WaitForGate();
        Press(path);
        Wait(0.6);
    }

    static WorldSetup With(WorldSetup? setup, (string Key, object Value)[] preferences)
    {
        var files = setup?.Files ?? new DataFolder();
        var stored = new Preferences(files);
        if (!stored.Has("AppLaunchCountForHelp")) stored.SetInt("AppLaunchCountForHelp", 2);
        foreach (var (key, value) in preferences)
        {
            if (value is int number) stored.SetInt(key, number);
            else stored.SetString(key, (string)value);
        }
        return (setup ?? new WorldSetup()) with { Files = files };
    }
}
