namespace Orlenta.Outreach;

/// <summary>Asks for a rating, and leads to its page: through the gate, unless the family is behind it already.</summary>
public sealed class RatebyBtnClick : Component
{
    public SceneObject Hint = null!;

    static bool IsBehindGate => StackManager.Instance.Holds(ParentMenu.Screen);

    protected override void Wake() => Hint.On = IsBehindGate;

    void RatebtnClick()
    {
        var isBehindGate = IsBehindGate;
        StackManager.Instance.Close(Object);
        if (isBehindGate) NativeReview_Manager.OpenRateUS();
        else ParentSectionScript.Open(ScreenToOpen.AboutUsReview, () => NativeReview_Manager.OpenRateUS());
    }
}
