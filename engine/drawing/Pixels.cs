using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture that can be painted on while a <see cref="PixelImage"/> shows it. Row 0 is the lowest.</summary>
public sealed class Pixels
{
    // Pictures never change, so a painted spot shows by a new picture of the tile around it.
    const int TileSide = 128;

    readonly Pixel[] fromTop;
    readonly Tile?[,] tiles;

    // As plain numbers they are filled many at a time from the first call on.
    public Pixels(int width, int height, Pixel color) : this(width, height) =>
        MemoryMarshal.Cast<Pixel, uint>(fromTop.AsSpan()).Fill(Unsafe.BitCast<Pixel, uint>(color));

    Pixels(int width, int height)
    {
        (Width, Height, fromTop) = (width, height, new Pixel[width * height]);
        tiles = new Tile?[(width - 1) / TileSide + 1, (height - 1) / TileSide + 1];
    }

    public int Width { get; }
    public int Height { get; }

    SKImageInfo Info => InfoOf(Width, Height);

    public Pixel this[int x, int y]
    {
        get => fromTop[(Height - 1 - y) * Width + x];
        set
        {
            var row = Height - 1 - y;
            ref var pixel = ref fromTop[row * Width + x];
            if (pixel == value) return;
            pixel = value;
            tiles[x / TileSide, row / TileSide] = null;
        }
    }

    /// <summary>Null when the file holds no whole picture of that size. One of another size isn't even decoded.</summary>
    public static Pixels? Read(byte[] file, int width, int height)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width != width || codec.Info.Height != height) return null;
        var pixels = new Pixels(width, height);
        using var bitmap = new SKBitmap(pixels.Info);
        if (codec.GetPixels(pixels.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan()).CopyTo(pixels.fromTop);
        return pixels;
    }

    /// <summary>As they are now. Any thread can write out the PNG, which takes a while.</summary>
    public Func<byte[]> Png()
    {
        var (copy, info) = (fromTop.ToArray(), Info);
        return () =>
        {
            using var image = ImageOf(copy, info);
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        };
    }

    internal void Draw(DrawList list, Rect target, Color tint)
    {
        var scale = target.Size / new Vector2(Width, Height);
        for (var column = 0; column < tiles.GetLength(0); column++)
            for (var row = 0; row < tiles.GetLength(1); row++)
            {
                var tile = tiles[column, row] ??= Cut(column * TileSide, row * TileSide);
                var (left, top) = (target.X + column * TileSide * scale.X, target.Max.Y - row * TileSide * scale.Y);
                var size = tile.Size * scale;
                list.Add(tile, tile.Bounds, new Rect(left, top - size.Y, size.X, size.Y), tint);
            }
    }

    static SKImageInfo InfoOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    static SKImage ImageOf(Pixel[] pixels, SKImageInfo info) =>
        SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(pixels.AsSpan()));

    Tile Cut(int left, int top)
    {
        var (width, height) = (Math.Min(TileSide, Width - left), Math.Min(TileSide, Height - top));
        var part = new Pixel[width * height];
        for (var row = 0; row < height; row++)
            fromTop.AsSpan((top + row) * Width + left, width).CopyTo(part.AsSpan(row * width));
        return new Tile(this, part, InfoOf(width, height));
    }

    sealed class Tile(Pixels whole, Pixel[] pixels, SKImageInfo info) : Picture
    {
        public override string Name => "pixels";
        public override Vector2 Size => new(info.Width, info.Height);

        internal override object Lasting => whole;

        public override void Paint(SKCanvas canvas)
        {
            using var image = ImageOf(pixels, info);
            canvas.DrawImage(image, 0, 0, Photo.Smooth);
        }
    }
}
