namespace Orlenta.Data;

/// <summary>Fetches any pack by name, for callers that keep it themselves.</summary>
public sealed class AllInOneAssetBundleManager : Singleton<AllInOneAssetBundleManager>
{
    const float ProgressInterval = 0.1f;

    /// <summary>Whole percent of the running <see cref="DownloadBundleFromCache"/>.</summary>
    public int downloadingProgress { get; private set; }

    /// <summary>A routine for the caller to run. The callback gets the pack, or null when it didn't come.</summary>
    public IEnumerator DownloadBundleFromCache(string name, Action<Assets?> callback)
    {
        downloadingProgress = 0;
        var request = World.Packs.Request(name);
        StartRoutine(FollowProgress(request));
        yield return request;
        callback(request.Pack);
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
