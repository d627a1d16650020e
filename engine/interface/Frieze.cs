namespace Orlenta.Engine;

/// <summary>A picture at its own size, repeated to both sides as far as the window reaches, wherever its object moves.</summary>
public sealed class Frieze : Graphic
{
    public Picture Picture { get; set; } = null!;

    /// <summary>The first and last row that hold anything: empty ones cost as much to draw as full ones.</summary>
    public Vector2? Rows { get; set; }

    protected override void Draw(DrawList list, Rect rect)
    {
        var (size, toWindow, window) = (Picture.Size, Object.ToStage * World.StageToWindow, World.ViewportPixels);
        var rows = Rows ?? new(0, size.Y);
        var source = new Rect(0, rows.X, size.X, rows.Y - rows.X);
        var first = MathF.Floor(Own(window.X) / size.X + 0.5f);
        for (var left = (first - 0.5f) * size.X; left < Own(window.Max.X); left += size.X)
        {
            var target = Rect.Between(new(OnPixel(left), size.Y / 2 - rows.Y), new(OnPixel(left + size.X), size.Y / 2 - rows.X));
            list.Add(Picture, source, target, Color, scale: 1);
        }

        float Own(float pixel) => (pixel - toWindow.M31) / toWindow.M11;

        // A joint between two pixels would show as a hairline.
        float OnPixel(float x) => Own(Rect.Rounded(new Vector2(x * toWindow.M11 + toWindow.M31, 0)).X);
    }
}
