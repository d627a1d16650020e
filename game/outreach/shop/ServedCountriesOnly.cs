namespace Orlenta.Outreach;

/// <summary>Hides what leads to the shop where that serves nobody.</summary>
public sealed class ServedCountriesOnly : Component
{
    protected override void Wake()
    {
        if (!ShopController.IsValidCountryForShop) Object.On = false;
    }
}
