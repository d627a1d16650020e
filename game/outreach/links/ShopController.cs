namespace Orlenta.Outreach;

/// <summary>The one way to a browser, and what decides whether the family is offered things to buy.</summary>
public sealed class ShopController : Singleton<ShopController>
{
    const string ShopCountry = "US";

    /// <summary>The shop serves the family's country.</summary>
    public static bool IsValidCountryForShop => Instance.detectedCountryCode == ShopCountry;

    /// <summary>Two capitals; empty when the system names no country.</summary>
    public string detectedCountryCode => World.Platform.Region.ToUpperInvariant();

    /// <summary>False when no page was opened. Whoever shows the link to a child asks the gate for grown-ups first.</summary>
    public static bool OpenExternalURL(string url) => World.Current.Platform.OpenLink(url);

    /// <summary>The address of a page. A shop has none where it doesn't serve the family's country.</summary>
    public static string AddressOf(string page) =>
        page.EndsWith("Shop", StringComparison.Ordinal) && !IsValidCountryForShop ? "" : Addresses.Of(page);

    protected override void Wake()
    {
        base.Wake();
        Device.ShopStarts.Value++;
    }
}
