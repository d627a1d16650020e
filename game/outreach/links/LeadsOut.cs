namespace Orlenta.Outreach;

/// <summary>Lets the button on its object open a page outside the game. Without an address the button is hidden.</summary>
public sealed class LeadsOut : Component, ITakesOffer
{
    // The gate has gone by then, and a grown-up sees where the link came from.
    const float DelayAfterGate = 0.5f;

    string address = "";

    /// <summary>Its name among the <see cref="Addresses"/>, for a button that always leads to the same one.</summary>
    public string Page { get; set; } = "";

    /// <summary>What the gate for grown-ups is asked for. Not needed on a screen that lies behind the gate.</summary>
    public ScreenToOpen? Asks { get; set; }

    /// <summary>Says so when there is no connection, and opens nothing.</summary>
    public bool TellsWhenOffline { get; set; }

    /// <summary>Called once the page was handed over.</summary>
    public Handler? Opened { get; set; }

    protected override string? Doubt => Addresses.Doubt(Page);

    void ITakesOffer.Take(Offer offer) => address = offer.Address;

    protected override void Wake()
    {
        if (address == "") address = ShopController.AddressOf(Page);
        if (address == "") Object.On = false;
        Object.Need<ButtonPress>().Acted += Leave;
    }

    void Leave()
    {
        if (TellsWhenOffline && !World.Platform.IsOnline) StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
        else if (Asks is { } purpose) ParentSectionScript.Open(purpose, () => After(DelayAfterGate, Open));
        else Open();
    }

    void Open() => ShopController.OpenExternalURL(address, () => Opened?.Call(Object));
}
