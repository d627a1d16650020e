namespace Orlenta.WordGame;

/// <summary>The bubbles of a question: how they come in, and how the found ones line up.</summary>
public sealed class BubblePanel : Component
{
    const float EntriesApart = 0.12f, MovesApart = 0.1f, MoveSeconds = 1;

    // In the line, if there is room; the second row, for a fifth bubble, is counted in bubble heights from the middle.
    const float Gap = 75, RowOffset = 0.75f;
    const int MostInOneRow = 4;

    WordBubble[] slots = [];
    Vector2[] originalBubblePositions = [];

    /// <summary>One for each bubble of a row.</summary>
    public Picture[] Skins { get; set; } = [];

    /// <summary>How far to the left and right a bubble of the line may stand: clear of Zibbo, and in view.</summary>
    public Vector2 Room { get; set; }

    public Source Sound { get; set; } = null!;
    public Clip rhymingWordsPopSound { get; set; } = null!;

    public int Capacity => slots.Length;

    /// <summary>Those that hold a word, in reading order.</summary>
    public WordBubble[] Bubbles { get; private set; } = [];

    public void Fill(IEnumerable<string> words)
    {
        var skins = World.Random.Mixed(Skins);
        Bubbles = [.. words.Select((word, i) =>
        {
            // Each row begins two colours further on, so that no neighbours look alike.
            slots[i].Fill(word, skins[(i + i / skins.Length * 2) % skins.Length]);
            slots[i].Object.Anchored = originalBubblePositions[i];
            return slots[i];
        })];
    }

    public IEnumerator BringIn()
    {
        foreach (var bubble in World.Random.Mixed(Bubbles))
        {
            bubble.Enter();
            Sound.PlayOnce(rhymingWordsPopSound);
            yield return new Wait(EntriesApart);
        }
    }

    /// <summary>The keyboard's frame goes to the nearest bubble that is left, and not back to the first.</summary>
    public void PassFocusOn(WordBubble from) => Bubbles.Where(bubble => bubble.CanBeTapped)
        .MinBy(bubble => Vector2.Distance(bubble.Object.Place, from.Object.Place))?.Button.Select();

    public void Lock()
    {
        foreach (var bubble in Bubbles) bubble.CanBeTapped = false;
    }

    public void PopWrongBubbles()
    {
        foreach (var bubble in Bubbles.Where(bubble => !bubble.IsFound)) bubble.Pop();
        // Once for all: the same clip five times at the same instant would only be louder.
        Sound.PlayOnce(rhymingWordsPopSound);
    }

    /// <summary>Takes away all of them, found or not.</summary>
    public void Burst()
    {
        foreach (var bubble in Bubbles) bubble.Burst();
        Sound.PlayOnce(rhymingWordsPopSound);
    }

    public void Clear()
    {
        foreach (var bubble in Bubbles) bubble.Clear();
    }

    public IEnumerator FormLineForCorrectBubbles()
    {
        var found = Array.FindAll(Bubbles, bubble => bubble.IsFound);
        foreach (var (i, bubble) in found.Index())
        {
            bubble.Object.Move(Anchored.XY, PlaceInLine(i, found.Length, bubble.Object.Size), MoveSeconds).Ease(Ease.BackOut);
            yield return new Wait(MovesApart);
        }
    }

    protected override void Wake()
    {
        slots = [.. Object.Children.Select(child => child.Need<WordBubble>())];
        originalBubblePositions = Array.ConvertAll(slots, slot => slot.Object.Anchored);
    }

    Vector2 PlaceInLine(int index, int count, Vector2 size)
    {
        if (count <= MostInOneRow) return InRow(index, count, 0);
        var above = (count + 1) / 2;
        return index < above ? InRow(index, above, RowOffset) : InRow(index - above, count - above, -RowOffset);

        Vector2 InRow(int place, int places, float row)
        {
            var step = Math.Min(size.X + Gap, (Room.Y - Room.X) / (places - 1));
            var first = Math.Max(Room.X, -step * (places - 1) / 2);
            return new(first + place * step, row * size.Y);
        }
    }
}
