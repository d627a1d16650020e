namespace Orlenta.Rewards;

/// <summary>A certificate in the collection: locked, to be fetched, on its way, or ready to open, share and print.</summary>
public sealed class CertificateTile : Component
{
    const float PollInterval = 0.25f, ShowsWholeFor = 0.4f;

    public CertificateScript Face = null!;
    public Button Picture = null!;

    /// <summary>What earns it; the paler one stands on a locked tile.</summary>
    public Text Caption = null!, LockedCaption = null!;

    /// <summary>What shows in each of its states.</summary>
    public SceneObject Locked = null!, ToFetch = null!, Fetching = null!, Ready = null!;

    public Text Percent = null!;

    /// <summary>The opacity of a picture that isn't ready.</summary>
    public float Pale = 1;

    Certificates certificate = Certificates.All[0];
    certificateScreen tab = null!;
    bool showsProgress;

    static CertificatesManager Manager => CertificatesManager.Instance;

    public void Take(Certificates shown, certificateScreen owner)
    {
        (certificate, tab) = (shown, owner);
        Caption.Value = LockedCaption.Value = certificate.WhatToDo;
        Refresh();
    }

    protected override void Enable()
    {
        Listen(CertificatesManager.OnCertificateDownloadCompleted, (id, _) =>
        {
            if (id == certificate.id) Show();
        });
        // The full-size view may have changed the name.
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => Show());
        Refresh();
    }

    protected override void Disable() => showsProgress = false;

    void Refresh()
    {
        if (IsOn && Manager.isCertificateBundleDownloading(certificate)) StartRoutine(FollowFetch(wasAsked: false));
        else Show();
    }

    void Show()
    {
        var isEarned = Manager.isCertificateUnlock(certificate.id);
        Locked.On = !isEarned;
        Caption.Object.On = isEarned;
        Fetching.On = isEarned && showsProgress;
        Ready.On = Picture.Interactable = Manager.IsReady(certificate) && !showsProgress;
        ToFetch.On = isEarned && !Fetching.On && !Ready.On;
        Face.Show(certificate);
        Face.Object.Need<Group>().Alpha = Ready.On ? 1 : Pale;
        tab?.RefreshSelectableList();
    }

    void onZoomButtonClick() => Manager.Zoom(certificate);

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
        Manager.Zoom(certificate);
        return false;
    }

    void onDownloadButtonClick()
    {
        if (MayFetch()) tab.Pass.Act(ScreenToOpen.certificate, startDownloadCertificate);
    }

    void startDownloadCertificate()
    {
        if (!MayFetch()) return;
        Manager.DownloadAssetFromServer(certificate);
        StartRoutine(FollowFetch(wasAsked: true));
    }

    bool MayFetch()
    {
        if (World.Packs.IsInReach(certificate.assetBundleName!)) return !Manager.IsFetching;
        StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
        return false;
    }

    // A pack that no grown-up asked for only comes back from an earlier run, and opens nothing.
    IEnumerator FollowFetch(bool wasAsked)
    {
        showsProgress = true;
        Show();
        while (Manager.isCertificateBundleDownloading(certificate))
        {
            Percent.Value = $"{AllInOneAssetBundleManager.Instance.downloadingProgress}%";
            yield return new Wait(PollInterval);
        }
        var hasCome = Manager.isCertificateBundleDownloaded(certificate);
        if (hasCome)
        {
            Percent.Value = "100%";
            yield return new Wait(ShowsWholeFor);
        }
        showsProgress = false;
        Show();
        var isInView = StackManager.Instance.PeekScreen() is { } top && Object.IsInside(top);
        if (!wasAsked || !isInView) yield break;
        if (hasCome) Manager.Zoom(certificate);
        else StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }
}
