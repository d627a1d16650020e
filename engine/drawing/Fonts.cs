using System.Collections.Concurrent;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Finds the face for a text: the one it names, or else, as names need it, another that has all its letters.</summary>
static class Fonts
{
    static readonly ConcurrentDictionary<string, SKTypeface?> found = new();

    /// <summary>Null when no font of the game or the system has them all.</summary>
    public static SKTypeface? With(string letters, string font)
    {
        var own = Shipped($"fonts/{font}");
        return Has(own, letters) ? own : found.GetOrAdd(letters, _ => Search(letters, own.FontStyle));
    }

    public static SKTypeface Shipped(string path) =>
        Assets.Shipped.Load(path, file => SKTypeface.FromFile(file), ".ttf")
        ?? throw new FileNotFoundException($"there is no font \"{path}\"");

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
        return Assets.Shipped.Paths("fonts/", ".ttf").Select(Shipped).Concat(found.Values)
            .Concat(letters.Select(letter => system.MatchCharacter(letter)))
            .Concat(system.FontFamilies.OrderBy(IsAdorned).Select(family => system.MatchFamily(family, style)))
            .FirstOrDefault(face => face != null && Has(face, letters));
    }
}
