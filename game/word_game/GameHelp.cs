namespace Orlenta.WordGame;

/// <summary>Helps a child who hesitates, by the game's hand or by a word. It stands on the same object as the game.</summary>
public abstract class GameHelp : Component
{
    protected static ChildDocument Child => xdocument_handling.StudentData;

    protected static bool HintsAreOn => Child[ChildSetting.Hint];

    WordMode Game => Object.Need<WordMode>();

    /// <summary>The child goes on by herself, or leaves: no help shows, and none is to come.</summary>
    public virtual void End()
    {
        StopRoutines();
        CancelCalls();
        Game.LowerHand();
    }

    /// <summary>The game's hand, for whatever it is to show.</summary>
    protected PointingHand RaiseHand(string name = "handhelp") => Game.RaiseHand(name);
}
