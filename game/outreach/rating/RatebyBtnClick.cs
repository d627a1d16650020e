namespace Orlenta.Outreach;

/// <summary>Asks for a rating, and leads to its page: through the gate, unless the family is behind it already.</summary>
public sealed class RatebyBtnClick : Component, IAnswersBack
{
    const int OpeningsUntilNextTime = 6;

    bool isRating;

    public SceneObject Hint { get; set; } = null!;

    // Who has given five stars and leaves without a word is asked again, some openings of the menu later.
    void IAnswersBack.OnClosed()
    {
        if (!isRating && ParentMenu.IsOpen
            && Device.GivenStars.Value == starforgame.AllStars && Device.NextAutomaticStars.Value == 0)
            Device.NextAutomaticStars.Value = OpeningsUntilNextTime;
    }

    protected override void Wake() => Hint.On = ParentMenu.IsOpen;

    void RatebtnClick()
    {
        var isBehindGate = ParentMenu.IsOpen;
        isRating = true;
        StackManager.Instance.Close(Object);
        if (isBehindGate) NativeReview_Manager.OpenRateUS();
        else ParentSectionScript.Open(ScreenToOpen.AboutUsReview, NativeReview_Manager.OpenRateUS);
    }
}
