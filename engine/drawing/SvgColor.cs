/*
 * Reads colours and shares from text, for the paints in Svg and the stops and numbers in
 * SvgGradient.
 */
using System.Reflection;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Colours and shares as pictures write them.</summary>
static class SvgColor
{
    /// <summary>
    /// Brackets count as separators, so "rgb(36% 67% 24% / 0.5)" falls into "rgb", three parts and
    /// the alpha. The first piece is dropped, which lets "rgba" through as well.
    /// </summary>
    static readonly char[] separators = [' ', ',', '/', '(', ')'];

    /// <summary>"#5BAA3C", "green", "rgb(91, 170, 60)" or "rgb(36% 67% 24% / 0.5)".</summary>
    public static Color Read(string text)
    {
        if (text.StartsWith('#')) return Color.FromText(text);
        if (text.StartsWith("rgb", StringComparison.Ordinal)
            && text.Split(separators, StringSplitOptions.RemoveEmptyEntries) is [_, var red, var green, var blue, .. var alpha])
            return new Color(Part(red), Part(green), Part(blue), alpha is [var share] ? Share(share) : 1);
        // Names are looked up among Skia's own colour fields, whatever their case. "none" is not
        // among them, so callers deal with it before they come here.
        const BindingFlags Names = BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase;
        var name = text.Replace("grey", "gray", StringComparison.OrdinalIgnoreCase);
        return typeof(SKColors).GetField(name, Names)?.GetValue(null) is SKColor known
            ? Color.FromBytes(known.Red, known.Green, known.Blue, known.Alpha)
            : throw new FormatException($"\"{text}\" is no colour");
    }

    /// <summary>"0.5" or "50%".</summary>
    public static float Share(string text) =>
        text is [.. var percent, '%'] ? Values.Number(percent) / 100 : SvgShape.Length(text);

    /// <summary>
    /// Brings both ways of writing to the same scale: "20%" and "51" each give 0.2.
    /// </summary>
    static float Part(string text) => text.EndsWith('%') ? Share(text) : Values.Number(text) / 255;
}
