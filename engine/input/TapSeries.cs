namespace Orlenta.Engine;

/// <summary>
/// Quick taps in one place belong to what the first of them met. What has come there since doesn't take them: small children tap a
/// thing twice, or five times. Whoever pauses, or goes on for long, means what is there now.
/// </summary>
sealed class TapSeries(World world)
{
    const double Patience = 3;

    // A finger that strays no further than this still means the same place, in stage units.
    const float Reach = 60;

    readonly DrawOrder order = new();
    readonly List<Run> running = [];
    double now;

    /// <param name="There">All that was shown when it began, from back to front.</param>
    /// <param name="Awaits">If it met nothing: the canvases on which something may be about to come.</param>
    sealed record Run(SceneObject? First, Rect? Bounds, Shown[] There, SceneObject?[] Awaits)
    {
        readonly TapRules? rules = First?.Above<TapRules>();

        public float Pause => rules?.Pause ?? 0;

        public Vector2 Place;
        public double Last;

        /// <summary>What has come since, and the last tap before it was met.</summary>
        public readonly Dictionary<SceneObject, double> Newcomers = [];

        public bool Reaches(Vector2 place) => Vector2.Distance(Place, place) < Reach || Bounds?.Contains(place) == true;

        /// <summary>The thing itself, or one that may take its turn.</summary>
        public bool IsFor(SceneObject thing) =>
            ReferenceEquals(thing, First) || (rules is { Together: true } && rules == thing.Above<TapRules>());
    }

    // What was tapped during a long frame is heard after it, so no frame is a pause.
    public void Step() => now += Math.Min(world.RealDeltaTime, World.LongestGameStep);

    /// <summary>Whether a press on the stage is for that thing.</summary>
    public bool Means(SceneObject? thing, Vector2 place)
    {
        running.RemoveAll(run => now >= run.Last + TapRules.FullPause);
        if (running.FindLast(run => run.Reaches(place)) is { } known)
        {
            var before = known.Last;
            (known.Last, known.Place) = (now, place);
            if (thing is null || known.IsFor(thing)) return true;
            if (!Takes(thing, known, before)) return false;
            running.Remove(known);
        }
        running.Add(Begin(thing, place));
        return true;
    }

    /// <summary>It was a drag, or the focus was moved.</summary>
    public void Forget(Vector2 place) => running.RemoveAll(run => run.Reaches(place));

    public void ForgetAll() => running.Clear();

    Run Begin(SceneObject? thing, Vector2 place)
    {
        var there = order.Of(world).ToArray();
        var awaits = thing is null ? OpenAt(place, there) : [];
        return new Run(thing, BoundsOf(thing), there, awaits) { Place = place, Last = now };
    }

    bool Takes(SceneObject thing, Run run, double before)
    {
        var rules = thing.Above<TapRules>();
        run.Newcomers.TryAdd(thing, before);
        return ReferenceEquals(thing, Interface.TopAt(run.There, world.ToWindow(run.Place)).Pressable())
            || run.Awaits.Contains(thing.Handling<Canvas>())
            || run.Last >= Math.Max(run.Newcomers[thing] + run.Pause, before + (rules?.NearestPause ?? TapRules.FullPause))
            || (rules is not { NeedsPause: true } && run.Last >= run.Newcomers[thing] + Patience);
    }

    // Neither what opens meanwhile nor what was covered.
    SceneObject?[] OpenAt(Vector2 place, Shown[] there) =>
        Interface.TopAt(there, world.ToWindow(place)) is { } cover ? [cover.Handling<Canvas>()]
            : [.. there.Select(shown => shown.Graphic.Object.Handling<Canvas>()).Distinct()];

    // What reaches over half the window is ground on which others stand, and no place of its own.
    Rect? BoundsOf(SceneObject? thing) =>
        thing?.StageBounds is { } bounds && bounds.Width < world.StageSize.X / 2 && bounds.Height < world.StageSize.Y / 2
            ? bounds
            : null;
}
