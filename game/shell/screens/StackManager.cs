namespace Orlenta.Shell;

/// <summary>The open screens of the main scene. The home screen lies at the bottom; the top one answers to keys.</summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    public const string ScreenFolder = "Prefab/UIScreens/";
    public const string HomeScreen = "BackGround";

    /// <summary>(true, its name) when a screen opens; (false, the name of the top) after one was closed.</summary>
    public static readonly PerWorldEvent<bool, string> OnScreenStatusUpdatedEvent = new();

    // Room for what lies over a screen and below the next one, such as a pointing hand.
    const int OrdersOfAScreen = 10;

    readonly List<SceneObject> screens = [];
    readonly List<ScreenRules> rules = [];

    public SceneObject canvas { get; set; } = null!;
    public SceneObject NewUICanvas { get; set; } = null!;

    /// <summary>Whether the screen has a file. Buttons that lead to one without answer the press and change nothing.</summary>
    /// <param name="orComes">Or whether a pack may bring it.</param>
    public static bool IsBuilt(string screenName, bool orComes = false) => World.Current.HasTemplate(ScreenFolder + screenName)
        || (orComes && World.Current.Setup.MayCome(ScreenFolder + screenName, ".xml"));

    public static IEnumerable<string> NamesIn(Assets resources) =>
        resources.Paths(ScreenFolder, ".xml").Select(path => path[ScreenFolder.Length..]);

    /// <summary>Opens a screen by name, in front of all others. Whatever else is to be said about it stands in its file.</summary>
    public SceneObject SpawnUIScreen(string screenName)
    {
        var below = PeekScreen();
        var isAboveUpperOne = below?.IsInside(NewUICanvas) == true;
        var screen = Build(screenName, isAboveUpperOne ? NewUICanvas : canvas);
        if (screen.Get<ScreenRules>() is { InNewCanvas: true }) screen.SetParent(NewUICanvas, keepPlace: false);
        var front = screen.Get<Canvas>() ?? screen.Add<Canvas>();
        (front.Layer, front.Order) = (Layer.Front, OrdersOfAScreen * screens.Count);
        if (below?.Get<TapRules>() is { } rules) HandOn(rules, screen);
        screen.Get<WindowTransition>()?.Come(above: below?.Get<WindowTransition>());
        PushScreen(screen);
        OnScreenStatusUpdatedEvent.Raise(true, screenName);
        return screen;
    }

    public void PushScreen(SceneObject screen)
    {
        if (!screens.Contains(screen)) screens.Add(screen);
    }

    /// <summary>Takes the top off the stack, and leaves it standing.</summary>
    public SceneObject? PopScreeen()
    {
        var top = PeekScreen();
        if (top != null) screens.Remove(top);
        return top;
    }

    public SceneObject? PeekScreen()
    {
        screens.RemoveAll(static screen => screen.IsDestroyed);
        return screens.Count > 0 ? screens[^1] : null;
    }

    public string GetPeekScreenName() => PeekScreen()?.Name ?? "";

    public bool IsOnTop(SceneObject screen) => screen != null && PeekScreen() == screen;

    public bool Holds(string screenName)
    {
        foreach (var screen in screens)
            if (screen.Name == screenName && !screen.IsDestroyed) return true;
        return false;
    }

    /// <summary>The rules of the open screens that have any, the top one first. The list holds until the next call.</summary>
    public List<ScreenRules> Rules()
    {
        rules.Clear();
        for (var i = screens.Count - 1; i >= 0; i--)
            if (screens[i].Alive()?.Get<ScreenRules>() is { } found) rules.Add(found);
        return rules;
    }

    /// <summary>Removes a screen in one frame, wherever it lies and without telling anyone, for one that can't be seen.</summary>
    public void Dismiss(SceneObject screen)
    {
        screens.Remove(screen);
        screen.Destroy();
    }

    /// <summary>The same for a screen that failed while it opened. Whoever follows the screens is told.</summary>
    public void TakeBack(SceneObject screen)
    {
        Dismiss(screen);
        TellOfTop();
    }

    public bool isInternetAvailable() => World.Platform.IsOnline;

    public void ConnectionError() => SpawnUIScreen("ConnectionError");

    // What opens over a page for grown-ups is for them too, and lies behind the gate if the page does.
    static void HandOn(TapRules rules, SceneObject screen)
    {
        var own = screen.Get<TapRules>() ?? screen.Add<TapRules>();
        (own.Pause, own.NeedsPause) = (own.Pause ?? rules.Pause, own.NeedsPause || rules.NeedsPause);
    }

    SceneObject Build(string screenName, SceneObject parent)
    {
        try { return World.Template(ScreenFolder + screenName, parent, screenName); }
        catch
        {
            FailedOpening.SayOfScreen();
            // Another one may have gone to make room for it.
            TellOfTop();
            throw;
        }
    }

    void TellOfTop()
    {
        if (PeekScreen() is { } now) OnScreenStatusUpdatedEvent.Raise(false, now.Name);
    }
}
