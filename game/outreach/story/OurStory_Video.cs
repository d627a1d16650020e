/*
 * Takes the film from download to replay, with one button on view for each state. Begin is the way
 * in: it starts Play if the file is there, or else a download whose completion event leads back to
 * Begin. Play reads the file and hands over to GoOn, which also resumes after a pause. isPaused
 * tells whether the play button resumes or begins anew, and videoProgressTime decides at closing
 * whether a rating is asked for.
 */
namespace Orlenta.Outreach;

/// <summary>Shows the film of the story, and gets it first if it isn't there. A press on the picture brings the pause button.</summary>
public sealed class OurStory_Video : Component, IAnswersBack
{
    const float PauseButtonTime = 3, SecondsOfFullBar = 100, LeastToRate = 15;

    /// <summary>The family has found the story, and needn't be pointed to it any more.</summary>
    public static readonly PerWorldEvent OnSeen = new();

    bool isPaused;

    // The furthest that was seen, also before a replay.
    float videoProgressTime;

    public FilmPlayer thisVideoplayer { get; set; } = null!;
    public SceneObject btn_Play { get; set; } = null!;
    public SceneObject btn_Pause { get; set; } = null!;
    public SceneObject btn_Download { get; set; } = null!;
    public SceneObject btn_Replay { get; set; } = null!;

    /// <summary>Takes presses on the picture while the film runs.</summary>
    public SceneObject btn_AllScreen { get; set; } = null!;

    /// <summary>Darkens the picture while the film stands still.</summary>
    public SceneObject btn_Motivations { get; set; } = null!;

    public SceneObject btnShare { get; set; } = null!;
    public Slider FillBar { get; set; } = null!;
    public Image Bar_Progess { get; set; } = null!;
    public Text Bar_Text { get; set; } = null!;

    static OurStoryDownloadController Source => OurStoryDownloadController.Instance;

    void IAnswersBack.OnClosed()
    {
        // The furthest point counts, not the time spent: 14 s asks for nothing, 15 s is enough.
        if (videoProgressTime < LeastToRate || NativeReview_Manager.IsReviewFlowCompleted || !NativeReview_Manager.HasStoreWindow)
            return;
        Device.IsReviewDue.Value = true;
        NativeReview_Manager.Instance.DisplayReviewConditions(1, isFromButtonClick: false);
    }

    protected override void Wake()
    {
        Device.OpenedWhyFree.Value = true;
        OnSeen.Raise();
        NativeReview_Manager.Instance.RequestReviewFlow();
        thisVideoplayer.Ended += OnVideoPlayFinished;
        Show(btn_Play);
        // Only there has a grown-up passed the gate.
        btnShare.On = ParentMenu.IsOpen;
    }

    protected override void Enable()
    {
        Listen(OurStoryDownloadController.OnVideoDownloadProcess, ShowProgress);
        Listen(OurStoryDownloadController.OnVideoDownloadCompleted, OnVideoDownloadCompletedEvent);
    }

    /// <summary>
    /// The result is dropped on purpose: without a film or a connection the play button from Wake
    /// stays, and only a press on it brings the no-connection screen.
    /// </summary>
    protected override void Start() => Begin();

    protected override void Frame()
    {
        if (!thisVideoplayer.IsPlaying) return;
        // The bar is scaled to 100 s, so 25 s fills a quarter. OnVideoPlayFinished sets it to 1,
        // whatever the film's real length.
        FillBar.Value = thisVideoplayer.Time / SecondsOfFullBar;
        videoProgressTime = Math.Max(videoProgressTime, thisVideoplayer.Time);
    }

    protected override void Disable() => AudioManager.StartBackgroundMusicinOurStory();

    void onPlayButtonPressed()
    {
        if (isPaused) GoOn();
        else if (!Begin()) StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }

    void onPauseButtonPressed()
    {
        thisVideoplayer.Pause();
        isPaused = true;
        Show(btn_Play);
    }

    void onReplayButtonPressed() => Begin();

    void onClickAnyPlace()
    {
        // With keyboard navigation the press pauses at once, without the detour over a button that
        // vanishes again.
        if (KeyboardNavigationController.isKeyBoardNavigation) onPauseButtonPressed();
        else
        {
            btn_Pause.On = true;
            // Without this an earlier press would hide the button too soon: after presses at 0 s
            // and 2 s it goes at 5 s, not at 3 s.
            CancelCalls(nameof(DisablePauseButton));
            CallIn(nameof(DisablePauseButton), PauseButtonTime);
        }
    }

    void DisablePauseButton() => btn_Pause.On = false;

    void onShareButtonClicked()
    {
        // Stops a film that is still being read, so that it can't start behind the share window.
        // Play has hidden all the buttons by then, so the play button must come back; a download
        // or replay button on view stays as it is.
        StopRoutine(nameof(Play));
        if (thisVideoplayer.IsPlaying) onPauseButtonPressed();
        else if (!btn_Download.On && !btn_Replay.On) Show(btn_Play);
    }

    /// <summary>False when the film is neither here nor can be fetched now.</summary>
    bool Begin()
    {
        if (Source.isVideoDownloadAtPath())
        {
            StopRoutine(nameof(Play));
            StartRoutine(Play());
            return true;
        }
        // A download already under way is joined without asking for a connection.
        if (!Source.isVideoCurrentDownload && !StackManager.Instance.isInternetAvailable()) return false;
        ShowProgress(0);
        Show(btn_Download);
        Source.DownloadVideoFromServer();
        return true;
    }

    IEnumerator Play()
    {
        (isPaused, FillBar.Value) = (false, 0);
        // No button is on view while the file is read, and the picture isn't darkened.
        Show(null);
        // A wendaroeducation that isn't null goes before the downloaded file.
        var file = Source.wendaroeducation ?? Source.videopath;
        var reading = new Job<Film?>(World, () => Film.Read(file));
        yield return reading;
        if (reading.Result is { } film)
        {
            thisVideoplayer.Play(film);
            GoOn();
        }
        else
        {
            // Begin goes by the file's presence alone, so an unreadable one has to be given up
            // before play is offered again.
            Source.DiscardVideo();
            Show(btn_Play);
            NotNow.Say("txt_film_failed");
        }
    }

    void GoOn()
    {
        // Reached from a fresh start as well as from a pause, so that music, buttons and isPaused
        // are set alike in both.
        isPaused = false;
        AudioManager.StopBackgroundMusicinOurStory();
        thisVideoplayer.Resume();
        Show(btn_AllScreen);
    }

    void OnVideoPlayFinished()
    {
        FillBar.Value = 1;
        GameController.Instance.IgnoreLatePress();
        Show(btn_Replay);
    }

    void ShowProgress(float progress)
    {
        Bar_Progess.Fill = progress;
        Bar_Text.Value = $"{MathF.Round(progress * 100)}%";
    }

    void OnVideoDownloadCompletedEvent(bool success)
    {
        // The film starts by itself only while this screen is on top. Under another screen it
        // waits behind the play button, and only a failure is explained.
        if (success && StackManager.Instance.IsOnTop(Object)) Begin();
        else
        {
            Show(btn_Play);
            if (!success) PackGate.Explain(OurStoryDownloadController.Film, "txt_film_failed");
        }
    }

    // One button at a time. It is dark while the film waits for someone.
    void Show(SceneObject? button)
    {
        foreach (var other in (SceneObject[])[btn_Play, btn_Download, btn_Replay, btn_AllScreen]) other.On = other == button;
        btn_Motivations.On = button == btn_Play || button == btn_Download;
        btn_Pause.On = false;
    }
}
