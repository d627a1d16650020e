namespace Orlenta.Engine;

/// <summary>
/// What a world will show in a moment. It is read and painted in the background, so that it can open without a halt. While
/// no window shows the world there is nothing to be done.
/// </summary>
public sealed class Coming(World world)
{
    // A file may wait long for its turn. Once it has opened, its own frames keep its pictures.
    const double SecondsForFile = 15, SecondsForObject = 3, SecondsAfterOpening = 0.5;

    // Then it is shown all the same, and a frame waits for what is missing.
    const double Patience = 0.5;

    readonly List<Arrival> all = [];
    bool isDrawn;
    double? unpaintedSince;

    /// <summary>
    /// Whether all that is coming, or stands hidden behind something else, can be shown without a halt. After half a second it
    /// counts as painted anyway, and without a window it always does.
    /// </summary>
    public bool IsPainted => unpaintedSince is not { } since || world.HasReached(since + Patience, Clock.Real);

    /// <summary>For a routine that brings something into view: it goes on when that is painted, and without a window at once.</summary>
    public IEnumerator UntilPainted()
    {
        if (!isDrawn) yield break;
        do yield return null;
        while (!IsPainted);
    }

    /// <summary>The screen or scene of a file.</summary>
    public void Add(string path)
    {
        if (IsKnown(path)) return;
        var setup = new WorldSetup { Resources = world.Resources, ScreenSize = world.ScreenSize };
        var (viewport, main) = (world.Viewport, world.First<Canvas>());
        var (reference, match) = main == null ? (setup.ScreenSize, 1) : (main.Reference, main.Match);
        Add(path, SecondsForFile, Task.Run(() =>
        {
            SceneFile.ReadAhead(setup.Resources, path);
            // Nothing in this world ever wakes. It only tells which pictures will be needed, and how large.
            var sketch = new World(setup) { Viewport = viewport };
            var canvas = sketch.Make("").Add<Canvas>();
            (canvas.Reference, canvas.Match) = (reference, match);
            var roots = SceneFile.Sketch(sketch, path);
            foreach (var root in roots) root.Attach(roots.Count > 1 ? null : canvas.Object);
            sketch.FitCanvases();
            var quads = new DrawList().Of(sketch).ToArray();
            Task.Run(() =>
            {
                foreach (var component in sketch.All<Component>(alsoOff: true)) CodeAhead.Translate(component.GetType());
                // The first look at each setting takes the longest.
                foreach (var component in sketch.All<Component>(alsoOff: true)) SceneFile.Unset(component);
            });
            return quads;
        }));
    }

    /// <summary>An object that stands in the world, but is still off.</summary>
    public void Add(SceneObject thing)
    {
        if (IsKnown(thing.Path)) return;
        Add(thing.Path, SecondsForObject, Task.FromResult(new DrawList().InPlace(thing).ToArray()));
    }

    /// <summary>A window has shown a frame.</summary>
    internal void Drawn(bool isAllPainted)
    {
        isDrawn = true;
        unpaintedSince = isAllPainted && all.TrueForAll(static arrival => arrival.Quads.IsCompleted) ? null
            : unpaintedSince ?? world.RealTime;
    }

    internal void Opened(string path)
    {
        foreach (var arrival in all)
            if (arrival.Path == path) arrival.End = world.RealTime + SecondsAfterOpening;
    }

    /// <summary>Adds what is known by now.</summary>
    internal void AddTo(List<Quad> list)
    {
        foreach (var arrival in all)
            if (arrival.Quads.IsCompletedSuccessfully && !world.HasReached(arrival.End, Clock.Real)) list.AddRange(arrival.Quads.Result);
    }

    bool IsKnown(string path)
    {
        all.RemoveAll(arrival => world.HasReached(arrival.End, Clock.Real));
        return !world.Setup.WorksInBackground || all.Exists(arrival => arrival.Path == path);
    }

    void Add(string path, double seconds, Task<Quad[]> quads) =>
        all.Add(new Arrival(path, quads) { End = world.RealTime + seconds });

    sealed class Arrival(string path, Task<Quad[]> quads)
    {
        public string Path => path;
        public Task<Quad[]> Quads => quads;
        public double End { get; set; }
    }
}
