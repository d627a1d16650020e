namespace Orlenta.Shell;

/// <summary>A small sign while the machine is offline. When the connection is back, it closes the popup that missed it.</summary>
public sealed class OfflineIndicator : Component
{
    const float FirstPoll = 4, PollInterval = 15, Lingers = 3, FadeTime = 0.25f;

    bool wasOnline = true;

    public SceneObject wifiObject { get; set; } = null!;
    public SceneObject Mark { get; set; } = null!;

    /// <summary>For a press on the sign. The connection may be back by now.</summary>
    public void Explain()
    {
        CheckInternetConnection();
        if (!wasOnline) StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }

    protected override void Enable()
    {
        CallEvery(nameof(CheckInternetConnection), FirstPoll, PollInterval);
        Listen(AssetBundleManager.OnBundleDownload, MissSpeech);
    }

    protected override void Disable() => CancelCalls();

    // The spoken messages were here once, so a grown-up counts on them.
    static void MissSpeech(ContentPack pack, bool hasCome)
    {
        if (pack == ContentPack.Speech && !hasCome && pack.IsAvailable && !StackManager.Instance.isInternetAvailable())
            StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }

    void CheckInternetConnection()
    {
        var stack = StackManager.Instance;
        if (stack.isInternetAvailable() == wasOnline) return;
        wasOnline = !wasOnline;
        Mark.On = !wasOnline;
        if (!wasOnline)
        {
            CancelCalls(nameof(DisableWifiButton));
            wifiObject.On = true;
            wifiObject.FadeIn(FadeTime);
            return;
        }
        CallIn(nameof(DisableWifiButton), Lingers - FadeTime);
        if (!stack.GetPeekScreenName().Contains(PackGate.NoConnection)) return;
        GameController.Instance.IgnoreLatePress();
        stack.OnBackButtonPressed(ignoreTouch: true);
    }

    void DisableWifiButton() => wifiObject.Fade(0, FadeTime).OnEnd(() => wifiObject.On = false);
}
