namespace Orlenta.Outreach;

/// <summary>The one way to a browser, and what decides whether the family is offered things to buy.</summary>
public sealed class ShopController : Singleton<ShopController>
{
    const string ShopCountry = "US";

    public Notice Notice { get; set; } = null!;

    /// <summary>The shop serves the family's country.</summary>
    public static bool IsValidCountryForShop => Instance.detectedCountryCode == ShopCountry;

    /// <summary>Two capitals; empty when the system names no country.</summary>
    public string detectedCountryCode => World.Platform.Region.ToUpperInvariant();

    /// <summary>
    /// Hands a page to the browser, or says that it can't. Whoever shows the link to a child asks the gate for grown-ups first.
    /// </summary>
    public static void OpenExternalURL(string url, Action? opened = null) => Instance.StartRoutine(
        Instance.Notice.SayIfRefused(World.Current.Platform.OpenLink(url), "txt_page_not_opened", opened));

    /// <summary>The address of a page. A shop has none where it doesn't serve the family's country.</summary>
    public static string AddressOf(string page) =>
        page.EndsWith("Shop", StringComparison.Ordinal) && !IsValidCountryForShop ? "" : Addresses.Of(page);

    protected override void Wake()
    {
        base.Wake();
        Device.ShopStarts.Value++;
    }
}
