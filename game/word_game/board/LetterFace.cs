namespace Orlenta.WordGame;

/// <summary>A tile or brick with a letter on it, in the looks that it takes during a word.</summary>
public sealed class LetterFace : Component
{
    // The knob of a first or last brick pushes the letter off the middle.
    const float KnobShift = 6;

    // Capitals are all tall, and would crowd the upper edge.
    const float CapitalDrop = 6;

    static readonly Color guideInk = Color.FromBytes(140, 219, 233), finalInk = Color.FromBytes(255, 224, 67);

    public Text Text { get; set; } = null!;

    /// <summary>How far a small letter stands above the middle.</summary>
    public float LetterY { get; set; }

    public void ShowTile(string letter, ImageColor color)
    {
        Text.Value = letter;
        Show($"tile-{color}", Color.White, OutlineOf(color), 0);
    }

    public void ShowOpen(BrickShape shape) => Show($"brick-open-{NameOf(shape)}", guideInk, Color.White, ShiftOf(shape));

    public void ShowFilled(BrickShape shape, ImageColor color) =>
        Show($"brick-{color}-{NameOf(shape)}", Color.White, OutlineOf(color), ShiftOf(shape));

    /// <summary>A part of the one golden plate that a finished word becomes.</summary>
    public void ShowFinal(BrickShape shape, FinalColor color)
    {
        var part = shape switch
        {
            BrickShape.Even or BrickShape.Odd => "middle",
            BrickShape.LastEven => "last",
            _ => NameOf(shape),
        };
        Show($"brick-done-{color}-{part}", finalInk, OutlineOf(color), -ShiftOf(shape));
    }

    static Color OutlineOf(FinalColor color) => color switch
    {
        FinalColor.Magenta => Color.FromBytes(135, 0, 82),
        FinalColor.Orange => Color.FromBytes(146, 25, 1),
        _ => Color.FromBytes(111, 18, 137),
    };

    static string NameOf(BrickShape shape) => shape == BrickShape.LastEven ? "last-even" : shape.ToString();

    static float ShiftOf(BrickShape shape) =>
        shape switch { BrickShape.First => -KnobShift, BrickShape.Last => KnobShift, _ => 0 };

    static Color OutlineOf(ImageColor color) => color switch
    {
        ImageColor.Pink => Color.FromBytes(131, 16, 83),
        ImageColor.Yellow => Color.FromBytes(154, 53, 2),
        ImageColor.Green => Color.FromBytes(67, 114, 0),
        _ => Color.FromBytes(93, 71, 131),
    };

    void Show(string picture, Color ink, Color outline, float letterX)
    {
        var image = Object.Need<Image>();
        image.Picture = Picture.FromText("art/word-game/" + picture);
        image.TakeOwnSize();
        (Text.Color, Text.OutlineColor) = (ink, outline);
        Text.Object.Anchored = new(letterX, Text.Value.Any(char.IsUpper) ? LetterY - CapitalDrop : LetterY);
    }
}

/// <summary>Bricks lock into each other: the second and fourth of a word have hollows, the others knobs.</summary>
public enum BrickShape { First, Even, Odd, Last, LastEven, Single }

public enum FinalColor { Magenta = 1, Orange, Violet }
