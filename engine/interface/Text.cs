namespace Orlenta.Engine;

/// <summary>Plain text in its object's rectangle. It wraps at blanks, unless the rectangle has no width.</summary>
public sealed class Text : Graphic
{
    TextPicture? picture;

    public string Value { get; set; } = "";

    /// <summary>A file in the resources' folder "fonts".</summary>
    public string Font { get; set; } = "Fredoka-Bold";

    public float Size { get; set; } = 32;

    /// <summary>Above zero, the text shrinks as far as this size to fit the rectangle.</summary>
    public float SmallestSize { get; set; }

    public float LineSpacing { get; set; } = 1;
    public bool Wraps { get; set; } = true;

    /// <summary>A word that is longer than a line goes on in the next one, for what somebody writes.</summary>
    public bool BreaksWords { get; set; }

    public Align Align { get; set; } = Align.Middle;

    /// <summary>How far the outline reaches beyond the letters; zero switches it off.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>A second outline around the first.</summary>
    public float OuterOutline { get; set; }

    public Color OuterOutlineColor { get; set; } = Color.White;

    /// <summary>The room the lines take, as they are set in the present rectangle.</summary>
    public Vector2 PreferredSize => Set(Object.Size).Block.Size;

    /// <summary>The width of a text in one line of this font and size.</summary>
    public float WidthOf(string line) => TextBlock.Measure(Style(Vector2.Zero) with { Value = line });

    public IReadOnlyList<TextLine> Lines => Set(Object.Size).Block.Lines;

    /// <summary>Where a character of a line begins, at half the line's height.</summary>
    public Vector2 PlaceOf(int line, int column)
    {
        var (block, rect) = (Set(Object.Size).Block, Object.Rect);
        var corner = rect.Min + (rect.Size - block.Size) * Align.Share();
        var (text, scale) = (block.Lines[line].Value, block.FontSize / Size);
        var (width, ahead) = (WidthOf(text) * scale, WidthOf(text[..column]) * scale);
        return new(
            corner.X + (block.Size.X - width) * Align.Share().X + (RunsFromRight ? width - ahead : ahead),
            corner.Y + block.Size.Y - block.LineHeight * (line + 0.5f));
    }

    public bool RunsFromRight => Lettering.RunsFromRight(Value);

    /// <summary>This text fits the rectangle, at its smallest size at least.</summary>
    public bool HasRoomFor(string text) => TextBlock.Set(Style(Object.Size) with { Value = text }).Fits(Object.Size);

    /// <summary>There is a font with all of these letters.</summary>
    public bool CanShow(string text) => Fonts.With(text.Replace("\n", ""), Font) != null;

    protected internal override string? Missing => Fonts.Unknown(Font);

    protected override void Draw(DrawList list, Rect rect)
    {
        if (Value == "") return;
        var set = Set(rect.Size);
        var middle = rect.Min + set.Block.Size / 2 + (rect.Size - set.Block.Size) * Align.Share();
        list.Add(set, set.Bounds, Rect.Around(middle, set.Size), Color.White with { A = Color.A });
    }

    TextStyle Style(Vector2 room) => new(
        Value, Font, Size, SmallestSize, LineSpacing, Wraps, BreaksWords, Align.Share().X, room,
        Color with { A = 1 }, Outline, OutlineColor, OuterOutline, OuterOutlineColor);

    TextPicture Set(Vector2 room)
    {
        var style = Style(room);
        return picture = picture?.Style == style ? picture : new TextPicture(style);
    }
}
