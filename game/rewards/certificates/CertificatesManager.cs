namespace Orlenta.Rewards;

/// <summary>
/// Counts finished words toward certificates and remembers which one is still to be announced. It keeps no copy of a child's
/// records, so a count can't land in another child's document.
/// </summary>
public sealed partial class CertificatesManager : Singleton<CertificatesManager>
{
    const string LastUnlockedKey = "lastUnlockCertificateIndex", SessionCountKey = "CertificateInstaShowSessionCount";
    const string UnlockPopupKey = "isCertificateUnlockPopupShow", MaskPopupKey = "isCertificateUnlockMaskPopupShow";
    const string SeenKey = "isCertificateOpen", NameKey = "CertificateChildName";
    const string ZoomScreen = "CertificateZoomPopup";

    /// <summary>For trying things out: the next count earns its certificate at once.</summary>
    public bool isDirectUnlockCertificate;

    /// <summary>The one that the full-size view shows when it opens.</summary>
    public Certificates currentlyZoomCertificate { get; private set; } = Certificates.All[0];

    /// <summary>A grown-up has passed the gate, and the certificate tab needn't ask again until it is left.</summary>
    public bool isOnceParentOpen { get; set; }

    /// <summary>The one that was earned last in this run.</summary>
    public Certificates? LastUnlocked => Certificates.Find(World.Preferences.GetInt(LastUnlockedKey));

    /// <summary>The word game has yet to announce <see cref="LastUnlocked"/>.</summary>
    public bool IsUnlockPopupDue { get => IsSet(UnlockPopupKey); set => Set(UnlockPopupKey, value); }

    /// <summary>The home screen has yet to point the way to it.</summary>
    public bool IsMaskPopupDue { get => IsSet(MaskPopupKey); set => Set(MaskPopupKey, value); }

    /// <summary>The child has looked at the certificate tab since the last one was earned.</summary>
    public static bool AreSeen
    {
        get => Child.GetPrefsValueInt(SeenKey) != 0;
        set => Child.SetPrefsValue(SeenKey, value ? 1 : 0);
    }

    /// <summary>The name that was typed on one of the child's certificates, and stands on all of them.</summary>
    public static string ChildName { get => Child.GetPrefsValueString(NameKey); set => Child.SetPrefsValue(NameKey, value); }

    static ChildDocument Child => xdocument_handling.StudentData;

    public bool isCertificateUnlock(int certificateID) => CertificateUnlockDate(certificateID) != "";

    /// <summary>Like "March/2024"; empty until it is earned.</summary>
    public string CertificateUnlockDate(int certificateID) => RecordOf(certificateID)?.CompleteDate ?? "";

    public int getCertificateCompleteCount(int certificateID) => RecordOf(certificateID)?.CompleteCount ?? 0;

    /// <summary>Counts a word toward the first of a game's certificates that the child still lacks.</summary>
    public void CountToward(int[] certificateIDs)
    {
        foreach (var id in certificateIDs.SkipWhile(isCertificateUnlock).Take(1)) updateCertificateStauts(id);
    }

    public void updateCertificateStauts(int certificateID)
    {
        if (Certificates.Find(certificateID) is not { } certificate || isCertificateUnlock(certificateID)) return;
        var before = Math.Clamp(getCertificateCompleteCount(certificateID), 0, Certificates.maxCount - 1);
        var count = isDirectUnlockCertificate ? Certificates.maxCount : before + 1;
        Child.UpdateCertificate(certificateID, count, isEarned: count == Certificates.maxCount);
        if (count < Certificates.maxCount) return;

        Log.Info($"Certificate {certificateID} is earned: {certificate.certificateType}.");
        World.Preferences.SetInt(LastUnlockedKey, certificateID);
        IsUnlockPopupDue = IsMaskPopupDue = true;
        AreSeen = false;
    }

    public void Zoom(Certificates certificate)
    {
        // A fetch may end between a press and its action.
        if (StackManager.Instance.Holds(ZoomScreen)) return;
        currentlyZoomCertificate = certificate;
        StackManager.Instance.SpawnUIScreen(ZoomScreen);
    }

    /// <summary>Counts a share or print from the full-size view.</summary>
    public void updteSessionCount() => World.Preferences.SetInt(SessionCountKey, World.Preferences.GetInt(SessionCountKey) + 1);

    // An announcement belongs to the run in which the certificate was earned.
    protected override void Enable()
    {
        World.Preferences.SetInt(LastUnlockedKey, -1);
        IsUnlockPopupDue = IsMaskPopupDue = false;
    }

    protected override void Quitting() => IsMaskPopupDue = false;

    protected override void Start() => FillCertificateDownloadBundleFromCache();

    static CertificateRecord? RecordOf(int certificateID) => Child.Certificates.Find(record => record.Id == certificateID);

    bool IsSet(string key) => World.Preferences.GetInt(key) == 1;

    void Set(string key, bool value) => World.Preferences.SetInt(key, value ? 1 : 0);
}
