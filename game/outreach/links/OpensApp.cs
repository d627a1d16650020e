namespace Orlenta.Outreach;

/// <summary>Lets the button on its object open one of the maker's apps.</summary>
public sealed class OpensApp : Component, ITakesOffer
{
    const float DelayAfterGate = 0.5f;

    string app = "";

    /// <summary>What the gate for grown-ups is asked for. Not needed on a screen that lies behind the gate.</summary>
    public ScreenToOpen? Asks { get; set; }

    /// <summary>Says whether the app can be played or is still to be got.</summary>
    public Text? Caption { get; set; }

    void ITakesOffer.Take(Offer offer) => app = offer.Name;

    protected override void Wake()
    {
        Caption?.setTextWithID(SpotAdsController.Instance.isApplicationInstall(app) ? "PlayNowTxtID" : "DownloadNowTxtID");
        Object.Need<ButtonPress>().Acted += () =>
        {
            if (Asks is { } purpose) ParentSectionScript.Open(purpose, () => After(DelayAfterGate, Open));
            else Open();
        };
    }

    void Open() => SpotAdsController.Instance.OpenApplicationInDevice(app);
}
