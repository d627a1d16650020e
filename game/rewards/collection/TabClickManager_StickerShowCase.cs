namespace Orlenta.Rewards;

/// <summary>The collection behind the gift button: its tabs for toys, stickers and certificates, and their badges.</summary>
public sealed class TabClickManager_StickerShowCase : Component
{
    public ShowCase_Tabs[] MainTabBtnSelect = [];
    public SceneObject ToyTab = null!, StickerTab = null!, CertificateTab = null!;
    public SceneObject StickerBadge = null!, CertificateBadge = null!;

    /// <summary>For whoever opens the screen, in the same frame.</summary>
    public bool isShowCertificateTab;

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
        if (chosen == StickerTab) Device.OpenedStickers.Value = true;
        if (chosen == CertificateTab) CertificatesManager.AreSeen = true;
        StickerBadge.On = !Device.OpenedStickers.Value;
        CertificateBadge.On = !CertificatesManager.AreSeen;
        Main_menu.Instance.certificateBadgeShowCheck();
    }

    void OnCloseBtnClicked() => StackManager.Instance.Close(Object);
}
