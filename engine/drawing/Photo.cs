using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>The picture in a PNG or JPG file, a pixel to a unit.</summary>
public sealed class Photo : Picture
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKImage image;

    Photo(string name, SKImage image) => (Name, this.image) = (name, image);

    public override string Name { get; }
    public override Vector2 Size => new(image.Width, image.Height);

    /// <summary>Null when the content is no picture.</summary>
    public static Photo? Read(string name, byte[] content) =>
        content.Length > 0 && SKImage.FromEncodedData(content) is { } image ? new(name, image) : null;

    public override void Paint(SKCanvas canvas) => canvas.DrawImage(image, 0, 0, Smooth);
}
