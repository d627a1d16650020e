namespace Orlenta.Home;

/// <summary>One game in a chooser.</summary>
public sealed class ModeIsland : Component
{
    public Mode Mode = null!;
    public Badges Badges = null!;
    public Animator Floating = null!;

    public bool IsVisible => Mode.VisibleKey is not { } key || key.Value;

    protected override void Wake()
    {
        (Badges.Pack, Badges.OpenedKey) = (Mode.Pack, Mode.OpenedKey);
        // Each floats in its own time.
        Floating.Ahead = World.Random.Range(0f, 4f);
    }

    void OnPressed() => Floating.Trigger("Pressed");

    void Choose() => Object.Above<ModeChooser>()!.OnModeButtonClick(Mode);
}
