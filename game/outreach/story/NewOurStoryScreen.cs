/*
 * Switches between two panels, the story and the message, with a fade. Wake, the tab buttons and
 * the swipes all end in Choose, which sets isleftpanel and starts FadeScreen anew; the routine
 * takes its direction from that field, so the field must be set first.
 */
namespace Orlenta.Outreach;

/// <summary>How the game began, and a message to grown-ups. It opens with the one and the other in turn.</summary>
public sealed class NewOurStoryScreen : Component
{
    const float SwipeGate = 0.8f, FadeDelay = 0.1f, FadeTime = 0.3f;

    bool isleftpanel;

    public Switcher Tabs { get; set; } = null!;
    public SceneObject btn_yt { get; set; } = null!;
    public SceneObject btn_msg { get; set; } = null!;

    /// <summary>The story and the message. Both begin transparent.</summary>
    public SceneObject leftPanel { get; set; } = null!;
    public SceneObject rightPanel { get; set; } = null!;

    public SectionTrack Track { get; set; } = null!;
    public SceneObject btn_share { get; set; } = null!;

    protected override void Wake()
    {
        // The flag is read before it is overwritten. With false stored, the story opens and true
        // is kept, so the next opening begins with the message.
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

    /// <summary>
    /// A swipe towards the panel already chosen is ignored. The gate of 0.8 s outlasts the whole
    /// change, 0.1 + 0.3 + 0.3 = 0.7 s.
    /// </summary>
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
        // A fade still running would work on the same panels in the other direction.
        StopRoutine(nameof(FadeScreen));
        StartRoutine(FadeScreen());
    }

    IEnumerator FadeScreen()
    {
        var (from, to) = isleftpanel ? (rightPanel, leftPanel) : (leftPanel, rightPanel);
        yield return new Wait(FadeDelay);
        // With the other panel off, as when this tab is chosen again, there is nothing to fade
        // out.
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
