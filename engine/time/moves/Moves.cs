namespace Orlenta.Engine;

/// <summary>A world's moves. Of two that change the same thing, the one made later writes last.</summary>
public sealed class Moves(World world)
{
    readonly List<Tween> all = [];
    readonly List<SceneObject> jolted = [];

    public int Count => all.Count;

    public void Stop(string id) => StopAll(move => move.Name == id);

    internal void Stop(SceneObject thing) => StopAll(move => ReferenceEquals(move.Object, thing));

    internal bool IsMoving(SceneObject thing) => all.Exists(move => ReferenceEquals(move.Object, thing) && !IsOver(move));

    internal void Add(Tween move) => all.Add(move);

    internal void Replace(Glide newer)
    {
        if (newer.Property == null) return;
        StopAll(move => move is Glide { IsUnderWay: true } older && older.Object == newer.Object
            && older.Property == newer.Property && Top(older) != Top(newer));
    }

    internal void AddJolt(SceneObject thing, Offset by)
    {
        thing.Jolt += by;
        jolted.Add(thing);
    }

    internal void Step()
    {
        foreach (var thing in jolted) thing.Jolt = default;
        jolted.Clear();
        for (var i = 0; i < all.Count; i++)
        {
            var move = all[i];
            if (move.Parent != null || move.Frame == world.FrameCount) continue;
            try { move.Advance(world.Now(move.Clock) - move.Since); }
            catch (Exception fault) when (world.Forgives(fault)) { move.Stop(); }
        }
        all.RemoveAll(static move => IsOver(move));
    }

    static Tween Top(Tween move) => move.Parent == null ? move : Top(move.Parent);

    static bool IsOver(Tween move) => move.WasStopped || Top(move).IsDone;

    void StopAll(Predicate<Tween> which)
    {
        foreach (var move in all)
            if (which(move)) move.Stop();
    }
}
