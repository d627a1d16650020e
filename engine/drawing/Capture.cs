/*
 * Draws quads onto a Skia bitmap and encodes it. Both Png methods go through Encode, which has
 * Paint make the bitmap and draw the quads in order, later ones over earlier ones. Quads live in a
 * window whose Y points up, while Skia's points down, so YDown turns the canvas over once for all
 * of them.
 */
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Paints a world or a picture into an image file, without a window. For one object: <see cref="Sheet"/>.</summary>
public static class Capture
{
    /// <summary>The whole window as a PNG.</summary>
    public static byte[] Png(World world) =>
        Encode(new DrawList().Of(world), world.ScreenSize, world.Background, SKEncodedImageFormat.Png);

    /// <summary>A pixel to a unit; from any thread.</summary>
    public static byte[] Png(Picture picture)
    {
        // YDown here cancels the one that Paint puts on the canvas: at height 100, a Y of 10
        // becomes 90 and then 10 again, so the picture stands upright.
        var whole = new Quad(picture, picture.Bounds, YDown(picture.Size), Color.White, 1, picture.Bounds, default);
        return Encode([whole], picture.Size, Color.Clear, SKEncodedImageFormat.Png);
    }

    /// <summary>
    /// Numerics multiplies row vectors and Skia column vectors, hence the transposed order.
    /// </summary>
    internal static SKMatrix ToSkia(this Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    internal static SKRect ToSkia(this Rect rect) => SKRect.Create(rect.X, rect.Y, rect.Width, rect.Height);

    internal static Rect ToRect(this SKRect rect) => new(rect.Left, rect.Top, rect.Width, rect.Height);

    internal static byte[] Encode(
        ReadOnlySpan<Quad> quads, Vector2 size, Color background, SKEncodedImageFormat format, int quality = 100)
    {
        using var bitmap = Paint(quads, size, background);
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose of it. Sizes round to whole pixels, halves to
    /// the even one: 100.5 becomes 100.
    /// </summary>
    internal static SKBitmap Paint(ReadOnlySpan<Quad> quads, Vector2 size, Color background)
    {
        var bitmap = new SKBitmap((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(background.ToSkia());
        canvas.Concat(YDown(size).ToSkia());
        foreach (var quad in quads) Paint(canvas, quad.OnWholePixels());
        return bitmap;
    }

    static Matrix3x2 YDown(Vector2 size) => new(1, 0, 0, -1, 0, size.Y);

    static void Paint(SKCanvas canvas, in Quad quad)
    {
        var depth = canvas.Save();
        // Clip is in window units and must come before the quad's matrix, Source in the picture's
        // own and must come after.
        canvas.ClipRect(quad.Clip.ToSkia());
        canvas.Concat(quad.ToWindow.ToSkia());
        canvas.ClipRect(quad.Source.ToSkia());
        // A mask needs this layer even under a white tint, or DstIn would also erase the quads
        // painted earlier.
        if (quad.Tint != Color.White || quad.Mask.Picture != null)
        {
            using var filter = SKColorFilter.CreateBlendMode(quad.Tint.ToSkia(), SKBlendMode.Modulate);
            using var tint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(tint);
        }
        quad.Picture.TryPaint(canvas);
        if (quad.Mask.Picture is { } mask)
        {
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.SaveLayer(cut);
            // The canvas already carries the quad's matrix; its inverse takes that out, leaving
            // the mask's own.
            canvas.Concat((quad.Mask.ToWindow * quad.ToWindow.Inverse()).ToSkia());
            mask.TryPaint(canvas);
        }
        canvas.RestoreToCount(depth);
    }
}
