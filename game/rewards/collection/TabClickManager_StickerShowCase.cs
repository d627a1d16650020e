/*
 * Runs a screen of tabs, one of them chosen at a time. Open spawns it and notes which tab comes
 * first; Start sends that tab through OnTabBtnClick, so the tabs' look, the seen flags and the
 * badges are settled in one place. The flags live in Device and CertificatesManager, not in the
 * screen.
 */
namespace Orlenta.Rewards;

/// <summary>The collection behind the gift button: its tabs for toys, stickers and certificates, and their badges.</summary>
public sealed class TabClickManager_StickerShowCase : Component
{
    public const string Screen = "StickerScreen";

    /// <summary>The child has looked at a tab, so what it holds is no longer new.</summary>
    public static readonly PerWorldEvent OnSeen = new();

    bool isShowCertificateTab;

    public ShowCase_Tabs[] MainTabBtnSelect { get; set; } = [];
    public SceneObject ToyTab { get; set; } = null!;
    public SceneObject StickerTab { get; set; } = null!;
    public SceneObject CertificateTab { get; set; } = null!;
    public SceneObject StickerBadge { get; set; } = null!;
    public SceneObject CertificateBadge { get; set; } = null!;

    /// <summary>
    /// The flag is set only once the screen exists, so Start may read it, but Wake can't count on
    /// it.
    /// </summary>
    public static void Open(bool atCertificates = false) =>
        StackManager.Instance.SpawnUIScreen(Screen).Need<TabClickManager_StickerShowCase>().isShowCertificateTab = atCertificates;

    protected override void Start()
    {
        GameController.Instance.EnableInput();
        var first = isShowCertificateTab ? CertificateTab : ToyTab;
        OnTabBtnClick(first);
        Object.Need<ExplicitKeyboardNavigation>().lstOfDefaultSelectables = [first.Need<Button>()];
    }

    void OnTabBtnClick(SceneObject chosen)
    {
        foreach (var tab in MainTabBtnSelect) tab.Show(isChosen: tab.btnTab == chosen);
        // Flags first, badges after: the badge of a tab goes out with the very choice that opens
        // it.
        if (chosen == StickerTab) Device.OpenedStickers.Value = true;
        if (chosen == CertificateTab) CertificatesManager.AreSeen = true;
        StickerBadge.On = !Device.OpenedStickers.Value;
        CertificateBadge.On = !CertificatesManager.AreSeen;
        // Raised for the toy tab too, and last, so that listeners find the flags already updated.
        OnSeen.Raise();
    }
}
