/*
 * Each start adds one to MenuOpenings, and a moment later either the prompt of
 * NativeReview_Manager or the star popup may follow, not both.
 */
using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>Counts how often the menu was opened, and now and then asks the family to rate the game.</summary>
public sealed class RatingPrompts : Component
{
    const string StarPopup = "StarForGame";
    const float CheckDelay = 0.3f, AskDelay = 1;
    const int FirstAsked = 2;

    protected override void Start()
    {
        Device.MenuOpenings.Value++;
        NativeReview_Manager.Instance.RequestReviewFlow();
        After(CheckDelay, CheckReviewConditions);
    }

    void CheckReviewConditions()
    {
        // Start has counted this opening already. With no number stored, the fallback 2 matches
        // the second opening; once the flow is completed it is 0, which a counted opening doesn't
        // match.
        var isDone = NativeReview_Manager.IsReviewFlowCompleted;
        if (!isDone && Device.IsReviewDue.Value && NativeReview_Manager.Instance.CanAskForReview)
            NativeReview_Manager.Instance.DisplayReviewConditions(AskDelay, isFromButtonClick: false);
        else if (Device.MenuOpenings.Value == Device.NextAutomaticStars.Or(isDone ? 0 : FirstAsked)
            && (!isDone || !NativeReview_Manager.HasStoreWindow))
            After(AskDelay, AskForStars);
    }

    void AskForStars()
    {
        // Checked only now, because something may have opened over the menu during the wait.
        if (StackManager.Instance.IsOnTop(Object) && Addresses.Of("RateUs") != "") StackManager.Instance.SpawnUIScreen(StarPopup);
    }
}
