using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>The picture in a PNG or JPG file, a pixel to a unit.</summary>
public sealed class Photo : Picture
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    // Once painted, a photo isn't decoded again soon. Left alone, up to 32 MB of decoded ones would lie beside what is shown.
    const long MostDecodedBytes = 1 << 20;

    readonly SKImage image;

    static Photo() => SKGraphics.SetResourceCacheTotalByteLimit(MostDecodedBytes);

    Photo(string name, SKImage image) => (Name, this.image) = (name, image);

    public override string Name { get; }
    public override Vector2 Size => new(image.Width, image.Height);
    internal override bool ComesLate => true;

    /// <summary>Null when the content is no picture.</summary>
    public static Photo? Read(string name, byte[] content) =>
        content.Length > 0 && SKImage.FromEncodedData(content) is { } image ? new(name, image) : null;

    /// <summary>
    /// The same for a picture that is shown small: of a JPG, no more pixels are decoded than that width needs, or a few more.
    /// </summary>
    public static Photo? ReadSmall(string name, byte[] content, int width)
    {
        using var data = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(data);
        if (codec == null) return null;
        var size = codec.GetScaledDimensions(Math.Min(1, (float)width / codec.Info.Width));
        using var bitmap = SKBitmap.Decode(codec, codec.Info.WithSize(size.Width, size.Height));
        return bitmap == null ? null : new(name, SKImage.FromBitmap(bitmap));
    }

    public override void Paint(SKCanvas canvas) => canvas.DrawImage(image, 0, 0, Smooth);
}
