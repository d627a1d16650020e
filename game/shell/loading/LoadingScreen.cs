namespace Orlenta.Shell;

/// <summary>The first scene: it lets the friends greet, unless a parent switched that off, and leads to the main scene.</summary>
public sealed class LoadingScreen : Component
{
    const float BeforeIntro = 0.2f, AfterFullBar = 3, DissolveTime = 0.5f;

    SceneLoad? coming;

    public Text txtLoadingScreen { get; set; } = null!;
    public LoadingBar Bar { get; set; } = null!;
    public Intro_Video_Friends objIntro_Video_Friends { get; set; } = null!;
    public SceneObject? yt_btn { get; set; }

    /// <summary>All that is seen. It outlasts the scene, to dissolve into the next one.</summary>
    public SceneObject View { get; set; } = null!;

    /// <summary>The scene it leads to.</summary>
    public string Next { get; set; } = "";

    /// <summary>The way to the main scene has been taken, by the intro's end or by the bar's.</summary>
    public bool isCallCompletedVideo { get; private set; }

    /// <summary>Goes on to the main scene when the closing moves are over. Only the first call counts.</summary>
    public void OnAnimationCompletes(float closingTime = 0)
    {
        if (isCallCompletedVideo) return;
        isCallCompletedVideo = true;
        After(closingTime, Dissolve);
    }

    protected override void Enable()
    {
        AudioManager.RecallStatus();
        if (Device.LoadingText.Value is { Length: > 0 } text) txtLoadingScreen.Value = text;
    }

    protected override void Start()
    {
        Device.IsStoryPatched.Value = true;
        if (Device.ShowsIntro.Value) StartRoutine(Greet());
        else OnAnimationCompletes();
    }

    void Dissolve()
    {
        (coming ?? World.LoadScene(Next)).Swap();
        View.Fade(0, DissolveTime).Ease(Ease.SineInOut).OnEnd(() => View.Destroy());
    }

    IEnumerator Greet()
    {
        World.Coming.Add(objIntro_Video_Friends.Object);
        yield return new Wait(BeforeIntro);
        objIntro_Video_Friends.StartVideoAnimations(videoId: World.Random.Range(1, 3));
        coming = World.LoadScene(Next);
        if (Device.Launches.Value % 2 == 1) yt_btn?.On = true;
        yield return StartRoutine(Bar.BarFill());

        // The intro is over by now, unless something went wrong with it.
        yield return new Wait(AfterFullBar);
        OnAnimationCompletes();
    }
}
