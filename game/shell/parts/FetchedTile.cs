namespace Orlenta.Shell;

/// <summary>
/// A tile whose picture a grown-up may fetch. It tells how far that has come, and then opens the picture if it is still in view.
/// </summary>
public abstract class FetchedTile : Component
{
    const float PollInterval = 0.25f, ShowsWholeFor = 0.4f;

    public Text Percent { get; set; } = null!;

    /// <summary>The picture is on its way, or has just come.</summary>
    protected bool ShowsProgress { get; private set; }

    protected bool IsReady => !ShowsProgress && Pictures.IsHere(Shown);

    protected abstract FetchedPictures Pictures { get; }
    protected abstract IFetchedPicture Shown { get; }

    protected abstract void Show();
    protected abstract void Open();

    protected override void Enable() => Refresh();
    protected override void Disable() => ShowsProgress = false;

    /// <summary>Also takes up a fetch that was begun before the tile was there.</summary>
    protected void Refresh()
    {
        if (IsOn && Pictures.IsComing(Shown)) StartRoutine(Follow());
        else Show();
    }

    /// <summary>One at a time. Says so when the pack is out of reach.</summary>
    protected bool MayFetch()
    {
        if (World.Packs.IsInReach(Shown.Pack!)) return !Pictures.IsBusy;
        StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
        return false;
    }

    protected void Fetch()
    {
        if (!MayFetch()) return;
        Pictures.Fetch(Shown);
        Refresh();
    }

    IEnumerator Follow()
    {
        var isAwaited = Pictures.IsAwaited(Shown);
        ShowsProgress = true;
        Show();
        while (Pictures.IsComing(Shown))
        {
            Percent.Value = $"{AllInOneAssetBundleManager.Instance.downloadingProgress}%";
            yield return new Wait(PollInterval);
        }
        var hasCome = Pictures.IsHere(Shown);
        if (hasCome)
        {
            Percent.Value = "100%";
            yield return new Wait(ShowsWholeFor);
        }
        ShowsProgress = false;
        Show();
        var isInView = StackManager.Instance.PeekScreen() is { } top && Object.IsInside(top);
        if (!isAwaited || !isInView) yield break;
        GameController.Instance.IgnoreLatePress();
        if (hasCome) Open();
        else PackGate.Explain(Shown.Pack!, "txt_picture_failed");
    }
}
