/*
 * Lists the offers under Heading as tiles and shows the texts and banner of the chosen one. Wake
 * makes a tile for each offer and notes the pair in apps, through which later steps find the offer
 * again. Enable chooses the first tile, so at least one offer is needed; onGameClick moves the
 * choice and Show fills in the details. The banner is set again when its pack reports, since it
 * may arrive after the choice.
 */
using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>The maker's apps: a tile for each, and the chosen one with a banner, which comes in a pack.</summary>
public sealed class SpotAds_Screen : Component
{
    const string Banners = "art/banners/";
    const float FirstScale = 0.9f, EntranceTime = 0.3f;

    readonly Dictionary<SceneObject, Offer> apps = [];

    /// <summary>Under which the addresses file lists them.</summary>
    public string Heading { get; set; } = "";

    public ScrollList Tiles { get; set; } = null!;

    /// <summary>Their pattern, which is off.</summary>
    public SceneObject Tile { get; set; } = null!;

    public SceneObject BigBaneerPanel { get; set; } = null!;
    public SceneObject NoInternet { get; set; } = null!;
    public SceneObject Details { get; set; } = null!;
    public Image Banner { get; set; } = null!;
    public Text Title { get; set; } = null!;
    public Text Description { get; set; } = null!;
    public Text btnDownload { get; set; } = null!;

    public SceneObject? CurrentActiveGame { get; private set; }

    public void onGameClick(SceneObject thisGameObject)
    {
        // Comes before the check below, so that pressing the tile already chosen still asks for
        // the pack again.
        AssetBundleManager.Instance.Load(ContentPack.Banners);
        if (thisGameObject == CurrentActiveGame) return;
        CurrentActiveGame?["Chosen"].On = false;
        CurrentActiveGame = thisGameObject;
        thisGameObject["Chosen"].On = true;
        Show(apps[thisGameObject]);
    }

    protected override void Wake()
    {
        foreach (var app in Addresses.Offers(Heading))
        {
            // Copies are made of a pattern that is off, so each is switched on once it is filled.
            var tile = Tile.Copy(Tile.Parent, app.Name);
            tile["Picture"].Need<Image>().Picture = app.Look;
            tile["Label"].Need<Text>().Value = Offers.TextOf(app.Title);
            tile.On = true;
            apps[tile] = app;
        }
    }

    protected override void Enable()
    {
        Listen(AssetBundleManager.OnBundleDownload, (pack, _) =>
        {
            if (pack == ContentPack.Banners) SetBannerImages();
        });
        // Must come before SetBannerImages, which needs a chosen tile. When the first tile is
        // still chosen from an earlier showing, this returns early, and the call below brings the
        // banner up to date.
        onGameClick(apps.Keys.First());
        Rewind();
        SetBannerImages();
    }

    // At the first showing the tiles have their places only by now.
    protected override void Start() => Rewind();

    void Rewind() => Tiles.ScrollTo(new(0, 1));

    void Show(Offer app)
    {
        (Title.Value, Description.Value) = (Offers.TextOf(app.Title), Offers.TextOf(app.Text));
        // Only the label differs here: the button makes the same call whether the app is installed
        // or not.
        btnDownload.setTextWithID(SpotAdsController.Instance.isApplicationInstall(app.Name) ? "txt_apps_play" : "txt_apps_get");
        SetBannerImages();
        BigBaneerPanel.Scale = new(FirstScale);
        BigBaneerPanel.ScaleTo(1, EntranceTime).Ease(Ease.BackOut);
    }

    void SetBannerImages()
    {
        // Goes by what is loaded now, not by what the event reported, so exactly one of the two
        // panels is on.
        Details.On = AssetBundleManager.Instance.IsLoaded(ContentPack.Banners);
        NoInternet.On = !Details.On;
        // The picture is found by the offer's name in lower case: an offer named Abc needs
        // art/banners/abc.
        Banner.Picture = World.Resources.Picture(Banners + apps[CurrentActiveGame!].Name.ToLowerInvariant());
    }

    void onDownloadOrPlayButtonClick() => SpotAdsController.Instance.OpenApplicationInDevice(apps[CurrentActiveGame!].Name);
}
