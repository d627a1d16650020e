namespace Orlenta.Outreach;

/// <summary>Tells what the game is and who made it. A grown-up who reads for a while may be asked to rate it.</summary>
public sealed class AboutusNew : Component
{
    const float UntilReview = 15;

    protected override void Start()
    {
        if (NativeReview_Manager.IsReviewFlowCompleted) return;
        var reviews = NativeReview_Manager.Instance;
        if (!reviews.isRequestSuccess) reviews.RequestReviewFlow();
        After(UntilReview, CheckReviewConditions);
    }

    void CheckReviewConditions()
    {
        if (!StackManager.Instance.IsOnTop(Object) || !NativeReview_Manager.HasStoreWindow) return;
        Device.IsReviewDue.Value = true;
        NativeReview_Manager.Instance.DisplayReviewConditions(0, isFromButtonClick: false);
    }
}
