using Orlenta.WordGame;

namespace Orlenta.Modes.Eggs;

/// <summary>A hand that taps the right piece: at once the first time a child is asked, later for one who waits.</summary>
public sealed class PieceHelp : GameHelp
{
    const float idleHandDelaySeconds = 15;

    /// <summary>The count begins.</summary>
    public void Begin(WordPiece piece)
    {
        End();
        if (!HintsAreOn) return;
        var delay = Child[ChildPreference.KnowsEggAndDino] ? idleHandDelaySeconds : 0;
        After(delay, () => RaiseHand("handhelp_idle").ShowTap(piece.Fingertip));
        Child[ChildPreference.KnowsEggAndDino] = true;
    }
}
