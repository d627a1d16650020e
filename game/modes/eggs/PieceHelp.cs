using Orlenta.WordGame;

namespace Orlenta.Modes.Eggs;

/// <summary>A hand that taps the right piece: at once the first time a child is asked, later for one who waits.</summary>
public sealed class PieceHelp : Component
{
    const float idleHandDelaySeconds = 15;

    HelpHand? hand;

    static ChildDocument Child => xdocument_handling.StudentData;

    /// <summary>The count begins.</summary>
    public void Begin(WordPiece piece)
    {
        End();
        if (!Child[ChildSetting.Hint]) return;
        After(Child[ChildPreference.KnowsEggAndDino] ? idleHandDelaySeconds : 0, () =>
        {
            hand = Object.Need<WordMode>().MakeHand("handhelp_idle");
            hand.ShowTap(piece.Fingertip);
        });
        Child[ChildPreference.KnowsEggAndDino] = true;
    }

    public void End()
    {
        CancelCalls();
        hand.Alive()?.Leave();
    }
}
