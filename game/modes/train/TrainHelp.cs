using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>A hand that carries the next letter to its wagon, over and over, for a child who waits.</summary>
public sealed class TrainHelp : GameHelp
{
    const float FirstDelay = 1.5f, QuietSeconds = 15;

    static readonly Vector2 holdsLetterAt = new(24, -26);

    bool hasHelped;

    /// <summary>The letters of a word lie ready.</summary>
    public void Begin()
    {
        if (!HintsAreOn) return;
        After(Child[ChildPreference.KnowsCVCCWords] ? QuietSeconds : FirstDelay, ShowHand);
        Child[ChildPreference.KnowsCVCCWords] = true;
    }

    /// <summary>A child who began without the hand is left in peace until the next word.</summary>
    public void OnLetGo()
    {
        if (hasHelped && HintsAreOn) After(QuietSeconds, ShowHand);
    }

    void ShowHand()
    {
        var game = Object.Need<CVCCWordsMode_GamePlay>();
        var wagon = Array.Find(game.Train.Wagons, wagon => !wagon.IsFull);
        if (wagon == null || game.Ground.Find(wagon.Letter) is not { } letter) return;
        hasHelped = true;
        RaiseHand().ShowCarry(letter.Face.Object, wagon.Place, holdsLetterAt);
    }
}
