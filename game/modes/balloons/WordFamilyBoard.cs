using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>The board on the clouds. It shows a level's ending at the start, and the popped words at the end.</summary>
public sealed class WordFamilyBoard : Component
{
    const int MostInRow = 4;
    const float SlotsApart = 124, RowsApart = 98, StressSeconds = 0.7f, WordsApart = 1.5f;

    static readonly Color calm = Color.FromText("#05768B"), stressed = Color.FromText("#FF2E00");

    public Raft Raft { get; set; } = null!;
    public Text Ribbon { get; set; } = null!;

    /// <summary>A golden plate with the ending of the level.</summary>
    public SceneObject Plate { get; set; } = null!;

    /// <summary>Holds the slots, each with its text.</summary>
    public SceneObject LetterBox { get; set; } = null!;

    /// <summary>Behind the board, for effects.</summary>
    public SceneObject Particles { get; set; } = null!;

    public void Announce(string ending)
    {
        Ribbon.setFormattedTextWithID("txt_balloons_start", new("###", "-" + ending));
        foreach (var slot in LetterBox.Children) slot.On = false;
        TextOf(Plate).Value = ending;
        (Plate.Place, Plate.Scale) = (Vector2.Zero, Vector2.One);
    }

    /// <summary>The plate flies off to the ring, which shows the ending from then on.</summary>
    public IEnumerator SendEndingTo(RimeRing ring, string ending)
    {
        Plate.Punch(Jolted.Scale, new(0.18f), 0.75f, vibrations: 1);
        yield return new Wait(0.2f);
        ring.Come();
        yield return new Wait(0.6f);
        yield return ring.Take(Plate, scale: 0.25f);
        Plate.Scale = Vector2.Zero;
        ring.Show("-" + ending);
    }

    public void Sparkle() => Particles.ShowEffect("board_particles_big");

    /// <summary>As many words as there are slots, in centred rows.</summary>
    public void ShowWords(string ending, IReadOnlyList<string> words)
    {
        Ribbon.setFormattedTextWithID("txt_balloons_end", new("###", "-" + ending));
        var count = Math.Min(words.Count, LetterBox.Children.Count);
        var rows = (count + MostInRow - 1) / MostInRow;
        for (int row = 0, i = 0; row < rows; row++)
        {
            // The fuller rows come first.
            var inRow = (count - i + rows - row - 1) / (rows - row);
            for (var column = 0; column < inRow; column++, i++)
            {
                var slot = LetterBox.Children[i];
                slot.Place = new((column - (inRow - 1) / 2f) * SlotsApart, ((rows - 1) / 2f - row) * RowsApart);
                (slot.On, TextOf(slot).Value) = (true, words[i]);
            }
        }
    }

    public IEnumerator ReadWords(Action<string> say)
    {
        foreach (var (i, slot) in LetterBox.Children.Where(slot => slot.On).Index())
        {
            if (i > 0) yield return new Wait(WordsApart);
            slot.ScaleTo(1.15f, StressSeconds).Rounds(2, Repeat.BackAndForth);
            TextOf(slot).Tint(stressed, StressSeconds).OnEnd(() => TextOf(slot).Tint(calm, StressSeconds));
            say(TextOf(slot).Value);
        }
    }

    static Text TextOf(SceneObject thing) => thing["Txt"].Need<Text>();
}
