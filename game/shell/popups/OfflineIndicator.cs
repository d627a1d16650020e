namespace Orlenta.Shell;

/// <summary>A small sign while the machine is offline. When the connection is back, it closes the popup that missed it.</summary>
public sealed class OfflineIndicator : Component
{
    const float FirstPoll = 4, PollInterval = 15, Lingers = 3;

    public SceneObject wifiObject = null!;
    public SceneObject Mark = null!;

    bool wasOnline = true;

    protected override void Enable() => CallEvery(nameof(CheckInternetConnection), FirstPoll, PollInterval);
    protected override void Disable() => CancelCalls();

    void CheckInternetConnection()
    {
        var stack = StackManager.Instance;
        if (stack.isInternetAvailable() == wasOnline) return;
        wasOnline = !wasOnline;
        (wifiObject.On, Mark.On) = (true, !wasOnline);
        if (!wasOnline) return;
        CallIn(nameof(DisableWifiButton), Lingers);
        if (!stack.GetPeekScreenName().Contains(nameof(NoInternetConnectionErrorPopup))) return;
        GameController.Instance.DisableInputForDelay(GameController.UsualGateTime);
        stack.OnBackButtonPressed(ignoreTouch: true);
    }

    void DisableWifiButton() => wifiObject.On = false;
}
