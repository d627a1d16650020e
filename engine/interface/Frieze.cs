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
        // A joint between two pixels would show as a hairline, and with one width for all, one painting is enough. The one in the
        // middle of the window lies where it belongs, and the others join on.
        // Shrunk to less than a pixel, it would never reach the other side.
        var width = Math.Max(Rect.Rounded(size * toWindow.M11).X, 1);
        var inMiddle = MathF.Round(Own(window.Middle.X) / size.X) - 0.5f;
        var left = Rect.Rounded(new Vector2(inMiddle * size.X * toWindow.M11 + toWindow.M31, 0)).X;
        for (left -= MathF.Ceiling((left - window.X) / width) * width; left < window.Max.X; left += width)
        {
            var target = Rect.Between(new(Own(left), size.Y / 2 - rows.Y), new(Own(left + width), size.Y / 2 - rows.X));
            list.Add(Picture, source, target, Color, scale: 1);
        }

        float Own(float pixel) => (pixel - toWindow.M31) / toWindow.M11;
    }
}
