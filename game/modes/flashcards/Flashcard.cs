namespace Orlenta.Modes.Flashcards;

/// <summary>A card of one of several colours, with a field for each letter of its word.</summary>
public sealed class Flashcard : Component
{
    public const int Letters = 3;

    public Image Face { get; set; } = null!;
    public FlashcardLetter[] Fields { get; set; } = [];

    public Picture[] Colors { get; set; } = [];

    /// <summary>What the letters are written in, for each of the colours.</summary>
    public Color[] Inks { get; set; } = [];

    public int CardImage { get; private set; }

    /// <summary>Another word always comes in another colour.</summary>
    public void Show(string word, int lastImage)
    {
        CardImage = World.Random.Pick([.. Enumerable.Range(0, Colors.Length).Where(image => image != lastImage)]);
        Face.Picture = Colors[CardImage];
        foreach (var (i, field) in Fields.Index()) (field.Text.Value, field.Text.Color) = ($"{word[i]}", Inks[CardImage]);
    }

    /// <summary>A letter grows and lights up while it sounds.</summary>
    public void ShowLetter(int index, float seconds) => Fields[index].Pop(seconds);

    public void ShowWord(float seconds)
    {
        foreach (var field in Fields) field.Pop(seconds);
    }
}

/// <summary>One letter on a card.</summary>
public sealed class FlashcardLetter : Component
{
    const float letterScaleUpSize = 1.3f, letterScaleDuration = 0.3f, GlowSeconds = 0.15f, ShortestGlow = 0.4f;

    public Text Text { get; set; } = null!;
    public Image Glow { get; set; } = null!;

    public void Pop(float seconds)
    {
        var letter = Text.Object;
        letter.StopMoves();
        letter.Scale = Vector2.One;
        letter.Sequence()
            .Append(letter.ScaleTo(letterScaleUpSize, letterScaleDuration / 2).Ease(Ease.QuadOut))
            .Append(letter.ScaleTo(1, letterScaleDuration / 2).Ease(Ease.QuadIn));

        Glow.Object.StopMoves();
        Glow.Fade(1, GlowSeconds);
        Glow.Fade(0, GlowSeconds * 2).Delay(Math.Max(seconds, ShortestGlow)).Ease(Ease.Linear);
    }
}
