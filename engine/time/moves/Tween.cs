namespace Orlenta.Engine;

/// <summary>What a move does after each round.</summary>
public enum Repeat { FromStart, BackAndForth, AddingUp }

/// <summary>
/// A change over time, written as a sentence: <c>tile.Move(Anchored.Y, 0, 0.8f).Delay(0.2f).OnEnd(Land)</c>. It goes on
/// while its object is off and ends with it, without callbacks.
/// </summary>
public abstract class Tween : IAwaited
{
    public const int Endless = -1;

    Action? started, ended;
    float delay;
    int rounds = 1;
    bool hasBegun;

    private protected Tween(SceneObject thing, float seconds)
    {
        (Object, Seconds, Frame) = (thing, seconds, thing.World.FrameCount);
        Since = thing.World.GameTime;
        thing.World.Moves.Add(this);
    }

    public bool IsDone { get; private set; }

    internal SceneObject Object { get; }
    internal long Frame { get; }
    internal double Since { get; private set; }
    internal Clock Clock { get; private set; }
    internal bool WasStopped { get; private set; }
    internal Sequence? Parent { get; set; }
    internal bool BeginsAtOnce => delay <= 0 && Parent == null;
    internal float WholeLength => delay + Seconds * rounds;

    private protected float Seconds { get; set; }
    private protected Ease Curve { get; private set; } = Engine.Ease.ExpoOut;
    private protected Repeat Repeating { get; private set; }

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        Curve = ease;
        return this;
    }

    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    public Tween OnEnd(Action action)
    {
        ended += action;
        return this;
    }

    public Tween RealTime()
    {
        (Clock, Since) = (Clock.Real, Object.World.RealTime);
        return this;
    }

    /// <summary>How often it plays in all; there and back are two rounds.</summary>
    public Tween Rounds(int count, Repeat how = Repeat.FromStart)
    {
        (rounds, Repeating) = (count, how);
        return this;
    }

    /// <summary>It stays where it is, and its end callback never runs.</summary>
    public void Stop()
    {
        if (!IsDone) WasStopped = IsDone = true;
    }

    /// <summary>Shows the state at a time since it was made.</summary>
    internal void Advance(double elapsed)
    {
        if (Object.IsDestroyed) Stop();
        var time = elapsed - delay;
        if (IsDone || time + World.Slack < 0) return;
        if (!hasBegun)
        {
            hasBegun = true;
            started?.Invoke();
            if (IsDone) return;
            Begin();
        }
        var isOver = Seconds <= 0 || (rounds != Endless && time + World.Slack >= (double)Seconds * rounds);
        var round = isOver ? Math.Max(rounds - 1, 0) : (int)(time / Seconds);
        Show(isOver ? 1 : (float)Math.Max(time / Seconds - round, 0), round);
        if (isOver && this is Glide glide && Object.World.Moves.IsOvertaken(glide)) Stop();
        if (!isOver || IsDone) return;
        IsDone = true;
        ended?.Invoke();
    }

    /// <summary>Lets a step of a repeated sequence play again, from the value it read the first time.</summary>
    internal virtual void Rewind() => IsDone = WasStopped;

    private protected virtual void Begin() { }

    private protected abstract void Show(float share, int round);
}
