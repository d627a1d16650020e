namespace Orlenta.Rewards;

// The pictures that come in packs. They belong to the device: once fetched, they are there for every child and every run.
public sealed partial class CertificatesManager
{
    /// <summary>(id, whether its picture came) at the end of every fetch.</summary>
    public static readonly PerWorldEvent<int, bool> OnCertificateDownloadCompleted = new();

    readonly HashSet<Certificates> fetching = [];

    public bool IsFetching => fetching.Count > 0;

    string[] FetchedIds => Device.CertificatePictures.Value
        .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The child has earned it, and its picture is here.</summary>
    public bool IsReady(Certificates certificate) =>
        isCertificateUnlock(certificate.id) && isCertificateBundleDownloaded(certificate);

    public bool isCertificateBundleDownloaded(Certificates certificate) => certificate.Sheet != null;

    public bool isCertificateBundleDownloading(Certificates certificate) => fetching.Contains(certificate);

    public void DownloadAssetFromServer(Certificates certificate)
    {
        if (isCertificateBundleDownloaded(certificate) || !fetching.Add(certificate)) return;
        StartRoutine(AllInOneAssetBundleManager.Instance.DownloadBundleFromCache(
            certificate.assetBundleName!, _ => EndFetch(certificate)));
    }

    // Side by side, so that no pack waits for one that fails or is stopped.
    void FillCertificateDownloadBundleFromCache()
    {
        foreach (var certificate in Certificates.All.Where(certificate => FetchedIds.Contains($"{certificate.id}")))
            DownloadAssetFromServer(certificate);
    }

    void EndFetch(Certificates certificate)
    {
        fetching.Remove(certificate);
        var hasCome = isCertificateBundleDownloaded(certificate);
        if (hasCome) Device.CertificatePictures.Value = string.Join(',', FetchedIds.Union([$"{certificate.id}"]));
        OnCertificateDownloadCompleted.Raise(certificate.id, hasCome);
    }
}
