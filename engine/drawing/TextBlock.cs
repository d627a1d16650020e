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
        using var letters = Letters(style, style.Size);
        return letters.Width(style.Value);
    }

    public static Lettering Letters(TextStyle style, float size) =>
        new(Fonts.With(style.Value.Replace("\n", ""), style.Font) ?? Fonts.Shipped($"fonts/{style.Font}"), size);

    static TextBlock Set(TextStyle style, float size)
    {
        using var letters = Letters(style, size);
        var width = style.Wraps && style.Room.X > 0 ? style.Room.X : float.PositiveInfinity;
        var lines = style.Value.Split('\n').SelectMany(paragraph => Wrap(paragraph, letters, width)).ToList();
        var lineHeight = size * NaturalLineHeight * style.LineSpacing;
        return new TextBlock(size, lines, lineHeight, new(lines.Max(line => letters.Width(line)), lineHeight * lines.Count));
    }

    static IEnumerable<string> Wrap(string paragraph, Lettering letters, float width)
    {
        string? line = null;
        foreach (var word in paragraph.Split(' '))
        {
            var longer = line == null ? word : $"{line} {word}";
            var breaks = line != null && letters.Width(longer) > width;
            if (breaks) yield return line!;
            line = breaks ? word : longer;
        }
        yield return line!;
    }

    bool Fits(Vector2 room) => (room.X <= 0 || Size.X <= room.X) && (room.Y <= 0 || Size.Y <= room.Y);
}
