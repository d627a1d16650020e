namespace Orlenta.Shell;

/// <summary>Leaves bars in windows too square or too wide for the pictures.</summary>
public sealed class Letterbox : Component
{
    /// <summary>At this ratio and below there are always bars above and below.</summary>
    public const float Squarest = 1.05f;

    const float SquarestWindow = 1.2f, Widest = 2.85f;
    const float ShownWhenSquare = 1.4f, ShownWhenWide = 2.6f;

    static readonly Rect whole = new(0, 0, 1, 1);
    static readonly Color barColor = Color.FromText("#0F3049");

    public static float Ratio(World world) => world.ScreenSize.X / world.ScreenSize.Y;

    public static bool IsAboveAndBelow(World world) => Ratio(world) <= (world.IsFullScreen ? Squarest : SquarestWindow);

    public static bool Shows(World world) => IsAboveAndBelow(world) || Ratio(world) > Widest;

    protected override void Enable()
    {
        World.Background = barColor;
        Frame();
    }

    protected override void Frame()
    {
        var share = IsAboveAndBelow(World) ? new Vector2(1, Ratio(World) / ShownWhenSquare)
            : Shows(World) ? new Vector2(ShownWhenWide / Ratio(World), 1)
            : Vector2.One;
        var viewport = Rect.Around(whole.Middle, share);
        if (viewport != World.Viewport) World.Viewport = viewport;
    }
}
