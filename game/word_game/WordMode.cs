namespace Orlenta.WordGame;

/// <summary>What of the word-game screen is to be seen around a game.</summary>
public enum Surroundings { Pond, Zibbo, Nothing }

/// <summary>
/// A game on the word-game screen, as the hub and the rewards drive it. It sits on the root of its screen file, which is
/// made for one visit and destroyed after it.
/// </summary>
public abstract class WordMode : Component
{
    PointingHand? hand;

    /// <summary>A helping hand shows something.</summary>
    public bool HasHand => hand != null;

    /// <summary>What the game floats on, if anything.</summary>
    public Raft? Raft { get; set; }

    /// <summary>A game that brings scenery of its own does without the pond.</summary>
    public Surroundings Surroundings { get; set; }

    /// <summary>The "mode" of its report entries; without one it writes none.</summary>
    public string? ReportName { get; set; }

    /// <summary>The certificates that its words earn, one after the other.</summary>
    public int[] Certificates { get; set; } = [];

    public virtual LetterBoard? Board => null;

    /// <summary>The word as it is shown.</summary>
    public virtual string Word => Board?.Word ?? "";

    /// <summary>Whether its words have pictures that the parade may show.</summary>
    public bool CollectsPictures => Board?.Picture != null;

    public virtual bool HasReplay => false;

    /// <summary>After a replay, Reload begins to pulse this long after Next; then both answer.</summary>
    public virtual float ReplayButtonsApart => NextButtons.UsualSecondsApart;

    /// <summary>A word counts toward a certificate at once, not only when its celebration is over.</summary>
    public virtual bool CertifiesAtOnce => false;

    protected static ChildDocument Child => xdocument_handling.StudentData;
    protected static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    /// <summary>Brings the first word of the visit.</summary>
    public virtual void Begin() => NextWord();

    public abstract void NextWord();

    /// <summary>The child is done with what she has finished: a reward follows, or the ride to the next word.</summary>
    public virtual void OnNext()
    {
        Gameplay.Instance.CloseButton.On = false;
        RewardSequence.Instance.nextupdate();
    }

    /// <summary>Stores the game's own score or position, once for each finished word.</summary>
    public virtual void StoreProgress() { }

    /// <summary>The child goes on from a finished word: what celebrated it goes. Reward or ride follow at once.</summary>
    public virtual void ClearAway() { }

    /// <summary>A reward takes the stage.</summary>
    public virtual void StepAside() => Raft?.SailOff();

    /// <summary>The water begins to pan: the finished word floats off with it, and the next may follow.</summary>
    public virtual void Drift(float seconds, Ease ease, bool bringsNext = true) => Raft?.Drift(seconds, ease, bringsNext);

    /// <summary>Shows the finished word again, while Next and Reload are away.</summary>
    public virtual IEnumerator Replay()
    {
        yield break;
    }

    public virtual void SayWord() => Board?.Pronounce();

    /// <summary>The curtain begins to close; the game stays in view a moment longer.</summary>
    public virtual void Close()
    {
        StopRoutines();
        CancelCalls();
        Object.Get<GameHelp>()?.End();
        LowerHand();
    }

    /// <summary>The helping hand: before what the child carries, and behind what darkens the game. There is only ever one.</summary>
    public PointingHand RaiseHand(string name = "handhelp")
    {
        LowerHand();
        hand = PointingHand.Make(Object, name);
        var canvas = hand.Object.Need<Canvas>();
        (canvas.Layer, canvas.Order) = (Layer.Back, 7);
        return hand;
    }

    public void LowerHand()
    {
        hand.Alive()?.Leave();
        hand = null;
    }

    protected static string InLetterStyle(string word) =>
        Child[ChildSetting.HasCapitalLetters] ? word.ToUpperInvariant() : word.ToLowerInvariant();

    /// <summary>Whether the input gate lets a tap through; it then shuts for that many seconds.</summary>
    protected static bool TakesTap(float pause) => GameController.Instance.Press(null, null, pause, delay: 0, ClickSound.None);
}
