/*
 * Keeps a world's waiting calls until the clock of each reaches its due time. World steps it once
 * a frame, after the moves and before the components' frame step; Step then takes calls one by one
 * from LongestDue. Cancelling only marks a call, and marked ones leave the list at the end of
 * Step.
 */
namespace Orlenta.Engine;

/// <summary>A world's delayed calls. Those of one frame run in the order they fell due.</summary>
sealed class DelayedCalls(World world)
{
    readonly List<DelayedCall> all = [];

    public DelayedCall Add(Component? owner, string? name, float seconds, Clock clock, Action action)
    {
        var due = world.Now(clock) + seconds;
        all.Add(new DelayedCall
        {
            Owner = owner, Name = name, Clock = clock, Action = action, Due = due, Frame = world.FrameCount,
        });
        return all[^1];
    }

    public IEnumerable<DelayedCall> Of(Component owner, string? name) =>
        all.Where(call => ReferenceEquals(call.Owner, owner) && !call.IsDone && (name == null || call.Name == name));

    public void Step()
    {
        while (LongestDue() is { } call)
        {
            // Marked before the action runs, so that a short interval can't hold the loop in this
            // frame. The next time counts from the due time, not from now: due at 1.0 with
            // interval 0.5 and run at 1.02, it is due again at 1.5.
            call.Frame = world.FrameCount;
            if (call.Interval is { } interval) call.Due += interval;
            else call.Cancel();
            try { call.Action(); }
            catch (Exception fault) when (world.Forgives(fault)) { world.TellBrokenOff(call.Owner?.Object); }
        }
        all.RemoveAll(static call => call.IsDone);
    }

    /// <summary>
    /// Searches anew for each call, since an action may add or cancel others. Lateness, not due
    /// time, is compared because the two clocks differ; of equals, the one added first wins.
    /// </summary>
    DelayedCall? LongestDue()
    {
        DelayedCall? found = null;
        foreach (var call in all)
        {
            if (call.Owner is { IsDestroyed: true }) call.Cancel();
            if (call.IsDone || call.Frame == world.FrameCount || !world.HasReached(call.Due, call.Clock)) continue;
            if (found == null || Overdue(call) > Overdue(found)) found = call;
        }
        return found;
    }

    double Overdue(DelayedCall call) => world.Now(call.Clock) - call.Due;
}
