namespace Orlenta.Shell;

/// <summary>Lets the button on its object open a screen. Until that has a file, the button only answers the press.</summary>
public sealed class OpensScreen : Component
{
    public string Screen = "";

    protected override void Wake() => Object.Need<ButtonPress>().Acted += () =>
    {
        if (StackManager.IsBuilt(Screen)) StackManager.Instance.SpawnUIScreen(Screen);
    };
}
