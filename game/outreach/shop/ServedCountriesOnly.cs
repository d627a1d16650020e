namespace Orlenta.Outreach;

/// <summary>Hides what leads to the shop where that serves nobody.</summary>
public sealed class ServedCountriesOnly : Component
{
    /// <summary>What stands there elsewhere. It is off in its file.</summary>
    public SceneObject? Else { get; set; }

    protected override void Wake()
    {
        if (ShopController.IsValidCountryForShop) return;
        Object.On = false;
        Else?.On = true;
    }
}
