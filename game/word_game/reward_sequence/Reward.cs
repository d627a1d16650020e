namespace Orlenta.WordGame;

/// <summary>
/// What a child gets at Next in place of the next word. It ends by calling <see cref="RewardSequence.NextFun"/>, and the Next
/// after that clears it.
/// </summary>
public abstract class Reward : Component
{
    /// <summary>The word of the cycle that earns it.</summary>
    public int AfterWord { get; set; }

    /// <summary>Another word, for this cycle only.</summary>
    public int? MovedTo { get; set; }

    protected static Gameplay_lionSound Cues => Gameplay_lionSound.Instance;
    protected static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;
    protected static RewardSequence Sequence => RewardSequence.Instance;
    protected static WordMode Game => Gameplay.Instance.Game;

    public virtual bool IsDue(int wordsInCycle) => wordsInCycle == (MovedTo ?? AfterWord);

    public abstract void Give();

    /// <summary>The child goes on: it takes its leave.</summary>
    public abstract void Clear();

    /// <summary>The visit ends while it is on show: it goes no further.</summary>
    public virtual void Stop() => StopRoutines();

    /// <summary>It has failed: what it has brought is gone at once, and the child keeps what she has earned.</summary>
    public virtual void Remove()
    {
        Stop();
        On = false;
        On = true;
    }
}
