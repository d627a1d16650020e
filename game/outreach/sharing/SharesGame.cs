namespace Orlenta.Outreach;

/// <summary>Lets the button on its object tell others about the game, with its film or picture.</summary>
public sealed class SharesGame : Component
{
    /// <summary>What the gate for grown-ups is asked for. Not needed on a screen that lies behind the gate.</summary>
    public ScreenToOpen? Asks { get; set; }

    protected override void Wake() => Object.Need<ButtonPress>().Acted += () =>
    {
        if (Asks is { } purpose) ParentSectionScript.Open(purpose, Share);
        else Share();
    };

    static void Share() => NativeShareController.Instance.onNativeShareWithImage("");
}
