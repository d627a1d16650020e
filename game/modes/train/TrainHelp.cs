using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>A hand that carries the next letter to its wagon, over and over, for a child who waits.</summary>
public sealed class TrainHelp : GameHelp
{
    const float FirstDelay = 1.5f, QuietSeconds = 15;

    bool hasHelped;

    // Until the hand comes to a quiet child; none for one who began without it, and is left in peace until the next word.
    float? patience;

    /// <summary>The letters of a word lie ready.</summary>
    public void Begin()
    {
        patience = null;
        if (!HintsAreOn) return;
        patience = Child[ChildPreference.KnowsCVCCWords] ? QuietSeconds : FirstDelay;
        After(patience.Value, ShowHand);
        Child[ChildPreference.KnowsCVCCWords] = true;
    }

    /// <summary>A letter lies on the grass again, or on its wagon. One that was only tapped is no beginning.</summary>
    public void OnLetGo(bool wasCarried)
    {
        if (wasCarried) patience = hasHelped ? QuietSeconds : null;
        if (patience is { } seconds && HintsAreOn) After(seconds, ShowHand);
    }

    void ShowHand()
    {
        hasHelped = true;
        var game = Object.Need<CVCCWordsMode_GamePlay>();
        var wagon = Array.Find(game.Train.Wagons, wagon => !wagon.IsFull);
        // Whoever took a letter before all had appeared is busy with it.
        if (wagon == null || game.Ground.Carried != null || game.Ground.Find(wagon.Letter) is not { } letter) return;
        RaiseHand().ShowCarry(letter.Face.Object, wagon.Place);
    }
}
