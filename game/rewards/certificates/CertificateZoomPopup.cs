namespace Orlenta.Rewards;

/// <summary>One certificate at full size. The child types a name; sharing and printing always ask for a grown-up.</summary>
public sealed class CertificateZoomPopup : Component
{
    const float CollectionDelay = 0.5f;

    public CertificateScript Face { get; set; } = null!;

    protected override void Start() => Face.AskForName();

    protected override void Enable() => Face.Show(CertificatesManager.Instance.currentlyZoomCertificate);

    void onBtnShareClick() => AskGrownUp(Face.Share);

    void onBtnPrintClick() => AskGrownUp(Face.Print);

    void onBacktnClick()
    {
        // One that was opened straight from the home screen shows where it is kept.
        if (!StackManager.Instance.Holds(TabClickManager_StickerShowCase.Screen))
            CertificatesManager.Instance.After(CollectionDelay, () => TabClickManager_StickerShowCase.Open(atCertificates: true));
        StackManager.Instance.Close(Object);
    }

    void AskGrownUp(Action handOver) => ParentSectionScript.Open(ScreenToOpen.certificateFullScreen, () =>
    {
        if (!IsOn) return;
        CertificatesManager.Instance.updteSessionCount();
        handOver();
    });
}
