namespace Orlenta.Rewards;

/// <summary>One certificate at full size. The child types a name; sharing and printing always ask for a grown-up.</summary>
public sealed class CertificateZoomPopup : Component
{
    public CertificateScript Face = null!;

    protected override void Start() => Face.AskForName();

    protected override void Enable() => Face.Show(CertificatesManager.Instance.currentlyZoomCertificate);

    void onBtnShareClick() => AskGrownUp(Face.Share);

    void onBtnPrintClick() => AskGrownUp(Face.Print);

    void onBacktnClick()
    {
        Main_menu.Instance.showCertificateAfterZoomPopup();
        StackManager.Instance.Close(Object);
    }

    void AskGrownUp(Action handOver) => ParentSectionScript.Open(ScreenToOpen.certificateFullScreen, () =>
    {
        if (!IsOn) return;
        CertificatesManager.Instance.updteSessionCount();
        CertificatesManager.Instance.isOnceParentOpen = true;
        handOver();
    });
}
