using Orlenta.WordGame;

namespace Orlenta.Modes.MemoryCards;

/// <summary>
/// Decides which cards answer. In a child's first game, and after too many wrong pairs, a hand shows a card and then its partner.
/// </summary>
public sealed class CardHelp : GameHelp
{
    const int WrongPairsBeforeHint = 3;

    MemoryCard[] shownPair = [];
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

    public void OnOpened(bool isFirst)
    {
        End();
        if (isFirst && shownPair is [_, var partner]) PointAt(partner);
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
        shownPair = [];
        foreach (var card in CardBoard.Cards) card.CanBeTapped = !card.IsOpen;
    }

    void ShowPair(bool othersAnswer)
    {
        var closed = Closed;
        var partner = Array.FindLastIndex(closed, card => card.Word == closed[0].Word);
        foreach (var card in othersAnswer ? closed[..(partner + 1)] : closed) card.CanBeTapped = false;
        shownPair = [closed[0], closed[partner]];
        PointAt(closed[0]);
    }

    void PointAt(MemoryCard card)
    {
        card.CanBeTapped = true;
        RaiseHand().ShowTap(card.Fingertip);
    }
}
