namespace Orlenta.Rewards;

// The pictures that come in packs. They belong to the device: once fetched, they are there for every child and every run.
public sealed partial class CertificatesManager
{
    /// <summary>(id, whether its picture came) at the end of every fetch.</summary>
    public static readonly PerWorldEvent<int, bool> OnCertificateDownloadCompleted = new();

    readonly Dictionary<Certificates, Picture> fetched = [];
    readonly HashSet<Certificates> fetching = [];

    public bool IsFetching => fetching.Count > 0;

    string[] FetchedIds => Device.CertificatePictures.Value
        .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The child has earned it, and its picture is here.</summary>
    public bool IsReady(Certificates certificate) =>
        isCertificateUnlock(certificate.id) && isCertificateBundleDownloaded(certificate);

    public bool isCertificateBundleDownloaded(Certificates certificate) =>
        certificate.assetBundleName == null || fetched.ContainsKey(certificate);

    public bool isCertificateBundleDownloading(Certificates certificate) => fetching.Contains(certificate);

    /// <summary>Its picture, or the preview of it until its pack has come.</summary>
    public Picture getSpriteFromDownloadAsset(Certificates certificate) =>
        fetched.GetValueOrDefault(certificate) ?? certificate.BuiltInPicture;

    public void DownloadAssetFromServer(Certificates certificate)
    {
        if (isCertificateBundleDownloaded(certificate) || !fetching.Add(certificate)) return;
        var name = certificate.assetBundleName!;
        StartRoutine(AllInOneAssetBundleManager.Instance.DownloadBundleFromCache(
            name, pack => EndFetch(certificate, pack?.Picture(name))));
    }

    // Side by side, so that no pack waits for one that fails or is stopped.
    void FillCertificateDownloadBundleFromCache()
    {
        foreach (var certificate in Certificates.All.Where(certificate => FetchedIds.Contains($"{certificate.id}")))
            DownloadAssetFromServer(certificate);
    }

    void EndFetch(Certificates certificate, Picture? picture)
    {
        fetching.Remove(certificate);
        if (picture != null)
        {
            fetched[certificate] = picture;
            Device.CertificatePictures.Value = string.Join(',', FetchedIds.Union([$"{certificate.id}"]));
        }
        OnCertificateDownloadCompleted.Raise(certificate.id, picture != null);
    }
}
