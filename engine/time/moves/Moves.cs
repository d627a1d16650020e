/*
 * Holds a world's tweens and advances the topmost ones once a frame, before the delayed calls. A
 * glide calls Replace as it begins, to stop rivals already under way. Jolts add their offsets
 * through AddJolt, and the next Step clears them. Tweens that are over stay listed until the end
 * of Step, so queries must test for that.
 */
namespace Orlenta.Engine;

/// <summary>A world's moves. Of two that change the same thing, the one made later writes last.</summary>
public sealed class Moves(World world)
{
    readonly List<Tween> all = [];
    readonly List<SceneObject> jolted = [];

    public int Count => all.Count;

    internal void Stop(SceneObject thing) => StopAll(move => ReferenceEquals(move.Object, thing));

    internal bool IsMoving(SceneObject thing) => all.Exists(move => ReferenceEquals(move.Object, thing) && !IsOver(move));

    internal void Add(Tween move) => all.Add(move);

    internal void Replace(Glide newer) => StopAll(move => move is Glide { IsUnderWay: true } older && AreRivals(older, newer));

    /// <summary>A newer glide would replace it at once, and only waits for its turn in the frame.</summary>
    internal bool IsOvertaken(Glide older)
    {
        foreach (var move in all)
            if (move is Glide { IsUnderWay: false, IsDone: false, BeginsAtOnce: true } newer && AreRivals(older, newer))
                return true;
        return false;
    }

    internal void AddJolt(SceneObject thing, Offset by)
    {
        thing.Jolt += by;
        jolted.Add(thing);
    }

    internal void Step()
    {
        // Cleared before anything advances, so that offsets are summed afresh each frame: two
        // jolts of 3 and 2 give 5, not 5 more than last time.
        foreach (var thing in jolted) thing.Jolt = default;
        jolted.Clear();
        // Goes by index and reads the count anew, since a move may add others while it advances; a
        // foreach would throw then.
        for (var i = 0; i < all.Count; i++)
        {
            var move = all[i];
            if (move.Parent != null || move.Frame == world.FrameCount) continue;
            try { move.Advance(world.Now(move.Clock) - move.Since); }
            catch (Exception fault) when (world.Forgives(fault))
            {
                move.Stop();
                world.TellBrokenOff(move.Object);
            }
        }
        all.RemoveAll(static move => IsOver(move));
    }

    /// <summary>
    /// Glides without a property have no rivals. Those under the same topmost move don't either, so
    /// parts of one larger move leave each other alone, and a glide never replaces itself.
    /// </summary>
    static bool AreRivals(Glide one, Glide other) =>
        one.Property != null && one.Property == other.Property && one.Object == other.Object && Top(one) != Top(other);

    static Tween Top(Tween move) => move.Parent == null ? move : Top(move.Parent);

    /// <summary>
    /// A part that has ended by itself is kept until its topmost move is done; only stopping it
    /// takes it out sooner.
    /// </summary>
    static bool IsOver(Tween move) => move.WasStopped || Top(move).IsDone;

    void StopAll(Predicate<Tween> which)
    {
        foreach (var move in all)
            if (which(move)) move.Stop();
    }
}
