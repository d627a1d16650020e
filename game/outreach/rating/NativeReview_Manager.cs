namespace Orlenta.Outreach;

/// <summary>Leads to a rating of the game: to the store's own window where there is one, else to the rating page.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    const string SmallPopup = "RateForGame", CountryWithoutWindow = "IN";
    const float FirstRequestDelay = 2, LaunchDelay = 0.1f;

    Func<Task>? _playReviewInfo;

    /// <summary>The store's window is ready to be shown.</summary>
    public bool isRequestSuccess => _playReviewInfo != null;

    /// <summary>A review that is due would really be asked for. No desktop has a store's window, so most never are.</summary>
    public bool CanAskForReview => isRequestSuccess || !HasStoreWindow;

    /// <summary>For good: the family isn't asked again unless it presses a button.</summary>
    public static bool IsReviewFlowCompleted => Device.HasReviewed.Value;

    /// <summary>The store has a window of its own in the family's country.</summary>
    public static bool HasStoreWindow => ShopController.Instance.detectedCountryCode != CountryWithoutWindow;

    // The small popup comes once more to a family that was asked for stars again, and has never given fewer than five.
    static bool MayAskAgain => !HasStoreWindow
        && IsReviewFlowCompleted && Device.NextAutomaticStars.Value > 0 && !Device.HasGivenFewStars.Value;

    /// <summary>Opens the rating page. If that fails, the family may be asked again.</summary>
    public static void OpenRateUS() => OpenPage(() => Device.HasRated.Value = true);

    public void RequestReviewFlow()
    {
        if (World.Platform.IsOnline && !IsReviewFlowCompleted) StartRoutine(Prepare());
    }

    /// <summary>Decides what the family sees. Without a press of a button it is asked only while a review is due.</summary>
    public void DisplayReviewConditions(float delay, bool isFromButtonClick)
    {
        if (!isRequestSuccess) RequestReviewFlow();
        if (!isFromButtonClick && (!Device.IsReviewDue.Value || IsReviewFlowCompleted)) return;
        if (HasStoreWindow)
        {
            StopRoutine(nameof(ShowNativeReview));
            StartRoutine(ShowNativeReview(delay, isFromButtonClick));
        }
        else if (isFromButtonClick) OpenPage();
        else if (Addresses.Of("RateUs") != "")
        {
            Device.HasReviewed.Value = true;
            StackManager.Instance.SpawnUIScreen(SmallPopup);
        }
    }

    /// <summary>After five stars: in the store's window if that is ready, else on the rating page.</summary>
    public void ReviewAfterStars(float delay)
    {
        Device.IsReviewDue.Value = true;
        After(delay, () =>
        {
            if (!World.Platform.IsOnline) return;
            if (MayAskAgain) StackManager.Instance.SpawnUIScreen(SmallPopup);
            else DisplayReviewConditions(0, isFromButtonClick: HasStoreWindow && !isRequestSuccess);
        });
    }

    protected override void Start() => After(FirstRequestDelay, () =>
    {
        if (Device.IsReviewDue.Value) RequestReviewFlow();
    });

    static void OpenPage(Action? opened = null) => ShopController.OpenExternalURL(Addresses.Of("RateUs"), () =>
    {
        Device.HasReviewed.Value = true;
        opened?.Invoke();
    });

    IEnumerator Prepare()
    {
        var request = World.Platform.RequestReview();
        yield return Wait.Until(() => request.IsCompleted);
        _playReviewInfo = request.Result ?? _playReviewInfo;
    }

    IEnumerator ShowNativeReview(float delay, bool isFromButtonClick)
    {
        yield return new Wait(delay);
        if (!Device.IsReviewDue.Value) yield break;
        if (isFromButtonClick) OpenPage();
        else if (_playReviewInfo is { } show)
        {
            yield return new Wait(LaunchDelay);
            _playReviewInfo = null;
            var review = show();
            yield return Wait.Until(() => review.IsCompleted);
            Device.IsReviewDue.Value = false;
            Device.HasReviewed.Value = true;
        }
    }
}
