namespace Orlenta.Engine;

/// <summary>A colour as files and textures hold it, in four bytes.</summary>
public readonly record struct Pixel(byte R, byte G, byte B, byte A = byte.MaxValue)
{
    public static Pixel White => new(byte.MaxValue, byte.MaxValue, byte.MaxValue);

    public static Pixel Of(Color color)
    {
        var parts = Vector4.Round(Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One) * byte.MaxValue);
        return new((byte)parts.X, (byte)parts.Y, (byte)parts.Z, (byte)parts.W);
    }

    /// <summary>A share of the way to another colour, from 0 to 1.</summary>
    public Pixel Towards(Pixel other, float share) =>
        new(Mix(R, other.R, share), Mix(G, other.G, share), Mix(B, other.B, share), Mix(A, other.A, share));

    static byte Mix(byte from, byte to, float share) => (byte)(from + (to - from) * share);
}
