using System.Buffers;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture, or a part of it, painted at one size in pixels. Painting begins at once, on another thread.</summary>
sealed class Raster : IDisposable
{
    const int StripPixels = 256 * 1024;

    readonly Task painting;
    readonly CancellationTokenSource dropped = new();

    // What is painted, in pixels of the whole picture.
    readonly Rect area;

    // Not an array: the collector would let those of many screens lie.
    SKBitmap? bitmap;

    Coverage? coverage;
    Texture2D? texture;
    int loadedRows;

    /// <param name="size">That of the whole picture.</param>
    /// <param name="part">What is painted of it, in its own units.</param>
    public Raster(Picture picture, Vector2 size, Rect part)
    {
        (Size, Part) = (size, part);
        var scale = size / picture.Size;
        area = Rect.Between(Vector2.Truncate(part.Min * scale), Vector2.Min(Ceiling(part.Max * scale), size));
        painting = Task.Factory.StartNew(() =>
        {
            var whole = Painted(picture, size, area, SKAlphaType.Premul);
            coverage = new Coverage(PixelsOf(whole), whole.Width, whole.Height);
            bitmap = Rows(whole, coverage.InkedRows(whole.Height));
        }, dropped.Token, TaskCreationOptions.None, Painters.All);
    }

    public Vector2 Size { get; }
    public Rect Part { get; }
    public long Bytes => (long)(area.Width * area.Height) * sizeof(uint);
    public bool IsPainted => painting.IsCompleted;

    /// <summary>All of it has reached the graphics device.</summary>
    public bool IsLoaded => texture != null && bitmap == null;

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

    /// <summary>Red, green, blue and alpha, not premultiplied, from the top row down.</summary>
    public static uint[] Paint(Picture picture, Vector2 size)
    {
        using var bitmap = Painted(picture, size, Rect.Between(Vector2.Zero, size), SKAlphaType.Unpremul);
        return PixelsOf(bitmap).ToArray();
    }

    /// <summary>
    /// From shares of the picture to shares of its texture, which also leaves out the empty rows above and below: the layers of
    /// a landscape are mostly air.
    /// </summary>
    public Matrix3x2 ToTexture
    {
        get
        {
            var (first, end) = Coverage.InkedRows((int)area.Height);
            var (corner, size) = (new Vector2(area.X, area.Y + first), new Vector2(area.Width, end - first));
            return Matrix3x2.CreateScale(Size / size) * Matrix3x2.CreateTranslation(-corner / size);
        }
    }

    /// <summary>The blocks of its coverage in an area of the whole picture's pixels.</summary>
    public Blocks BlocksOf(Rect pixels) => Coverage.BlocksOf(pixels with { X = pixels.X - area.X, Y = pixels.Y - area.Y });

    public Texture2D TextureOn(GraphicsDevice device)
    {
        while (!IsLoaded) LoadRows(device);
        return texture!;
    }

    /// <summary>Hands the next rows to the device, so that a large picture can be spread over several frames.</summary>
    public void LoadRows(GraphicsDevice device)
    {
        painting.Wait();
        var painted = bitmap!;
        texture ??= new Texture2D(device, painted.Width, painted.Height);
        var rows = Math.Min(StripPixels / painted.Width, painted.Height - loadedRows);
        // The window library takes only arrays, so the rows pass through a borrowed one.
        var strip = ArrayPool<uint>.Shared.Rent(StripPixels);
        PixelsOf(painted).Slice(loadedRows * painted.Width, rows * painted.Width).CopyTo(strip);
        texture.SetData(0, new(0, loadedRows, painted.Width, rows), strip, 0, rows * painted.Width);
        ArrayPool<uint>.Shared.Return(strip);
        if ((loadedRows += rows) < painted.Height) return;
        painted.Dispose();
        bitmap = null;
    }

    public void Dispose()
    {
        dropped.Cancel();
        texture?.Dispose();
        if (!IsLoaded) painting.ContinueWith(_ => bitmap?.Dispose());
    }

    // A broken picture is reported and stays empty.
    static SKBitmap Painted(Picture picture, Vector2 size, Rect area, SKAlphaType alpha)
    {
        var bitmap = new SKBitmap(new SKImageInfo((int)area.Width, (int)area.Height, SKColorType.Rgba8888, alpha));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(-area.X, -area.Y);
        canvas.Scale(size.X / picture.Size.X, size.Y / picture.Size.Y);
        try
        {
            if (!picture.TryFill(bitmap)) picture.Paint(canvas);
        }
        catch (Exception fault) { Log.Error($"the picture \"{picture.Name}\" can't be painted: {fault.Message}"); }
        return bitmap;
    }

    static SKBitmap Rows(SKBitmap whole, (int First, int End) rows)
    {
        if (rows == (0, whole.Height)) return whole;
        var part = new SKBitmap(whole.Info.WithSize(whole.Width, rows.End - rows.First));
        PixelsOf(whole)[(rows.First * whole.Width)..(rows.End * whole.Width)].CopyTo(PixelsOf(part));
        whole.Dispose();
        return part;
    }

    static Vector2 Ceiling(Vector2 size) => new(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));

    static Span<uint> PixelsOf(SKBitmap bitmap) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
}
