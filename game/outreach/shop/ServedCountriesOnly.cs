namespace Orlenta.Outreach;

/// <summary>Hides what goes with the shop where that serves nobody.</summary>
public sealed class ServedCountriesOnly : Component
{
    protected override void Wake() => Object.On = ShopController.IsValidCountryForShop;
}
