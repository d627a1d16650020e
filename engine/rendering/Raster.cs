using System.Buffers;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Some rows of a painted picture as a texture. All are counted in pixels of the whole picture.</summary>
/// <param name="Area">What the texture holds.</param>
/// <param name="Top">The first row that is drawn from it; the next strip begins at the end.</param>
readonly record struct Strip(Texture2D Texture, Rect Area, float Top, float End);

/// <summary>A picture, or a part of it, painted at one size in pixels. Painting begins at once, on another thread.</summary>
sealed class Raster : IDisposable
{
    // With the shared rows they just fit into an array of a round size, as they are lent out.
    const int StripPixels = 240 * 1024;

    // Far outside of any picture: its edge counts there.
    const float Beyond = 1 << 13;

    // Smoothing reads a little beyond what it shows.
    const int SharedRows = 2;

    readonly Task painting;
    readonly CancellationTokenSource dropped = new();

    // What is painted, in pixels of the whole picture.
    readonly Rect area;

    // Not an array: the collector would let those of many screens lie.
    SKBitmap? bitmap;

    Coverage? coverage;

    /// <param name="size">That of the whole picture.</param>
    /// <param name="part">What is painted of it, in its own units.</param>
    /// <param name="isInOnePiece">Made into a single texture, however large it is.</param>
    public Raster(Picture picture, Vector2 size, Rect part, bool isInOnePiece)
    {
        (Size, Part, IsInOnePiece) = (size, part, isInOnePiece);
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
    public bool IsInOnePiece { get; }

    /// <summary>What has reached the graphics device, from the top down.</summary>
    public List<Strip> Strips { get; } = [];

    public long Bytes => (long)(area.Width * area.Height) * sizeof(uint);
    public bool IsPainted => painting.IsCompleted;

    /// <summary>All of it has reached the graphics device.</summary>
    public bool IsLoaded => Strips.Count > 0 && bitmap == null;

    /// <summary>The frame that last showed it.</summary>
    public long LastUse { get; set; }

    /// <summary>Waits for the painting.</summary>
    public Coverage Coverage
    {
        get
        {
            if (coverage == null) WaitForPainting();
            return coverage!;
        }
    }

    /// <summary>Red, green, blue and alpha, not premultiplied, from the top row down.</summary>
    public static uint[] Paint(Picture picture, Vector2 size)
    {
        using var bitmap = Painted(picture, size, Rect.Between(Vector2.Zero, size), SKAlphaType.Unpremul);
        return PixelsOf(bitmap).ToArray();
    }

    /// <summary>The blocks of its coverage in an area of the whole picture's pixels.</summary>
    public Blocks BlocksOf(Rect pixels) => Coverage.BlocksOf(pixels with { X = pixels.X - area.X, Y = pixels.Y - area.Y });

    public void Load(GraphicsDevice device)
    {
        while (!IsLoaded) LoadStrip(device);
    }

    /// <summary>
    /// Hands the next rows to the device, as a texture of their own: to make a large one takes longer than a frame may. The empty
    /// rows above and below are left out, since the layers of a landscape are mostly air.
    /// </summary>
    public void LoadStrip(GraphicsDevice device)
    {
        WaitForPainting();
        var painted = bitmap!;
        var (width, height) = (painted.Width, painted.Height);
        var first = Strips.Count * RowsOfStrip(painted);
        var end = Math.Min(first + RowsOfStrip(painted), height);
        var (top, bottom) = (Math.Max(first - SharedRows, 0), Math.Min(end + SharedRows, height));
        var texture = new Texture2D(device, SideFor(width), SideFor(bottom - top));
        // The window library takes only arrays, so the rows pass through a borrowed one.
        var rows = ArrayPool<uint>.Shared.Rent(texture.Width * texture.Height);
        for (var y = 0; y < texture.Height; y++)
        {
            var row = PixelsOf(painted).Slice(Math.Min(top + y, bottom - 1) * width, width);
            row.CopyTo(rows.AsSpan(y * texture.Width));
            rows.AsSpan(y * texture.Width + width, texture.Width - width).Fill(row[^1]);
        }
        texture.SetData(rows, 0, texture.Width * texture.Height);
        ArrayPool<uint>.Shared.Return(rows);
        var air = area.Y + Coverage.InkedRows((int)area.Height).Top;
        Strips.Add(new(
            texture, new(area.X, air + top, texture.Width, texture.Height),
            first == 0 ? -Beyond : air + first, end == height ? Beyond : air + end));
        if (end < height) return;
        painted.Dispose();
        bitmap = null;
    }

    public void Dispose()
    {
        dropped.Cancel();
        foreach (var strip in Strips) strip.Texture.Dispose();
        if (!IsLoaded) painting.ContinueWith(_ => bitmap?.Dispose());
    }

    static SKBitmap Painted(Picture picture, Vector2 size, Rect area, SKAlphaType alpha)
    {
        // Zeroed by the system, it takes no memory where the picture is air.
        var bitmap = new SKBitmap(
            new SKImageInfo((int)area.Width, (int)area.Height, SKColorType.Rgba8888, alpha), SKBitmapAllocFlags.ZeroPixels);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(-area.X, -area.Y);
        canvas.Scale(size.X / picture.Size.X, size.Y / picture.Size.Y);
        picture.TryPaint(canvas, bitmap);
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

    // A driver without a graphics card translates all ways of drawing anew for sides that are powers of two.
    static int SideFor(int pixels)
    {
        while (BitOperations.IsPow2(pixels)) pixels++;
        return pixels;
    }

    void WaitForPainting()
    {
        // Where one is missing, others are too, and they can be painted meanwhile.
        if (!IsPainted) Painters.All.GoOn();
        painting.Wait();
    }

    int RowsOfStrip(SKBitmap painted) => IsInOnePiece ? painted.Height : Math.Max(StripPixels / painted.Width, 1);

    static Vector2 Ceiling(Vector2 size) => new(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));

    static Span<uint> PixelsOf(SKBitmap bitmap) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
}
