using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture of a film. It is read and decoded where it is painted, which is never on the frame.</summary>
sealed class FilmPicture(string file, string name, Vector2 size, long place, int length) : Picture
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    public override string Name => name;
    public override Vector2 Size => size;

    // A large window would have to be filled fifteen times a second.
    internal override float MostDetail => 1;

    internal override bool ComesBack => false;

    public override void Paint(SKCanvas canvas)
    {
        var content = new byte[length];
        using (var source = File.OpenHandle(file)) RandomAccess.Read(source, content, place);
        using var image = SKImage.FromEncodedData(content) ?? throw new InvalidDataException("it is damaged");
        canvas.DrawImage(image, 0, 0, smooth);
    }
}
