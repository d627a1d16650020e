namespace Orlenta.Data;

/// <summary>Gets the story film: from its pack at the start, else from the web when a page asks for it.</summary>
public sealed class OurStoryDownloadController : Singleton<OurStoryDownloadController>
{
    /// <summary>The pack that brings it.</summary>
    public const string Film = "wendaroeducation";

    const string WebPath = "common-asset/wendaroeducation.mp4";
    const string FileName = "wendaro-our-story-passion-project-kids-education.mp4", OldFileName = "videoFile.mp4";
    const float ProgressInterval = 0.1f;

    // The film has 38 MB. Another one may be longer.
    const long MostMegabytes = 400;

    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(20);

    public static readonly PerWorldEvent<bool> OnVideoDownloadCompleted = new();

    /// <summary>From 0 to 1, again and again while the film comes.</summary>
    public static readonly PerWorldEvent<float> OnVideoDownloadProcess = new();

    Download? download;
    PackRequest? delivery;
    bool isAwaited;

    /// <summary>The film's file in its pack, once that has come.</summary>
    public string? wendaroeducation { get; private set; }

    /// <summary>Where the film from the web is kept.</summary>
    public string videopath => World.Files.PathOf(FileName);

    /// <summary>It is on its way, from the web or with its pack.</summary>
    public bool isVideoCurrentDownload => download != null || delivery is { IsDone: false };

    public bool isVideoDownloadAtPath() => wendaroeducation != null || isVideoDownloadAtPathForShare();
    public bool isVideoDownloadAtPathForShare() => World.Files.Exists(FileName);

    /// <summary>While the pack is on its way, the web is asked only if that fails.</summary>
    public void DownloadVideoFromServer()
    {
        isAwaited = true;
        if (!isVideoCurrentDownload && !isVideoDownloadAtPath()) StartRoutine(delivery == null ? FetchPack() : FetchFromWeb());
    }

    /// <summary>For a film that can't be played: the next request gets another.</summary>
    public void DiscardVideo()
    {
        if (wendaroeducation == null) World.Files.Delete(FileName);
        wendaroeducation = null;
    }

    protected override void Start()
    {
        if (!World.Files.Exists(FileName)) World.Files.Move(OldFileName, FileName);
        if (!isVideoDownloadAtPath()) StartRoutine(FetchPack());
    }

    protected override void Quitting() => download?.Stop();

    static IEnumerator Follow(IAwaited transfer, Func<float> progress)
    {
        while (!transfer.IsDone)
        {
            OnVideoDownloadProcess.Raise(progress());
            yield return new Wait(ProgressInterval);
        }
    }

    IEnumerator FetchPack()
    {
        var request = delivery = World.Packs.Request(Film);
        yield return Follow(request, () => request.Progress);
        wendaroeducation = World.Resources.Find(Film, ".mp4");
        if (wendaroeducation == null && isAwaited) yield return FetchFromWeb();
        else OnVideoDownloadCompleted.Raise(wendaroeducation != null);
    }

    IEnumerator FetchFromWeb()
    {
        var address = $"{Addresses.Of("StoryFilmHost").TrimEnd('/')}/{WebPath}";
        var running = download = new Download(World, address, FileName, MostMegabytes, longestSilence);
        yield return Follow(running, () => running.Progress);
        download = null;
        OnVideoDownloadCompleted.Raise(running.Succeeded);
    }
}
