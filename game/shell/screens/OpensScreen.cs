namespace Orlenta.Shell;

/// <summary>Lets the button on its object open a screen. While that screen has no file, the button is hidden.</summary>
public sealed class OpensScreen : Component
{
    public string Screen = "";

    /// <summary>What the gate for grown-ups is asked for. Without it the screen opens at once.</summary>
    public ScreenToOpen? Asks;

    protected override void Wake()
    {
        if (!StackManager.IsBuilt(Screen)) Object.On = false;
        Object.Need<ButtonPress>().Acted += () =>
        {
            if (Asks is { } purpose) ParentSectionScript.Open(purpose, Open);
            else Open();
        };
    }

    void Open() => StackManager.Instance.SpawnUIScreen(Screen);
}
