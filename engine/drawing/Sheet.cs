using System.Buffers.Binary;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>
/// An object as it looks at this moment, filling an A4 sheet that lies as the object does. Neither the window nor the object's
/// scale and parents count, and it can be painted later, on any thread.
/// </summary>
public sealed class Sheet
{
    const int JpgQuality = 75;
    const ushort DotsAnInch = 300;

    static readonly Vector2 landscape = new(3508, 2480), upright = new(2480, 3508);

    readonly Quad[] quads;
    readonly Vector2 pixels;

    public Sheet(SceneObject thing)
    {
        pixels = thing.Size.X >= thing.Size.Y ? landscape : upright;
        var scale = Math.Min(pixels.X / thing.Size.X, pixels.Y / thing.Size.Y);
        var toSheet = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation((pixels - thing.Size * scale) / 2);
        quads = Array.ConvertAll(new DrawList().Of(thing).ToArray(), quad => quad.On(toSheet));
    }

    public byte[] Jpg()
    {
        var file = Capture.Encode(quads, pixels, Color.White, SKEncodedImageFormat.Jpeg, JpgQuality);
        StateDensity(file);
        return file;
    }

    // The encoder leaves it open, and a viewer would print the picture several sheets wide.
    static void StateDensity(Span<byte> jpg)
    {
        const int Signature = 6, Unit = 13, Across = 14, Down = 16, Inches = 1;
        if (!jpg[Signature..].StartsWith("JFIF"u8)) return;
        jpg[Unit] = Inches;
        BinaryPrimitives.WriteUInt16BigEndian(jpg[Across..], DotsAnInch);
        BinaryPrimitives.WriteUInt16BigEndian(jpg[Down..], DotsAnInch);
    }
}
