namespace Orlenta.Engine;

/// <summary>Something a routine can yield to wait for its end: another routine, a move, a request.</summary>
public interface IAwaited
{
    bool IsDone { get; }
}

/// <summary>A length of time for a routine to yield. It holds no state, so one may serve many routines at once.</summary>
public sealed record Wait(float Seconds, Clock Clock = Clock.Game)
{
    /// <summary>After layout, before objects are destroyed.</summary>
    public static Wait FrameEnd { get; } = new(0);

    public static IAwaited Until(Func<bool> condition) => new Condition(condition);

    sealed class Condition(Func<bool> holds) : IAwaited
    {
        public bool IsDone => holds();
    }
}
