namespace Orlenta.Shell;

/// <summary>The game's own mouse pointer, and the one it becomes while the button is down.</summary>
public sealed class MouseCursors : Component
{
    Cursor? resting, pressing;

    public Picture defaultCursor { get; set; } = null!;
    public Picture clickCursor { get; set; } = null!;
    public Vector2 HotSpot { get; set; }

    protected override void Wake() => (resting, pressing) = (new(defaultCursor, HotSpot), new(clickCursor, HotSpot));

    protected override void Frame() => World.Cursor = World.Touches.Find(Touch.Mouse) is { IsOver: false } ? pressing : resting;
}
