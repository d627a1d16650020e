namespace Orlenta.Tools;

// The steps of the rhyming game.
public sealed partial class GameDriver
{
    public RhymingGame Rhymes => (RhymingGame)Gameplay.Instance.Game;

    /// <summary>Until all bubbles of a new question are in.</summary>
    public double WaitForBubbles() => WaitUntil(() => Rhymes.Panel.Bubbles.All(bubble => bubble.CanBeTapped));

    public void Tap(WordBubble bubble)
    {
        WaitForGate();
        Press(bubble.Object);
    }

    /// <summary>Taps every rhyming bubble, and returns the question word.</summary>
    public string FindRhymes()
    {
        WaitForBubbles();
        while (Rhymes.NextRhyme is { } bubble)
        {
            Tap(bubble);
            if (!bubble.IsFound) throw new InvalidOperationException($"\"{bubble.Word}\" was not taken.");
        }
        return Rhymes.Word;
    }
}
