namespace Orlenta.Tools;

// The steps of the memory cards.
public sealed partial class GameDriver
{
    public MemoryCardGameMode MemoryCards => (MemoryCardGameMode)Gameplay.Instance.Game;

    public double WaitForCards() => WaitUntil(() => MemoryCards.IsPlayable);

    public void Turn(MemoryCard card)
    {
        WaitForCards();
        WaitForGate();
        Press(card.Object);
    }

    /// <summary>Finds the three pairs of a board, and returns its words.</summary>
    public string[] FindPairs()
    {
        WaitForCards();
        var pairs = MemoryCards.CardBoard.Cards.GroupBy(card => card.Word).ToArray();
        foreach (var card in pairs.SelectMany(pair => pair)) Turn(card);
        return [.. pairs.Select(pair => pair.Key)];
    }
}
