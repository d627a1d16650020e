namespace Orlenta.Rewards;

/// <summary>
/// Counts finished words toward certificates and remembers which one is still to be announced. It keeps no copy of a child's
/// records, so a count can't land in another child's document.
/// </summary>
public sealed class CertificatesManager : Singleton<CertificatesManager>
{
    const string ZoomScreen = "CertificateZoomPopup";

    /// <summary>For trying things out: the next count earns its certificate at once.</summary>
    public bool isDirectUnlockCertificate { get; set; }

    /// <summary>Those that come in packs.</summary>
    public FetchedPictures Pictures { get; } = new(Device.CertificatePictures);

    /// <summary>The one that the full-size view shows when it opens.</summary>
    public Certificates currentlyZoomCertificate { get; private set; } = Certificates.All[0];

    /// <summary>The one that was earned last in this run.</summary>
    public Certificates? LastUnlocked => Certificates.Find(Device.LastCertificate.Value);

    /// <summary>The word game has yet to announce <see cref="LastUnlocked"/>.</summary>
    public bool IsUnlockPopupDue
    {
        get => Device.HasCertificateForGame.Value;
        set => Device.HasCertificateForGame.Value = value;
    }

    /// <summary>The home screen has yet to point the way to it.</summary>
    public bool IsMaskPopupDue
    {
        get => Device.HasCertificateForHome.Value;
        set => Device.HasCertificateForHome.Value = value;
    }

    /// <summary>The child has looked at the certificate tab since the last one was earned.</summary>
    public static bool AreSeen
    {
        get => Child[ChildPreference.HasSeenCertificates];
        set => Child[ChildPreference.HasSeenCertificates] = value;
    }

    /// <summary>The name that was typed on one of the child's certificates, and stands on all of them.</summary>
    public static string ChildName
    {
        get => Child[ChildPreference.NameOnCertificates];
        set => Child[ChildPreference.NameOnCertificates] = value;
    }

    static ChildDocument Child => xdocument_handling.StudentData;

    public bool isCertificateUnlock(int certificateID) => CertificateUnlockDate(certificateID) != "";

    /// <summary>The child has earned it, and its picture is here.</summary>
    public bool IsReady(Certificates certificate) => isCertificateUnlock(certificate.id) && Pictures.IsHere(certificate);

    /// <summary>Like "March/2024"; empty until it is earned.</summary>
    public string CertificateUnlockDate(int certificateID) => RecordOf(certificateID)?.CompleteDate ?? "";

    public int getCertificateCompleteCount(int certificateID) => RecordOf(certificateID)?.CompleteCount ?? 0;

    /// <summary>Counts a word toward the first of a game's certificates that the child still lacks.</summary>
    public void CountToward(int[] certificateIDs)
    {
        foreach (var id in certificateIDs.SkipWhile(isCertificateUnlock).Take(1)) updateCertificateStauts(Certificates.Find(id)!);
    }

    /// <param name="value">What was done, for a certificate with a list.</param>
    public void updateCertificateStauts(Certificates certificate, string value = "")
    {
        if (isCertificateUnlock(certificate.id)) return;
        if (certificate.isIncrement ? !CountOn(certificate.id) : !StrikeOff(certificate.id, value)) return;

        Log.Info($"Certificate {certificate.id} is earned: {certificate.certificateType}.");
        Device.LastCertificate.Value = certificate.id;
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
    public void updteSessionCount() => Device.CertificatesGivenOut.Value++;

    // An announcement belongs to the run in which the certificate was earned.
    protected override void Enable()
    {
        Device.LastCertificate.Value = -1;
        IsUnlockPopupDue = IsMaskPopupDue = false;
    }

    protected override void Quitting() => IsMaskPopupDue = false;

    protected override void Start() => Pictures.FetchAgain(Certificates.All);

    bool CountOn(int id)
    {
        var before = Math.Clamp(getCertificateCompleteCount(id), 0, Certificates.maxCount - 1);
        var count = isDirectUnlockCertificate ? Certificates.maxCount : before + 1;
        Child.UpdateCertificate(id, count, isEarned: count == Certificates.maxCount);
        return count == Certificates.maxCount;
    }

    bool StrikeOff(int id, string value)
    {
        if (value == "") return false;
        var left = Child.ToDoFor(id);
        left.Remove(value);
        if (isDirectUnlockCertificate) left.Clear();
        Child.UpdateCertificate(id, left);
        return left.Count == 0;
    }

    static CertificateRecord? RecordOf(int certificateID) => Child.Certificates.Find(record => record.Id == certificateID);
}
