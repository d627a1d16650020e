namespace Orlenta.Shell;

/// <summary>Sorts the window into a class of shape and tells when that may have changed. It also opens the pause popup.</summary>
public sealed class ResolutionDetector : Singleton<ResolutionDetector>
{
    // Looking only now and then spares the screens a new layout for every step of a drag.
    const float FirstLook = 0.2f, BetweenLooks = 0.4f;

    /// <summary>Raised with the new size in pixels, once the classes are in place.</summary>
    public static readonly PerWorldEvent<Vector2> OnResolutionChangedEvent = new();

    Vector2 currentResolution;
    double nextLook;
    SceneObject? gamePause;

    public SceneObject canvas { get; set; } = null!;
    public SceneObject NewUICanvas { get; set; } = null!;

    public float AspectRatio { get; private set; } = 1.5f;
    public ScreenType screenType { get; private set; }

    /// <summary>The coarser class that the screens for parents go by.</summary>
    public ScreenType screenTypeSettingScreen { get; private set; }

    public bool isLetterBoxOn => Letterbox.Shows(World);

    /// <summary>The pause popup is open, and games ignore touches.</summary>
    public bool GamePauseEnable => gamePause != null;

    public bool IsScreenGreaterThan(ScreenType type, bool includeEqual) => includeEqual ? screenType >= type : screenType > type;
    public bool IsScreenLesserThan(ScreenType type, bool includeEqual) => includeEqual ? screenType <= type : screenType < type;

    public void CheckForPauseGame()
    {
        if (!GamePauseEnable) gamePause = World.Template(StackManager.ScreenFolder + "GamePausePopup", NewUICanvas, "GamePause");
    }

    public void ResumeGame()
    {
        if (!GamePauseEnable) return;
        gamePause!.Need<WindowTransition>().Leave();
        gamePause!.Destroy();
        gamePause = null;
        World.TimeScale = 1;
    }

    protected override void Wake()
    {
        base.Wake();
        CalculateAspectRation();
        nextLook = World.RealTime + FirstLook;
    }

    protected override void Frame()
    {
        if (!World.HasReached(nextLook, Clock.Real)) return;
        nextLook = World.RealTime + BetweenLooks;
        if (World.ScreenSize == currentResolution) return;
        CalculateAspectRation();
        OnResolutionChangedEvent.Raise(currentResolution);
    }

    void CalculateAspectRation()
    {
        currentResolution = World.ScreenSize;
        AspectRatio = Letterbox.Ratio(World);
        screenType = AspectRatio switch
        {
            <= Letterbox.Squarest => ScreenType.ExtraTall, // what shows between the bars is less square than the window
            <= 1.2f => ScreenType.ExtrTallFold6,
            <= 1.3f => ScreenType.ExtraTall,
            <= 1.5f => ScreenType.Tall,
            <= 1.67f => ScreenType.NormalTall,
            < 2 => ScreenType.Normal,
            < 2.2f => ScreenType.Wide,
            _ => ScreenType.ExtraWide,
        };
        screenTypeSettingScreen = (currentResolution.Y / currentResolution.X) switch
        {
            < 0.52f => ScreenType.Wide,
            > 0.7f => ScreenType.Tall,
            > 0.57f => ScreenType.NormalTall,
            _ => ScreenType.Normal,
        };
    }
}
