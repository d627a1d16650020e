namespace Orlenta.Shell;

/// <summary>A screen that stands in the scene from the start, and is hidden instead of destroyed when it closes.</summary>
public sealed class PrespawedScreen
{
    public SceneObject? screenObject;

    /// <summary>It fills the window, and hides the screen below while it is open.</summary>
    public bool isScreen = true;

    internal SceneObject? Covered;
}

/// <summary>The open screens of the main scene. The home screen lies at the bottom; the top one answers to keys.</summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    public const string ScreenFolder = "Prefab/UIScreens/";
    public const string HomeScreen = "BackGround";

    const string Onboarding = "OnBoardingHelpPopup";

    /// <summary>(true, its name) when a screen opens; (false, the name of the top) after the back rules, maybe twice.</summary>
    public static readonly PerWorldEvent<bool, string> OnScreenStatusUpdatedEvent = new();

    public PrespawedScreen[] prespawedScreens = [];
    public SceneObject canvas = null!;
    public SceneObject NewUICanvas = null!;

    readonly List<SceneObject> screens = [];

    /// <summary>Whether the screen has a file. Buttons that lead to one without answer the press and change nothing.</summary>
    public static bool IsBuilt(string screenName) => World.Current.HasTemplate(ScreenFolder + screenName);

    /// <summary>Opens a screen by name, in front of its canvas. With <paramref name="doRequireLoading"/>, one that
    /// stands in the scene closes the gate for <paramref name="loadTime"/>.</summary>
    public SceneObject SpawnUIScreen(
        string screenName, bool doRequireLoading = false, bool setUIParent = true, bool IsInNewCanvas = false, float loadTime = 0)
    {
        SceneObject screen;
        if (Array.Find(prespawedScreens, entry => entry.screenObject.Alive()?.Name == screenName) is { } placed)
        {
            if (doRequireLoading) GameController.Instance.DisableInputForDelay(loadTime);
            screen = Show(placed);
        }
        else
        {
            var parent = IsInNewCanvas ? NewUICanvas : setUIParent ? canvas : null;
            screen = World.Template(ScreenFolder + screenName, parent, screenName);
        }
        screen.Get<WindowTransition>()?.OnWindowSpawn();
        PushScreen(screen);
        OnScreenStatusUpdatedEvent.Raise(true, screenName);
        return screen;
    }

    /// <summary>Makes an object that is neither on a canvas nor on the stack.</summary>
    public SceneObject? SpawnPrefabFromResources(string path, bool SpawnIfDuplicate)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        return SpawnIfDuplicate || World.Find(name) == null ? World.Template(path, name: name) : null;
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

    /// <summary>Removes a screen at once, wherever it lies: no back rule, no motion, no event.</summary>
    public void Dismiss(SceneObject screen)
    {
        screens.Remove(screen);
        if (Array.Find(prespawedScreens, entry => entry.screenObject == screen) is not { } placed)
        {
            screen.Destroy();
            return;
        }
        screen.On = false;
        placed.Covered.Alive()?.On = true;
        placed.Covered = null;
    }

    public bool isInternetAvailable() => World.Platform.IsOnline;

    public void ConnectionError() => SpawnUIScreen("ConnectionError");

    /// <summary>False when no page was opened; the family may then be asked again.</summary>
    public bool OpenRateUS()
    {
        if (!World.Platform.OpenLink(GameController.RATE_US_URL)) return false;
        Device.HasRated.Value = Device.HasReviewed.Value = true;
        return true;
    }

    SceneObject Show(PrespawedScreen placed)
    {
        var screen = placed.screenObject!;
        if (placed.isScreen && !screens.Contains(screen) && PeekScreen() is { On: true } below)
        {
            placed.Covered = below;
            below.On = false;
        }
        if (!placed.isScreen) screen.BringToFront();
        screen.On = true;
        return screen;
    }
}
