namespace Orlenta.Data;

/// <summary>Fetches any pack by name, for callers that keep it themselves.</summary>
public sealed class AllInOneAssetBundleManager : Singleton<AllInOneAssetBundleManager>
{
    const float ProgressInterval = 0.1f;

    /// <summary>Whole percent of the running <see cref="DownloadBundleFromCache"/>.</summary>
    public int downloadingProgress { get; private set; }

    /// <summary>A routine for the caller to run. The callback hears whether the pack has come.</summary>
    public IEnumerator DownloadBundleFromCache(string name, Action<bool> callback)
    {
        downloadingProgress = 0;
        var request = World.Packs.Request(name);
        StartRoutine(FollowProgress(request));
        yield return request;
        callback(request.Succeeded);
    }

    IEnumerator FollowProgress(PackRequest request)
    {
        while (!request.IsDone)
        {
            downloadingProgress = (int)MathF.Round(request.Progress * 100);
            yield return new Wait(ProgressInterval);
        }
    }
}
