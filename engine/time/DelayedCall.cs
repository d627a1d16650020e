namespace Orlenta.Engine;

/// <summary>An action that waits for its time. It survives its object being switched off, and ends with it.</summary>
public sealed class DelayedCall : IAwaited
{
    public bool IsDone { get; private set; }

    internal Component? Owner { get; init; }
    internal string? Name { get; init; }
    internal Clock Clock { get; init; }
    internal Action Action { get; init; } = null!;
    internal float? Interval { get; set; }
    internal double Due { get; set; }

    /// <summary>The frame in which it was made or ran last; it never runs twice in one.</summary>
    internal long Frame { get; set; }

    public void Cancel() => IsDone = true;
}
