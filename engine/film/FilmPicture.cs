using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture of a film. It is read and decoded where it is painted, which is never on the frame.</summary>
sealed class FilmPicture(string file, string name, Vector2 size, long place, int length, bool isFirst) : Picture
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    public override string Name => name;
    public override Vector2 Size => size;

    // A large window would have to be filled fifteen times a second.
    internal override float MostDetail => 1;

    internal override bool ComesBack => false;

    // Nobody could foresee the first one.
    internal override bool ComesLate => isFirst;

    public override void Paint(SKCanvas canvas)
    {
        using var content = Read();
        using var image = SKImage.FromEncodedData(content) ?? throw new InvalidDataException("it is damaged");
        canvas.DrawImage(image, 0, 0, smooth);
    }

    internal override bool TryFill(SKBitmap bitmap)
    {
        using var content = Read();
        using var decoder = SKCodec.Create(content);
        return decoder?.Info.Size == bitmap.Info.Size && decoder.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success;
    }

    SKData Read()
    {
        var content = SKData.Create(length);
        using var source = File.OpenHandle(file);
        RandomAccess.Read(source, content.Span, place);
        return content;
    }
}
