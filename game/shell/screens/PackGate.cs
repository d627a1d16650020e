namespace Orlenta.Shell;

/// <summary>Stands before everything that arrives in a content pack.</summary>
public static class PackGate
{
    public const string NoConnection = "NoInternetConnectionErrorPopup";

    /// <summary>
    /// True when the pack is there. Otherwise it is asked for, or a popup says why it can't come; some have their own for a
    /// missing connection.
    /// </summary>
    public static bool Admits(ContentPack pack, string noConnection = NoConnection)
    {
        var packs = AssetBundleManager.Instance;
        if (packs.IsLoaded(pack)) return true;
        if (!packs.IsInReach(pack)) Tell(noConnection);
        else if (!packs.HasRoom) Tell("NewCCSpaceError");
        else if (!packs.IsRequested(pack)) packs.StartRoutine(Bring(pack, noConnection));
        return false;
    }

    /// <summary>
    /// Says that what a pack brings isn't there. A missing connection is the reason only if nothing else could bring it.
    /// </summary>
    public static void Explain(string pack, string otherwise, string noConnection = NoConnection)
    {
        if (World.Current.Packs.IsInReach(pack)) NotNow.Say(otherwise);
        else Tell(noConnection);
    }

    // Who has gone on to something else meanwhile isn't disturbed.
    static IEnumerator Bring(ContentPack pack, string noConnection)
    {
        var (packs, screens) = (AssetBundleManager.Instance, StackManager.Instance);
        var (top, game) = (screens.PeekScreen(), screens.RunningGame);
        packs.Load(pack);
        yield return Wait.Until(() => !packs.IsRequested(pack));
        if (packs.IsLoaded(pack) || screens.PeekScreen() != top || screens.RunningGame != game) yield break;
        Explain(pack.Name, "txt_open_failed", noConnection);
    }

    static void Tell(string popup) => StackManager.Instance.SpawnUIScreen(popup);
}
