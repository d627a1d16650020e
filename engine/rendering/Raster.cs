using System.Buffers;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture painted at one size in pixels. Painting begins at once, on another thread.</summary>
sealed class Raster : IDisposable
{
    const int StripPixels = 256 * 1024;

    readonly Task painting;

    // Not an array: the collector would let those of many screens lie.
    SKBitmap? bitmap;

    Coverage? coverage;
    Texture2D? texture;

    public Raster(Picture picture, Vector2 size)
    {
        Size = size;
        painting = Task.Run(() =>
        {
            var whole = Painted(picture, size, SKAlphaType.Premul);
            coverage = new Coverage(PixelsOf(whole), whole.Width, whole.Height);
            bitmap = Rows(whole, coverage.InkedRows(whole.Height));
        });
    }

    public Vector2 Size { get; }
    public long Bytes => (long)(Size.X * Size.Y) * sizeof(uint);
    public bool IsPainted => painting.IsCompleted;

    /// <summary>The frame that last showed it.</summary>
    public long LastUse { get; set; }

    /// <summary>Waits for the painting.</summary>
    public Coverage Coverage
    {
        get
        {
            if (coverage == null) painting.Wait();
            return coverage!;
        }
    }

    /// <summary>Red, green, blue and alpha, from the top row down.</summary>
    public static uint[] Paint(Picture picture, Vector2 size, bool premultiplied = true)
    {
        using var bitmap = Painted(picture, size, premultiplied ? SKAlphaType.Premul : SKAlphaType.Unpremul);
        return PixelsOf(bitmap).ToArray();
    }

    /// <summary>
    /// From shares of the picture to shares of its texture, which leaves out the empty rows above and below: the layers of a
    /// landscape are mostly air.
    /// </summary>
    public Matrix3x2 ToTexture
    {
        get
        {
            var (first, end) = Coverage.InkedRows((int)Size.Y);
            return new(1, 0, 0, Size.Y / (end - first), 0, -(float)first / (end - first));
        }
    }

    public Texture2D TextureOn(GraphicsDevice device)
    {
        if (texture != null) return texture;
        painting.Wait();
        using var painted = bitmap!;
        texture = new Texture2D(device, painted.Width, painted.Height);
        // The window library takes only arrays, so the rows pass through a borrowed one.
        var strip = ArrayPool<uint>.Shared.Rent(StripPixels);
        for (int top = 0, rows; top < painted.Height; top += rows)
        {
            rows = Math.Min(StripPixels / painted.Width, painted.Height - top);
            PixelsOf(painted).Slice(top * painted.Width, rows * painted.Width).CopyTo(strip);
            texture.SetData(0, new(0, top, painted.Width, rows), strip, 0, rows * painted.Width);
        }
        ArrayPool<uint>.Shared.Return(strip);
        return texture;
    }

    public void Dispose()
    {
        if (texture != null) texture.Dispose();
        else painting.ContinueWith(_ => bitmap?.Dispose());
    }

    // A broken picture is reported and stays empty.
    static SKBitmap Painted(Picture picture, Vector2 size, SKAlphaType alpha)
    {
        var bitmap = new SKBitmap(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Rgba8888, alpha));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(size.X / picture.Size.X, size.Y / picture.Size.Y);
        try { picture.Paint(canvas); }
        catch (Exception fault) { Log.Error($"the picture \"{picture.Name}\" can't be painted: {fault.Message}"); }
        return bitmap;
    }

    static SKBitmap Rows(SKBitmap whole, (int First, int End) rows)
    {
        var part = new SKBitmap(whole.Info.WithSize(whole.Width, rows.End - rows.First));
        PixelsOf(whole)[(rows.First * whole.Width)..(rows.End * whole.Width)].CopyTo(PixelsOf(part));
        whole.Dispose();
        return part;
    }

    static Span<uint> PixelsOf(SKBitmap bitmap) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
}
