/*
 * Measures one line of text and turns it into an outline. Width and Path choose alike: a line
 * without letters or marks beyond the Latin ones goes straight to the font, any other through
 * Runs, which cuts it into pieces of one direction, and Shape, which has HarfBuzz place their
 * glyphs. Both must choose alike, or a measured width wouldn't fit its outline. Each instance owns
 * its font until Dispose, while the shapers are shared by face.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using HarfBuzz = HarfBuzzSharp;

namespace Orlenta.Engine;

/// <summary>
/// Sets lines in a font of one size. Latin letters simply stand side by side; others join, carry marks or run from the right.
/// </summary>
sealed partial class Lettering(SKTypeface face, float size) : IDisposable
{
    /// <summary>
    /// Arabic digits are left out of these ranges, so FromLeft takes them in and numbers keep their
    /// direction.
    /// </summary>
    const string FromRight = @"[\u0590-\u05FF\u0620-\u065F\u066E-\u06EF\u06FA-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFF]";
    const string FromLeft = $@"[\p{{L}}\p{{N}}-{FromRight}]";

    static readonly ConcurrentDictionary<SKTypeface, SKShaper> shapers = new();

    readonly SKFont font = new(face, size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };

    public float CapHeight => font.Metrics.CapHeight;

    public static bool RunsFromRight(string line) => RightFirst().IsMatch(line);

    public float Width(string line) => IsSimple(line) ? font.MeasureText(line) : Runs(line).Sum(run => run.Width);

    public SKPath Path(string line, SKPoint start)
    {
        if (IsSimple(line)) return font.GetTextPath(line, start);
        using var path = new SKPathBuilder();
        foreach (var run in Runs(line))
        {
            foreach (var (letter, place) in run.Codepoints.Zip(run.Points))
            {
                using var shape = font.GetGlyphPath((ushort)letter);
                if (shape != null) path.AddPath(shape, start.X + place.X, start.Y + place.Y);
            }
            // A run's points count from its own start, so the next one begins where this one ends.
            start.X += run.Width;
        }
        return path.Detach();
    }

    public void Dispose() => font.Dispose();

    static bool IsSimple(string line) => !OtherLetter().IsMatch(line);

    // From left to right as they are read by the eye: a number or a foreign word keeps its own direction.
    IEnumerable<SKShaper.Result> Runs(string line)
    {
        var isFromRight = RunsFromRight(line);
        // Split also returns what the pattern's outer group caught: a right-to-left line "A 12 B"
        // gives "A ", "12", " B", which is then reversed.
        var runs = (isFromRight ? LeftInRight() : RightInLeft()).Split(line).Where(run => run != "");
        return (isFromRight ? runs.Reverse() : runs).Select(Shape);
    }

    SKShaper.Result Shape(string run)
    {
        using var buffer = new HarfBuzz.Buffer();
        buffer.AddUtf16(run);
        buffer.GuessSegmentProperties();
        // The guess takes Arabic numbers for words.
        buffer.Direction = RightLetter().IsMatch(run) ? HarfBuzz.Direction.RightToLeft : HarfBuzz.Direction.LeftToRight;
        var shaper = shapers.GetOrAdd(face, face => new SKShaper(face));
        // Letterings on several threads can share a face's shaper.
        lock (shaper) return shaper.Shape(buffer, font);
    }

    /// <summary>
    /// "é" stays simple, but a separate combining accent needs shaping.
    /// </summary>
    [GeneratedRegex(@"[\p{L}\p{M}-[\u0000-\u02FF]]")]
    private static partial Regex OtherLetter();

    [GeneratedRegex(FromRight)]
    private static partial Regex RightLetter();

    [GeneratedRegex($@"^\P{{L}}*{FromRight}")]
    private static partial Regex RightFirst();

    /// <summary>
    /// Reaches from the first such letter or digit to the last before a right-to-left one, so "3 +
    /// 4" stays whole.
    /// </summary>
    [GeneratedRegex($"({FromLeft}(?:(?:(?!{FromRight}).)*{FromLeft})?)")]
    private static partial Regex LeftInRight();

    [GeneratedRegex($"({FromRight}(?:(?:(?!{FromLeft}).)*{FromRight})?)")]
    private static partial Regex RightInLeft();
}
