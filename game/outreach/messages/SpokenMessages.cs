namespace Orlenta.Outreach;

/// <summary>Messages to grown-ups, of which one at a time speaks. The home screen's music is silent meanwhile.</summary>
public sealed class SpokenMessages : Component
{
    const float PlayGate = 0.5f, PauseGate = 0.1f, UpdateInterval = 0.1f;

    SpokenMessage? open, awaited;
    bool isSpeaking;

    public Source Voice { get; set; } = null!;

    /// <summary>The strip of pages they stand on or beside, which doesn't turn by itself while someone listens.</summary>
    public Pager? Strip { get; set; }

    /// <summary>For whatever else the family turns to. A press on the message goes on with it.</summary>
    public void StopSoundifPlaying()
    {
        if (isSpeaking) Speak(false);
    }

    protected override void Wake()
    {
        foreach (var message in Object.Below<SpokenMessage>())
            message.Object.Need<Button>().Clicked += () => Press(message);
    }

    protected override void Enable() => Listen(StackManager.OnScreenStatusUpdatedEvent, (isShown, _) =>
    {
        if (isShown) StopSoundifPlaying();
    });

    protected override void Disable()
    {
        awaited?.ShowFetching(null);
        awaited = null;
        Close();
    }

    void Press(SpokenMessage message)
    {
        var (sign, gate) = message == open ? (message.PlayMode["Signs"], PauseGate) : (message.Ready, PlayGate);
        GameController.Instance.Press(sign, () => Play(message), gate, delay: 0);
    }

    void Play(SpokenMessage message)
    {
        if (!AssetBundleManager.Instance.IsSpeechBundleDownloaded()) Await(message);
        else if (message == open) Speak(!isSpeaking);
        else Open(message);
    }

    void Await(SpokenMessage message)
    {
        if (awaited != null) return;
        if (AssetBundleManager.Instance.IsInReach(ContentPack.Speech)) StartRoutine(Fetch(message));
        else StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }

    IEnumerator Fetch(SpokenMessage message)
    {
        awaited = message;
        while (AssetBundleManager.Instance.IsRequested(ContentPack.Speech))
        {
            message.ShowFetching(World.Packs.Request(ContentPack.Speech.Name).Progress);
            Strip?.Rest();
            yield return null;
        }
        awaited = null;
        message.ShowFetching(null);
        // The family may have turned to something else.
        if (StackManager.Instance.PeekScreen() is not { } top || !Object.IsInside(top)) yield break;
        if (AssetBundleManager.Instance.IsLoaded(ContentPack.Speech)) Open(message);
        else PackGate.Explain(ContentPack.Speech.Name, "txt_message_failed");
    }

    void Open(SpokenMessage message)
    {
        Close();
        open = message;
        message.Open(true);
        Voice.Play(message.Clip);
        Speak(true);
        StartRoutine(Follow(message));
    }

    void Speak(bool on)
    {
        isSpeaking = on;
        open!.ShowPlaying(on);
        Strip?.IsHeld = on;
        if (on)
        {
            AudioManager.StopBackgroundMusicinOurStory();
            Voice.Resume();
        }
        else
        {
            Voice.Pause();
            AudioManager.StartBackgroundMusicinOurStory();
        }
    }

    // The strip stays held, so the page isn't taken away. The voice may ring out: a busy machine is late with it.
    void Close()
    {
        StopRoutine(nameof(Follow));
        if (isSpeaking) AudioManager.StartBackgroundMusicinOurStory();
        isSpeaking = false;
        open?.Open(false);
        open = null;
    }

    IEnumerator Follow(SpokenMessage message)
    {
        var length = message.Clip?.Length ?? 0;
        do
        {
            message.ShowTime(Voice.Time, length);
            // Also on another page, to which somebody has turned meanwhile.
            if (isSpeaking) Strip?.Rest();
            yield return new Wait(UpdateInterval);
        }
        while (Voice.Time > 0);
        Close();
    }
}
