/*
 * Shows the picture named after the offered app, in small letters, and keeps the image off while
 * there is none.
 */
namespace Orlenta.Outreach;

/// <summary>The large picture of an app, which comes in a pack.</summary>
public sealed class AppBanner : Component, ITakesOffer
{
    string app = "";

    void ITakesOffer.Take(Offer offer) => app = offer.Name;

    protected override void Enable()
    {
        Listen(AssetBundleManager.OnBundleDownload, (_, _) => Show());
        AssetBundleManager.Instance.Load(ContentPack.Banners);
        // Covers a pack that is already here; otherwise the listener above tries again.
        Show();
    }

    void Show()
    {
        var image = Object.Need<Image>();
        image.Picture = World.Resources.Picture($"art/banners/{app.ToLowerInvariant()}");
        image.On = image.Picture != null;
    }
}
