using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>A hand that carries the next letter to its wagon, over and over, for a child who waits.</summary>
public sealed class TrainHelp : Component
{
    const float FirstDelay = 1.5f, QuietSeconds = 15;

    HelpHand? hand;
    bool hasHelped;

    public CVCCWordsMode_GamePlay Game { get; set; } = null!;

    static ChildDocument Child => xdocument_handling.StudentData;

    /// <summary>The letters of a word lie ready.</summary>
    public void Begin()
    {
        if (!Child[ChildSetting.Hint]) return;
        After(Child[ChildPreference.KnowsCVCCWords] ? QuietSeconds : FirstDelay, ShowHand);
        Child[ChildPreference.KnowsCVCCWords] = true;
    }

    /// <summary>A child who began without the hand is left in peace until the next word.</summary>
    public void OnLetGo()
    {
        if (hasHelped && Child[ChildSetting.Hint]) After(QuietSeconds, ShowHand);
    }

    public void StopHandHelp()
    {
        CancelCalls();
        hand.Alive()?.Leave();
    }

    void ShowHand()
    {
        var wagon = Array.Find(Game.Train.Wagons, wagon => !wagon.IsFull);
        if (wagon == null || Game.Ground.Find(wagon.Letter) is not { } letter) return;
        hasHelped = true;
        hand = Game.MakeHand();
        hand.ShowCarry(letter.Face.Object, wagon.Place);
    }
}
