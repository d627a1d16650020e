using System.Collections.Concurrent;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Finds the face for a text: the one it names, or else, as names need it, another that has all its letters.</summary>
static class Fonts
{
    const string Folder = "fonts/";

    static readonly ConcurrentDictionary<string, SKTypeface?> found = new();
    static readonly ConcurrentDictionary<string, SKTypeface> replaced = new();

    static IEnumerable<string> Paths => Assets.Shipped.Paths(Folder, ".ttf");
    static IEnumerable<SKTypeface> AllShipped => Paths.Select(Read).OfType<SKTypeface>();

    /// <summary>What is missing for a text that names this font; null when nothing is.</summary>
    public static string? Unknown(string font) => Assets.Shipped.Find(Folder + font, ".ttf") != null ? null
        : $"a font that there is, not \"{font}\"{Spelling.Help(font, Paths.Select(path => path[Folder.Length..]))}";

    /// <summary>Null when no font of the game or the system has them all.</summary>
    public static SKTypeface? With(string letters, string font)
    {
        var own = Shipped(Folder + font);
        return Has(own, letters) ? own : found.GetOrAdd(letters, _ => Search(letters, own.FontStyle));
    }

    /// <summary>For one that is damaged or missing, which is a mistake, another stands in: letters must be seen.</summary>
    public static SKTypeface Shipped(string path) => Read(path) ?? replaced.GetOrAdd(path, static path =>
    {
        World.Current.Fault($"the font \"{path}\" is damaged or missing");
        return AllShipped.FirstOrDefault() ?? SKTypeface.Default;
    });

    static SKTypeface? Read(string path) =>
        Assets.Shipped.Load<SKTypeface>(path, file => SKTypeface.FromFile(file) is { } face && IsWhole(face) ? face : null!, ".ttf");

    // One that was cut off still names all its letters, but has no shapes for them.
    static bool IsWhole(SKTypeface face)
    {
        using var font = new SKFont(face);
        return "AZaz".All(letter => font.GetGlyphPath(font.GetGlyph(letter)) is { IsEmpty: false });
    }

    // A letter with serifs would look strange among ours.
    static bool IsAdorned(string family) => !family.Contains("Sans");

    static bool Has(SKTypeface face, string letters)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyphs(letters);
    }

    // What has helped before comes first: the system's fonts are many, and a name grows letter by letter.
    static SKTypeface? Search(string letters, SKFontStyle style)
    {
        var system = SKFontManager.Default;
        return AllShipped.Concat(found.Values)
            .Concat(letters.Select(letter => system.MatchCharacter(letter)))
            .Concat(system.FontFamilies.OrderBy(IsAdorned).Select(family => system.MatchFamily(family, style)))
            .FirstOrDefault(face => face != null && Has(face, letters));
    }
}
