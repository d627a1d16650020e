namespace Orlenta.Data;

/// <summary>A picture that comes once a grown-up asks for it.</summary>
public interface IFetchedPicture
{
    int id { get; }

    /// <summary>The pack that brings it; none where it is built in.</summary>
    string? Pack { get; }

    /// <summary>None until its pack has come.</summary>
    Picture? Sheet { get; }
}

/// <summary>
/// Fetches pictures and notes their ids. They belong to the device: once fetched, they are there for every child and every run.
/// </summary>
public sealed class FetchedPictures(DeviceText record)
{
    // Each with whether a grown-up is waiting for it.
    readonly Dictionary<IFetchedPicture, bool> coming = [];

    public bool IsBusy => coming.Count > 0;

    string[] Ids => record.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public bool IsComing(IFetchedPicture picture) => coming.ContainsKey(picture);
    public bool IsAwaited(IFetchedPicture picture) => coming.GetValueOrDefault(picture);

    /// <summary>One that was never asked for isn't here yet, even when another has brought its pack.</summary>
    public bool IsHere(IFetchedPicture picture) => picture.Sheet != null && (picture.Pack == null || WasFetched(picture));

    public void Fetch(IFetchedPicture picture) => Fetch(picture, isAwaited: true);

    /// <summary>
    /// Brings back those of earlier runs, side by side, so that no pack waits for one that fails or is stopped.
    /// </summary>
    public void FetchAgain(IEnumerable<IFetchedPicture> pictures)
    {
        foreach (var picture in pictures.Where(WasFetched)) Fetch(picture, isAwaited: false);
    }

    void Fetch(IFetchedPicture picture, bool isAwaited)
    {
        if (IsHere(picture) || !coming.TryAdd(picture, isAwaited)) return;
        var packs = AllInOneAssetBundleManager.Instance;
        packs.StartRoutine(packs.DownloadBundleFromCache(picture.Pack!, _ => End(picture)));
    }

    void End(IFetchedPicture picture)
    {
        coming.Remove(picture);
        if (picture.Sheet != null) record.Value = string.Join(',', Ids.Union([$"{picture.id}"]));
    }

    bool WasFetched(IFetchedPicture picture) => Ids.Contains($"{picture.id}");
}
