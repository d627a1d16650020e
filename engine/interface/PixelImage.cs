namespace Orlenta.Engine;

/// <summary>Shows, over its whole rectangle, pixels that may be painted on meanwhile.</summary>
public sealed class PixelImage : Graphic
{
    public Pixels? Pixels { get; set; }

    protected override void Draw(DrawList list, Rect rect) => Pixels?.Draw(list, rect, Color);
}
