/*
 * Holds a colour as four floats and converts it from bytes, hex text and vectors, and to Skia's
 * colour of eight bits a channel.
 */
using System.Globalization;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Red, green, blue and alpha, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    /// <summary>
    /// White without alpha, not black, so that halfway to White lies white at half alpha and no
    /// grey.
    /// </summary>
    public static Color Clear => new(1, 1, 1, 0);

    public static Color FromBytes(int red, int green, int blue, int alpha = 255) =>
        new(red / 255f, green / 255f, blue / 255f, alpha / 255f);

    /// <summary>"#RGB", "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color FromText(string text)
    {
        // All forms are brought to eight digits, opaque if no alpha is given: "#5AF" becomes
        // "55AAFFFF".
        var digits = text switch
        {
            ['#', var r, var g, var b] => $"{r}{r}{g}{g}{b}{b}FF",
            ['#', ..] when text.Length is 7 or 9 => text[1..].PadRight(8, 'F'),
            _ => "",
        };
        return uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var all)
            ? FromBytes(Byte(24), Byte(16), Byte(8), Byte(0))
            : throw new FormatException($"\"{text}\" is no colour; write it as #5B3A1E");

        // The shift binds before the mask: for 5B3A1EFF, Byte(16) is 3A, or 58.
        int Byte(int shift) => (int)(all >> shift & 0xFF);
    }

    public static Color FromVector(Vector4 parts) => new(parts.X, parts.Y, parts.Z, parts.W);

    public Vector4 ToVector() => new(R, G, B, A);

    internal SKColor ToSkia() => (SKColor)new SKColorF(R, G, B, A);
}
