/*
 * Plays a timeline of other moves as a single one. Append, Join and Insert give a step its start
 * time and stretch the sequence to hold it. While it plays, Show turns the share of the round into
 * seconds and advances the steps, each by the time since its own start. Adding a step sets its
 * Parent, so that it no longer counts as beginning at once.
 */
namespace Orlenta.Engine;

/// <summary>Moves after and beside one another, as one move. Its own steps never replace each other.</summary>
public sealed class Sequence : Tween
{
    readonly List<(float At, Tween Step)> steps = [];
    float lastStart;
    int shownRound;

    internal Sequence(SceneObject thing) : base(thing, 0) { }

    public Sequence Append(Tween step) => Insert(lastStart = Seconds, step);

    /// <summary>Begins together with the step appended last.</summary>
    public Sequence Join(Tween step) => Insert(lastStart, step);

    public Sequence Insert(float at, Tween step)
    {
        step.Parent = this;
        // Steps with equal starts keep the order in which they were added.
        steps.Insert(steps.FindLastIndex(other => other.At <= at) + 1, (at, step));
        // The length is read only here, so a step needs its delay and rounds before it is added.
        Seconds = Math.Max(Seconds, at + step.WholeLength);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        Seconds += seconds;
        return this;
    }

    public Sequence Call(Action action) => Append(new Sequence(Object).OnEnd(action));

    internal override void Rewind()
    {
        base.Rewind();
        RewindSteps(0);
    }

    private protected override void Begin()
    {
        if (Repeating != Repeat.FromStart) Object.World.Fault("a sequence can only repeat from its start");
    }

    private protected override void Show(float share, int round)
    {
        if (round != shownRound)
        {
            // Plays out what the last frame of the old round left undone, end callbacks included.
            ShowSteps(Seconds);
            RewindSteps(round);
        }
        ShowSteps(share * Seconds);
    }

    void ShowSteps(float time)
    {
        // A step's callback may stop the sequence halfway through the loop.
        foreach (var (at, step) in steps)
            if (!IsDone) step.Advance(time - at);
    }

    void RewindSteps(int round)
    {
        shownRound = round;
        foreach (var (_, step) in steps) step.Rewind();
    }
}
