namespace Orlenta.Outreach;

/// <summary>How the game began, and a message to grown-ups. It opens with the one and the other in turn.</summary>
public sealed class NewOurStoryScreen : Component
{
    const float SwipeGate = 0.8f, FadeDelay = 0.1f, FadeTime = 0.3f;

    public Switcher Tabs = null!;
    public SceneObject btn_yt = null!, btn_msg = null!;

    /// <summary>The story and the message. Both begin transparent.</summary>
    public SceneObject leftPanel = null!, rightPanel = null!;

    public SectionTrack Track = null!;
    public SceneObject btn_share = null!;

    bool isleftpanel;

    protected override void Wake()
    {
        Choose(!Device.BeginsWithMessage.Value);
        Device.BeginsWithMessage.Value = isleftpanel;
    }

    void OnYoutubeButtonClick()
    {
        Choose(story: true);
        Track.GlideTo(0);
    }

    void OnMessageButtonClick() => Choose(story: false);

    void OnYoutubeButtonPost() => Swipe(OnYoutubeButtonClick, isNews: !isleftpanel);
    void OnMessageButtonPost() => Swipe(OnMessageButtonClick, isNews: isleftpanel);

    static void Swipe(Action choose, bool isNews)
    {
        if (!isNews || !GameController.canInput) return;
        GameController.Instance.DisableInputForDelay(SwipeGate);
        choose();
    }

    void Choose(bool story)
    {
        isleftpanel = btn_share.On = story;
        Tabs.Choose(story ? btn_yt : btn_msg);
        StopRoutine(nameof(FadeScreen));
        StartRoutine(FadeScreen());
    }

    IEnumerator FadeScreen()
    {
        var (from, to) = isleftpanel ? (rightPanel, leftPanel) : (leftPanel, rightPanel);
        yield return new Wait(FadeDelay);
        if (from.On) yield return from.Fade(0, FadeTime).Ease(Ease.Linear);
        (from.On, to.On) = (false, true);
        foreach (var friend in to.Below<Character>())
        {
            friend.Play("Greet");
            friend.Queue(friend.Idle!, loop: true);
        }
        yield return to.Fade(1, FadeTime).Ease(Ease.Linear);
    }
}
