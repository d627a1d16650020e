/*
 * Shows a new word in a thought, then flies it to a small board whose letters change colour as
 * they are caught. SetWord writes the word into both rows of letters and starts the routine that
 * shows, lifts and flies it, and the board springs up once it has landed. SetColorWhileCollecting,
 * Celebrate and Pop then work on that board. Pop leaves it at no size in the place kept by Wake,
 * which is how the next SetWord needs to find it.
 */
namespace Orlenta.Modes.Fishing;

/// <summary>The word as Zibbo thinks of it, and the board that it flies to, on which caught letters shine.</summary>
public sealed class WordBoards : Component
{
    const float ReadingTime = 3, RiseTime = 0.4f, FlightTime = 0.5f;

    static readonly Color caught = new(1, 1, 0);

    Vector2 rest;

    public SceneObject Thought { get; set; } = null!;

    /// <summary>Carries the big word to the board.</summary>
    public SceneObject Flight { get; set; } = null!;

    public SceneObject CenterWord { get; set; } = null!;

    public SceneObject CollectedWordBoard { get; set; } = null!;
    public SceneObject CollectedLetParent { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip ThoughtSound { get; set; } = null!;
    public Clip AppearSound { get; set; } = null!;

    /// <summary>
    /// Both rows change at once; the delay, in seconds, only holds back the thought. Letter objects
    /// past the end of the word are blanked, so "cat" in a row of five leaves two empty, and a word
    /// longer than the row loses its tail.
    /// </summary>
    public void SetWord(string word, float delay)
    {
        foreach (var letters in (SceneObject[])[CenterWord, CollectedLetParent])
            foreach (var (i, letter) in letters.Children.Index()) letter.Need<Text>().Value = i < word.Length ? $"{word[i]}" : "";
        // Caught letters stay yellow until this puts them back to white for the next word.
        foreach (var letter in CollectedLetParent.Children) letter.Need<Text>().Color = Color.White;
        StartRoutine(SetCenterWordAnimation(delay));
    }

    /// <summary>The letter hops and takes the colour of a caught one.</summary>
    public void SetColorWhileCollecting(int index)
    {
        // The index counts from zero and must lie within the row.
        var letter = CollectedLetParent.Children[index];
        letter.Sequence()
            .Append(letter.ScaleTo(1.4f, 0.3f).Ease(Ease.QuadOut))
            .Append(letter.ScaleTo(1, 0.3f).Ease(Ease.QuadIn))
            .Join(letter.Need<Text>().Tint(caught, 0.3f));
    }

    /// <summary>The board comes to where the word was thought of, and its letters say themselves once more.</summary>
    public void Celebrate()
    {
        CollectedWordBoard.Move(OnStage.XY, CenterWord.StagePlace, 0.5f).Ease(Ease.Linear);
        // Growing outlasts the move, 0.7 seconds against 0.5, so the letters start only when the
        // board has arrived.
        CollectedWordBoard.ScaleTo(2, 0.7f).Ease(Ease.BackOut)
            .OnEnd(() => CollectedLetParent.Need<Animator>().Play("Letterscaling", 0));
    }

    /// <summary>
    /// The board goes back to its resting place only when its size is zero, so nobody sees it jump.
    /// </summary>
    public void Pop() => CollectedWordBoard.Sequence()
        .Append(CollectedWordBoard.ScaleTo(2.2f, 0.3f))
        .Append(CollectedWordBoard.ScaleTo(0, 0.3f).Ease(Ease.BackIn))
        .OnEnd(() => CollectedWordBoard.Anchored = rest);

    protected override void Wake()
    {
        // Read before Celebrate can move the board, as Pop relies on it.
        rest = CollectedWordBoard.Anchored;
        CollectedWordBoard.Scale = Vector2.Zero;
    }

    /// <summary>
    /// The board starts to appear 3.9 seconds after the delay: 3 for reading, 0.4 for rising and
    /// 0.5 for flight.
    /// </summary>
    IEnumerator SetCenterWordAnimation(float delay)
    {
        yield return new Wait(delay);
        Sound.PlayOnce(ThoughtSound);
        Thought.On = CenterWord.On = true;
        yield return new Wait(ReadingTime);

        // Back to full size once it is off, or the next thought would appear with no size.
        Thought.ScaleTo(0, RiseTime).Ease(Ease.BackIn).OnEnd(() => (Thought.On, Thought.Scale) = (false, Vector2.One));
        // Not waited for: it runs beside the scaling below, which lasts as long.
        Flight.Move(Anchored.Y, 10, RiseTime).Ease(Ease.BackOut);
        yield return Flight.ScaleTo(1.5f, RiseTime).Ease(Ease.QuadOut);
        Flight.ShowEffect("BoardParticle");
        Flight.ScaleTo(0.5f, FlightTime).Ease(Ease.QuadOut);
        yield return Flight.Move(OnStage.XY, CollectedWordBoard.StagePlace, FlightTime).Ease(Ease.QuadOut);

        Sound.PlayOnce(AppearSound);
        // The word goes off before Flight returns to its start, so the way back isn't seen.
        CenterWord.On = false;
        (Flight.Anchored, Flight.Scale) = (Vector2.Zero, Vector2.One);
        CollectedWordBoard.Sequence()
            .Append(CollectedWordBoard.ScaleTo(1.1f, 0.15f))
            .Append(CollectedWordBoard.ScaleTo(0.95f, 0.15f))
            .Append(CollectedWordBoard.ScaleTo(1, 0.1f));
    }
}
