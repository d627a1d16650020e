using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Paints a world or one object into an image file, without a window and at any size.</summary>
public static class Capture
{
    const int JpgQuality = 75;

    /// <summary>The whole window as a PNG.</summary>
    public static byte[] Png(World world) =>
        Encode(new DrawList().Of(world), world.ScreenSize, world.Background, SKEncodedImageFormat.Png);

    /// <summary>The object at its own size, a pixel to a unit, whatever the window, its scale and its parents.</summary>
    public static byte[] Jpg(SceneObject thing) => Encode(new DrawList().Of(thing), thing.Size, Color.White, SKEncodedImageFormat.Jpeg);

    internal static SKMatrix ToSkia(this Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    internal static SKRect ToSkia(this Rect rect) => SKRect.Create(rect.X, rect.Y, rect.Width, rect.Height);

    internal static Rect ToRect(this SKRect rect) => new(rect.Left, rect.Top, rect.Width, rect.Height);

    static byte[] Encode(ReadOnlySpan<Quad> quads, Vector2 size, Color background, SKEncodedImageFormat format)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Round(size.X), (int)MathF.Round(size.Y)));
        surface.Canvas.Clear(background.ToSkia());
        surface.Canvas.Concat(new Matrix3x2(1, 0, 0, -1, 0, size.Y).ToSkia());
        foreach (var quad in quads) Paint(surface.Canvas, quad.OnWholePixels());
        using var image = surface.Snapshot();
        using var data = image.Encode(format, JpgQuality);
        return data.ToArray();
    }

    static void Paint(SKCanvas canvas, in Quad quad)
    {
        var depth = canvas.Save();
        canvas.ClipRect(quad.Clip.ToSkia());
        canvas.Concat(quad.ToWindow.ToSkia());
        canvas.ClipRect(quad.Source.ToSkia());
        if (quad.Tint != Color.White || quad.Mask.Picture != null)
        {
            using var filter = SKColorFilter.CreateBlendMode(quad.Tint.ToSkia(), SKBlendMode.Modulate);
            using var tint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(tint);
        }
        quad.Picture.Paint(canvas);
        if (quad.Mask.Picture is { } mask)
        {
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.SaveLayer(cut);
            canvas.Concat((quad.Mask.ToWindow * quad.ToWindow.Inverse()).ToSkia());
            mask.Paint(canvas);
        }
        canvas.RestoreToCount(depth);
    }
}
