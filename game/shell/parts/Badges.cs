namespace Orlenta.Shell;

/// <summary>Says on a button whether what lies behind it must still be fetched, is on its way, or was never opened.</summary>
public sealed class Badges : Component
{
    public ContentPack? Pack { get; set; }

    /// <summary>Whether it was ever opened.</summary>
    public DeviceFlag? OpenedKey { get; set; }

    public SceneObject Download { get; set; } = null!;
    public SceneObject Progress { get; set; } = null!;
    public SceneObject New { get; set; } = null!;

    /// <summary>Shown until it was opened, whether its pack has come or not.</summary>
    public SceneObject? Unopened { get; set; }

    public void Show()
    {
        var isHere = Pack == null || AssetBundleManager.Instance.IsLoaded(Pack);
        var isUnopened = OpenedKey is { Value: false };
        Progress.On = !isHere && AssetBundleManager.Instance.IsRequested(Pack!);
        Download.On = !isHere && !Progress.On;
        New.On = isHere && isUnopened;
        Unopened?.On = isUnopened;
    }

    protected override void Enable()
    {
        Listen(AssetBundleManager.OnBundleRequested, _ => Show());
        Listen(AssetBundleManager.OnBundleDownload, (_, _) => Show());
        Show();
    }
}
