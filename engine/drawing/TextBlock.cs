using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Everything that decides how a text looks. While it stays equal, the text is not set again.</summary>
readonly record struct TextStyle(
    string Value, string Font, float Size, float SmallestSize, float LineSpacing, bool Wraps, float AlignX, Vector2 Room,
    Color Color, float Outline, Color OutlineColor, float OuterOutline, Color OuterOutlineColor);

/// <summary>A text broken into lines, at the largest size that fits its room.</summary>
sealed record TextBlock(float FontSize, List<string> Lines, float LineHeight, Vector2 Size)
{
    const float NaturalLineHeight = 1.2f;

    public static TextBlock Set(TextStyle style)
    {
        var block = Set(style, style.Size);
        while (style.SmallestSize > 0 && block.FontSize > style.SmallestSize && !block.Fits(style.Room))
            block = Set(style, Math.Max(style.SmallestSize, block.FontSize - 1));
        return block;
    }

    public static float Measure(TextStyle style)
    {
        using var font = OpenFont(style, style.Size);
        return font.MeasureText(style.Value);
    }

    /// <summary>A text with a letter that its font lacks, as names have, is set wholly in another font that has it.</summary>
    public static SKFont OpenFont(TextStyle style, float size)
    {
        var (own, letters) = (OpenFont($"fonts/{style.Font}", size), style.Value.Replace("\n", ""));
        if (own.ContainsGlyphs(letters)) return own;
        foreach (var path in Assets.Shipped.Paths("fonts/", ".ttf"))
        {
            var other = OpenFont(path, size);
            var fits = other.ContainsGlyphs(letters);
            (fits ? own : other).Dispose();
            if (fits) return other;
        }
        return own;
    }

    static SKFont OpenFont(string path, float size)
    {
        var face = Assets.Shipped.Load(path, file => SKTypeface.FromFile(file), ".ttf")
            ?? throw new FileNotFoundException($"there is no font \"{path}\"");
        return new SKFont(face, size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    }

    static TextBlock Set(TextStyle style, float size)
    {
        using var font = OpenFont(style, size);
        var width = style.Wraps && style.Room.X > 0 ? style.Room.X : float.PositiveInfinity;
        var lines = style.Value.Split('\n').SelectMany(paragraph => Wrap(paragraph, font, width)).ToList();
        var lineHeight = size * NaturalLineHeight * style.LineSpacing;
        return new TextBlock(size, lines, lineHeight, new(lines.Max(line => font.MeasureText(line)), lineHeight * lines.Count));
    }

    static IEnumerable<string> Wrap(string paragraph, SKFont font, float width)
    {
        string? line = null;
        foreach (var word in paragraph.Split(' '))
        {
            var longer = line == null ? word : $"{line} {word}";
            var breaks = line != null && font.MeasureText(longer) > width;
            if (breaks) yield return line!;
            line = breaks ? word : longer;
        }
        yield return line!;
    }

    bool Fits(Vector2 room) => (room.X <= 0 || Size.X <= room.X) && (room.Y <= 0 || Size.Y <= room.Y);
}
