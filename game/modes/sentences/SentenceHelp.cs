using Orlenta.WordGame;

namespace Orlenta.Modes.Sentences;

/// <summary>A hand that carries a waiting log to its place, until the child takes one.</summary>
public sealed class SentenceHelp : GameHelp
{
    public void ComeIn(float seconds) => After(seconds, Show);

    void Show()
    {
        if (HintsAreOn && Object.Need<WordSequenceGameMode>().Sentence.NextLog is { } log)
            RaiseHand().ShowCarry(log.Piece["Img"], log.CorrectDropZone.Object);
    }
}
