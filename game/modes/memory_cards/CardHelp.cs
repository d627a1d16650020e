using Orlenta.WordGame;

namespace Orlenta.Modes.MemoryCards;

/// <summary>
/// Decides which cards answer. In a child's first game, and after too many wrong pairs, a hand shows a card and then its partner.
/// </summary>
public sealed class CardHelp : GameHelp
{
    const int WrongPairsBeforeHint = 3;

    bool showsPair;
    int wrongPairs;

    public MemoryBoard CardBoard { get; set; } = null!;

    MemoryCard[] Closed => Array.FindAll(CardBoard.Cards, card => !card.IsOpen);

    /// <summary>A new board lies ready.</summary>
    public void Begin(bool isFirstGame)
    {
        wrongPairs = 0;
        AllowAll();
        // Behind the partner a new child may still go her own way.
        if (isFirstGame) ShowPair(othersAnswer: true);
    }

    public void OnOpened(MemoryCard card, bool isFirst)
    {
        End();
        // She may have opened another card than the one that was shown.
        if (isFirst && showsPair) PointAt(Closed.First(other => other.Word == card.Word));
    }

    public void OnMatched()
    {
        wrongPairs = 0;
        AllowAll();
    }

    /// <summary>The two cards have closed again.</summary>
    public void OnRefused()
    {
        AllowAll();
        if (++wrongPairs < WrongPairsBeforeHint) return;
        wrongPairs = 0;
        ShowPair(othersAnswer: false);
    }

    void AllowAll()
    {
        showsPair = false;
        foreach (var card in CardBoard.Cards) card.CanBeTapped = !card.IsOpen;
    }

    void ShowPair(bool othersAnswer)
    {
        var closed = Closed;
        var partner = Array.FindLastIndex(closed, card => card.Word == closed[0].Word);
        foreach (var card in othersAnswer ? closed[..(partner + 1)] : closed) card.CanBeTapped = false;
        showsPair = true;
        PointAt(closed[0]);
    }

    void PointAt(MemoryCard card)
    {
        card.CanBeTapped = true;
        RaiseHand().ShowTap(card.Fingertip);
    }
}
