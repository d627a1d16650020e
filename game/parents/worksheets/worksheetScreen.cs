namespace Orlenta.Parents;

/// <summary>The list on its own, opened from the home screen. A family that hasn't seen it yet is told of the videos.</summary>
public sealed class worksheetScreen : Component
{
    const string Videos = "YoutubeWatchVideoScreen";
    const float Delay = 0.5f;

    protected override void Start()
    {
        if (!Device.SawVideoInvitation.Value && Device.Launches.Value > 1) After(Delay, InviteToVideos);
    }

    void InviteToVideos()
    {
        if (StackManager.Instance.IsOnTop(Object) && Addresses.Of("VideoChannel") != "")
            StackManager.Instance.SpawnUIScreen(Videos);
    }
}
