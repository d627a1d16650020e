namespace Orlenta.Home;

/// <summary>One game in a chooser.</summary>
public sealed class ModeIsland : Component
{
    public Mode Mode { get; set; } = null!;
    public Badges Badges { get; set; } = null!;
    public Animator Floating { get; set; } = null!;

    /// <summary>From then on a press on it starts its game.</summary>
    public bool Answers
    {
        get => Object.Need<ButtonPress>().On;
        set => Object.Need<ButtonPress>().On = value;
    }

    public bool IsVisible => Mode.VisibleKey is not { } key || key.Value;

    protected override void Wake()
    {
        (Badges.Pack, Badges.OpenedKey) = (Mode.Pack, Mode.OpenedKey);
        // Each floats in its own time.
        Floating.Ahead = World.Random.Range(0f, 4f);
    }

    void OnPressed()
    {
        Floating.Trigger("Pressed");
        Main_menu.Instance.Prepare(Mode);
    }

    void Choose() => Object.Above<ModeChooser>()!.OnModeButtonClick(Mode);
}
