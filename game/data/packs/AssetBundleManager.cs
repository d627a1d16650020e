namespace Orlenta.Data;

/// <summary>Fetches the packs of the catalogue, on its own after the start and when asked, and knows which have come.</summary>
public sealed class AssetBundleManager : Singleton<AssetBundleManager>
{
    const float FirstLoadsDelay = 0.5f, SpeechDelay = 4, BannersDelay = 5, RoomsAnnouncementDelay = 0.5f;
    const float storageReuiredZibboGarden = 500;
    const int NeverArrived = -1;

    public static readonly PerWorldEvent<ContentPack> OnBundleRequested = new();

    /// <summary>A request has ended, well or not. At a pack's first arrival it doesn't count as available yet.</summary>
    public static readonly PerWorldEvent<ContentPack, bool> OnBundleDownload = new();

    readonly HashSet<ContentPack> loaded = [], requested = [];

    /// <summary>A pack finds a place on this device.</summary>
    public bool HasRoom => World.Platform.FreeMegabytes >= storageReuiredZibboGarden;

    public bool IsLoaded(ContentPack pack) => loaded.Contains(pack);
    public bool IsRequested(ContentPack pack) => requested.Contains(pack);
    public bool IsInReach(ContentPack pack) => World.Packs.IsInReach(pack.Name);

    /// <summary>Does nothing for a pack that is loaded or on its way.</summary>
    public void Load(ContentPack pack)
    {
        if (!IsLoaded(pack) && requested.Add(pack)) StartRoutine(Fetch(pack));
    }

    /// <summary>Asks for it unless that would fail, or fill the device.</summary>
    public void LoadWhereItFits(ContentPack pack)
    {
        if (pack.IsAvailable || (IsInReach(pack) && HasRoom)) Load(pack);
    }

    /// <summary>Also asks for the pack when it is missing.</summary>
    public bool IsSpeechBundleDownloaded()
    {
        if (IsInReach(ContentPack.Speech)) Load(ContentPack.Speech);
        return IsLoaded(ContentPack.Speech);
    }

    protected override void Enable()
    {
        After(FirstLoadsDelay, LoadAtStart);
        After(SpeechDelay, LoadSpeechAtStart);
    }

    void LoadAtStart()
    {
        After(BannersDelay, () => Load(ContentPack.Banners));
        LoadWhereItFits(ContentPack.Rooms);
        foreach (var mode in ContentPack.Modes.Where(mode => mode.IsAvailable || HasRoom)) Load(mode);
        LoadWhereItFits(ContentPack.Garden);
    }

    // Tried unasked at the first start only; after that it must have arrived once.
    void LoadSpeechAtStart()
    {
        var isFirstStart = Device.HasSpeech.Value == 0;
        if (isFirstStart) Device.HasSpeech.Value = NeverArrived;
        if (isFirstStart ? IsInReach(ContentPack.Speech) : ContentPack.Speech.IsAvailable) Load(ContentPack.Speech);
    }

    IEnumerator Fetch(ContentPack pack)
    {
        OnBundleRequested.Raise(pack);
        var request = World.Packs.Request(pack.Name);
        yield return request;
        if (request.Succeeded) loaded.Add(pack);
        if (pack == ContentPack.Rooms || pack == ContentPack.Garden) yield return new Wait(RoomsAnnouncementDelay);
        requested.Remove(pack);
        OnBundleDownload.Raise(pack, IsLoaded(pack));
        if (IsLoaded(pack)) pack.AvailableKey?.Value = 1;
    }
}
