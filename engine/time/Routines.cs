/*
 * Takes a world's routines from wait to wait. Start runs one to its first wait at once; Step goes
 * on with those whose wait is over, and is called twice a frame, the second time only for those
 * waiting for Wait.FrameEnd. Stopped routines stay listed until the end of Step, so indexes hold
 * while routines start or stop others.
 */
namespace Orlenta.Engine;

/// <summary>A world's routines, in the order they were started.</summary>
sealed class Routines(World world)
{
    readonly List<Routine> all = [];

    public Routine Start(Component owner, IEnumerator method)
    {
        var routine = new Routine(owner, method);
        // On an object that is off, none of the method runs: GoOn finds the routine done and
        // returns it that way.
        if (!owner.Object.IsOn) routine.Stop();
        all.Add(routine);
        GoOn(routine);
        return routine;
    }

    public IEnumerable<Routine> Of(Component owner) => all.Where(routine => routine.Owner == owner && !routine.IsDone);

    public void StopOn(SceneObject thing)
    {
        foreach (var routine in all)
            if (ReferenceEquals(routine.Owner.Object, thing)) routine.Stop();
    }

    public void Step(bool atFrameEnd)
    {
        // The count is taken beforehand, as routines started meanwhile have already had their
        // first run in Start.
        for (int i = 0, count = all.Count; i < count; i++)
            if (IsDue(all[i], atFrameEnd)) GoOn(all[i]);
        all.RemoveAll(static routine => routine.IsDone);
    }

    bool IsDue(Routine routine, bool atFrameEnd)
    {
        // Guarded like a run, because a condition given to Wait.Until is called in here.
        try { return routine.IsDue(world, atFrameEnd); }
        catch (Exception fault) when (world.Forgives(fault)) { BreakOff(routine); }
        return false;
    }

    void GoOn(Routine routine)
    {
        try { routine.GoOn(world); }
        catch (Exception fault) when (world.Forgives(fault)) { BreakOff(routine); }
    }

    void BreakOff(Routine routine)
    {
        routine.Stop();
        world.TellBrokenOff(routine.Owner.Object);
    }
}
