/*
 * Gathers the letters that the wagons give up and spells the word in steam. Collect is called once
 * for each letter, in the order of the word; Highlight then runs along them, and Vanish destroys
 * them and leaves the cloud empty for the next word.
 */
namespace Orlenta.Modes.Train;

/// <summary>The steam above the train, in which the finished word gathers.</summary>
public sealed class WordCloud : Component
{
    const float LetterWidth = 120, GrowSeconds = 0.6f, AppearSeconds = 0.3f;
    const float RiseDelay = 0.3f, RiseSeconds = 0.7f, HighlightsApart = 0.1f, VanishSeconds = 0.25f;

    readonly List<DraggableLetterObject> letters = [];

    /// <summary>As wide as the letters that it carries.</summary>
    public SceneObject Steam { get; set; } = null!;

    public SceneObject[] Places { get; set; } = [];

    public void Collect(DraggableLetterObject letter, Action<DraggableLetterObject> arrived)
    {
        Steam.ScaleTo(1, AppearSeconds).Ease(Ease.BackOut);
        // The count before adding is the place, the count after it sets the width: the second
        // letter goes to Places[1] and widens the steam to 240.
        letter.RiseTo(Places[letters.Count], RiseDelay, RiseSeconds).OnEnd(() => arrived(letter));
        letters.Add(letter);
        Steam.Move(Sized.X, LetterWidth * letters.Count, GrowSeconds).Ease(Ease.QuadOut);
    }

    public IEnumerator Highlight()
    {
        foreach (var letter in letters)
        {
            letter.Highlight();
            yield return new Wait(HighlightsApart);
        }
    }

    public IEnumerator Vanish()
    {
        // The whole cloud shrinks with its letters; afterwards its own scale returns to one, and
        // only the steam stays at zero.
        yield return Object.ScaleTo(0, VanishSeconds).Ease(Ease.QuadOut);
        foreach (var letter in letters) letter.Object.Destroy();
        letters.Clear();
        (Object.Scale, Steam.Scale, Steam.Size) = (Vector2.One, Vector2.Zero, Steam.Size.WithX(0));
        yield return new Wait(VanishSeconds);
    }
}
