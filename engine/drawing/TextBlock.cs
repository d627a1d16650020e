using System.Globalization;

namespace Orlenta.Engine;

/// <summary>Everything that decides how a text looks. While it stays equal, the text is not set again.</summary>
readonly record struct TextStyle(
    string Value, string Font, float Size, float SmallestSize, float LineSpacing, bool Wraps, bool BreaksWords, float AlignX,
    Vector2 Room, Color Color, float Outline, Color OutlineColor, float OuterOutline, Color OuterOutlineColor);

/// <summary>A line as it was broken, and where in the text it begins.</summary>
public readonly record struct TextLine(int Start, string Value);

/// <summary>A text broken into lines, at the largest size that fits its room.</summary>
sealed record TextBlock(float FontSize, List<TextLine> Lines, float LineHeight, Vector2 Size)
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
        var lines = new List<TextLine>();
        var start = 0;
        foreach (var line in style.Value.Split('\n').SelectMany(paragraph => Wrap(paragraph, letters, width, style.BreaksWords)))
        {
            lines.Add(new(start, line));
            start += line.Length;
            // A break stands for a blank or a new line, unless it is in the middle of a word.
            if (start < style.Value.Length && style.Value[start] is ' ' or '\n') start++;
        }
        var lineHeight = size * NaturalLineHeight * style.LineSpacing;
        var widest = lines.Max(line => letters.Width(line.Value));
        return new TextBlock(size, lines, lineHeight, new(widest, lineHeight * lines.Count));
    }

    static IEnumerable<string> Wrap(string paragraph, Lettering letters, float width, bool breaksWords)
    {
        string? line = null;
        foreach (var word in paragraph.Split(' '))
        {
            var longer = line == null ? word : $"{line} {word}";
            var breaks = line != null && letters.Width(longer) > width;
            if (breaks) yield return line!;
            var begins = breaks || line == null;
            line = begins ? word : longer;
            while (begins && breaksWords && LengthOfBeginning(line, letters, width) is var length && length < line.Length)
            {
                yield return line[..length];
                line = line[length..];
            }
        }
        yield return line!;
    }

    // As much of a word as fits, and one letter at least, with its accents.
    static int LengthOfBeginning(string word, Lettering letters, float width)
    {
        if (letters.Width(word) <= width) return word.Length;
        int[] ends = [.. StringInfo.ParseCombiningCharacters(word).Skip(1), word.Length];
        var (fitting, last) = (0, ends.Length - 1);
        while (fitting < last)
        {
            var middle = (fitting + last + 1) / 2;
            if (letters.Width(word[..ends[middle]]) <= width) fitting = middle;
            else last = middle - 1;
        }
        return ends[fitting];
    }

    public bool Fits(Vector2 room) => (room.X <= 0 || Size.X <= room.X) && (room.Y <= 0 || Size.Y <= room.Y);
}
