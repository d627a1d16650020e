namespace Orlenta.Shell;

/// <summary>Lets the button on its object open a screen.</summary>
public sealed class OpensScreen : Component
{
    public string Screen { get; set; } = "";

    /// <summary>What the gate for grown-ups is asked for. Without it the screen opens at once.</summary>
    public ScreenToOpen? Asks { get; set; }

    protected override string? Missing => StackManager.IsBuilt(Screen) ? null : $"a file for the screen \"{Screen}\"";

    protected override void Wake()
    {
        var press = Object.Need<ButtonPress>();
        press.Prepares ??= Asks == null ? Screen : ParentSectionScript.Screen;
        press.Acted += () =>
        {
            if (Asks is { } purpose) ParentSectionScript.Open(purpose, Open);
            else Open();
        };
    }

    void Open() => StackManager.Instance.SpawnUIScreen(Screen);
}
