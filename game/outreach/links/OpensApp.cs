namespace Orlenta.Outreach;

/// <summary>Lets the button on its object open one of the maker's apps.</summary>
public sealed class OpensApp : Component, ITakesOffer
{
    const float DelayAfterGate = 0.5f;

    /// <summary>What the gate for grown-ups is asked for. Not needed on a screen that lies behind the gate.</summary>
    public ScreenToOpen? Asks;

    string app = "";

    void ITakesOffer.Take(Offer offer) => app = offer.Name;

    protected override void Wake() => Object.Need<ButtonPress>().Acted += () =>
    {
        if (Asks is { } purpose) ParentSectionScript.Open(purpose, () => After(DelayAfterGate, Open));
        else Open();
    };

    void Open() => SpotAdsController.Instance.OpenApplicationInDevice(app);
}
