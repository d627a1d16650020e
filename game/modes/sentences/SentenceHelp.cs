using Orlenta.WordGame;

namespace Orlenta.Modes.Sentences;

/// <summary>A hand that carries a waiting log to its place, until the child takes one.</summary>
public sealed class SentenceHelp : Component
{
    static readonly Vector2 holdsLogAt = new(32, -34);

    HelpHand? hand;

    public void ComeIn(float seconds) => After(seconds, Show);

    public void End()
    {
        CancelCalls();
        hand.Alive()?.Leave();
    }

    void Show()
    {
        var game = Object.Need<WordSequenceGameMode>();
        if (!xdocument_handling.StudentData[ChildSetting.Hint] || game.Sentence.NextLog is not { } log) return;
        hand.Alive()?.Leave();
        hand = game.MakeHand();
        hand.ShowCarry(log.Piece["Img"], log.CorrectDropZone.Object, holdsLogAt);
    }
}
