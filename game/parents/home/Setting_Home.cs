using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>The first page of the menu: messages to the family, where to find more, and ways to tell others.</summary>
public sealed class Setting_Home : Component
{
    const float FirstHint = 1, HintPause = 6, CalledHintPause = 1;
    const float ReviewDelay = 0.5f;

    PointingHand? hint;
    bool isCalled;

    /// <summary>To hear, and the same to read where the system isn't English.</summary>
    public SceneObject goSpeechAudio { get; set; } = null!;
    public SceneObject goSpeechText { get; set; } = null!;

    /// <summary>In the strip. A family in its first launch isn't offered things to buy.</summary>
    public SceneObject ShopPage { get; set; } = null!;

    public SceneObject btnYoutubeVideo { get; set; } = null!;
    public SceneObject[] Banners { get; set; } = [];

    protected override void Wake()
    {
        // Later gates in the menu have purposes of their own.
        isCalled = Constants._ScreenToOpen == ScreenToOpen.HomeYoutube;
        ShopPage.On = Device.Launches.Value > 1;
        goSpeechAudio.On = Device.SpeechLanguage.Value == LocaleManager.English && LocaleManager.Instance.Code == LocaleManager.English;
        goSpeechText.On = !goSpeechAudio.On;
    }

    protected override void Enable()
    {
        var shown = World.Random.Range(0, Banners.Length);
        foreach (var (index, banner) in Banners.Index()) banner.On = index == shown;
        After(FirstHint, PointAtChannel);
    }

    protected override void Disable()
    {
        CancelCalls();
        hint.Alive()?.Object.Destroy();
    }

    void PointAtChannel()
    {
        if (!isCalled && Device.SawVideoInvitation.Value) return;
        hint = PointingHand.Make(btnYoutubeVideo);
        hint.ShowTap(btnYoutubeVideo["Fingertip"], isCalled ? CalledHintPause : HintPause);
    }

    void OnChannelOpened()
    {
        Device.SawVideoInvitation.Value = true;
        hint.Alive()?.Leave();
    }

    void onRateUsButtonClicked()
    {
        Device.IsReviewDue.Value = true;
        if (StackManager.Instance.isInternetAvailable())
            NativeReview_Manager.Instance.DisplayReviewConditions(ReviewDelay, isFromButtonClick: true);
        else StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }
}
