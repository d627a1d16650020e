namespace Orlenta.Rewards;

/// <summary>A certificate in the collection: locked, to be fetched, on its way, or ready to open, share and print.</summary>
public sealed class CertificateTile : FetchedTile
{
    Certificates certificate = Certificates.All[0];
    certificateScreen tab = null!;

    public CertificateScript Face { get; set; } = null!;
    public Button Picture { get; set; } = null!;

    /// <summary>What earns it; the paler one stands on a locked tile.</summary>
    public Text Caption { get; set; } = null!;
    public Text LockedCaption { get; set; } = null!;

    /// <summary>What shows in each of its states.</summary>
    public SceneObject Locked { get; set; } = null!;
    public SceneObject ToFetch { get; set; } = null!;
    public SceneObject Fetching { get; set; } = null!;
    public SceneObject Ready { get; set; } = null!;

    /// <summary>The opacity of a picture that isn't ready.</summary>
    public float Pale { get; set; } = 1;

    static CertificatesManager Manager => CertificatesManager.Instance;

    protected override FetchedPictures Pictures => Manager.Pictures;
    protected override IFetchedPicture Shown => certificate;

    public void Take(Certificates shown, certificateScreen owner)
    {
        (certificate, tab) = (shown, owner);
        Caption.Value = LockedCaption.Value = certificate.WhatToDo;
        Refresh();
    }

    protected override void Enable()
    {
        // The full-size view may have changed the name.
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => Show());
        base.Enable();
    }

    protected override void Show()
    {
        var isEarned = Manager.isCertificateUnlock(certificate.id);
        Locked.On = !isEarned;
        Caption.Object.On = isEarned;
        Fetching.On = isEarned && ShowsProgress;
        Ready.On = Picture.Interactable = isEarned && IsReady;
        ToFetch.On = isEarned && !Fetching.On && !Ready.On;
        Face.Show(certificate);
        Face.Object.Need<Group>().Alpha = Ready.On ? 1 : Pale;
        tab?.RefreshSelectableList();
    }

    protected override void Open() => Manager.Zoom(certificate);

    void onZoomButtonClick() => Open();

    void onShareButtonClick()
    {
        if (HasName()) tab.Pass.Act(ScreenToOpen.certificate, Face.Share);
    }

    void onPrintButtonClick()
    {
        if (HasName()) tab.Pass.Print(ScreenToOpen.certificate, Face.Print);
    }

    // A certificate without a name opens first, so that one can be typed.
    bool HasName()
    {
        if (CertificatesManager.ChildName != "") return true;
        Open();
        return false;
    }

    void onDownloadButtonClick()
    {
        if (MayFetch()) tab.Pass.Act(ScreenToOpen.certificate, Fetch);
    }
}
