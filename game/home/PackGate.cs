namespace Orlenta.Home;

/// <summary>Stands before everything that arrives in a content pack.</summary>
public static class PackGate
{
    /// <summary>True when the pack is there. Otherwise it is asked for, or a popup says why that can't be.</summary>
    public static bool Admits(ContentPack pack)
    {
        if (AssetBundleManager.Instance.IsLoaded(pack)) return true;
        var platform = World.Current.Platform;
        if (!platform.IsOnline) Tell("NoInternetConnectionErrorPopup");
        else if (platform.FreeMegabytes < Constants.storageReuiredZibboGarden) Tell("NewCCSpaceError");
        else AssetBundleManager.Instance.Load(pack);
        return false;
    }

    // The second canvas, because a chooser may lie there.
    static void Tell(string popup) => StackManager.Instance.SpawnUIScreen(popup, IsInNewCanvas: true);
}
