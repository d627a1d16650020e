namespace Orlenta.Engine;

// The tree of objects: making, finding and destroying them, and exchanging one scene for another.
public sealed partial class World
{
    readonly List<SceneObject> doomed = [];

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    public SceneObject Make(string name, SceneObject? parent = null) => new SceneObject(this, name).Enter(parent);

    /// <summary>Makes the object of a screen file, named "Name(Clone)" unless a name is given.</summary>
    public SceneObject Template(string path, SceneObject? parent = null, string? name = null)
    {
        Coming.Opened(path);
        var made = SceneFile.Build(this, path, parent) is [var only] ? only
            : throw new FormatException($"\"{path}\" is a scene; only OpenScene can make it");
        made.Name = name ?? made.Name + SceneObject.CopyMark;
        try { return made.Enter(parent); }
        catch
        {
            // Half awake, it would stand there for good.
            made.Destroy();
            throw;
        }
    }

    public bool HasTemplate(string path) => Resources.Find(path, ".xml") != null;

    /// <summary>Reads a scene in the background; it replaces the present one when told.</summary>
    public SceneLoad LoadScene(string path) => new(this, path);

    /// <summary>
    /// Replaces the scene at once. Objects marked <see cref="SceneObject.Keep"/> stay, in front of the new ones. Where faults are
    /// forgiven, the setup's last scene opens for one that can't stand. If there is none, or it can't either, the game ends.
    /// </summary>
    public void OpenScene(string path)
    {
        try { Exchange(path); }
        catch (Exception fault) when (Forgives(fault))
        {
            if (Setup.LastScene is { } last && last != path) OpenScene(last);
            else Quit();
        }
    }

    void Exchange(string path)
    {
        Coming.Opened(path);
        Interface.Taps.ForgetAll();
        foreach (var root in RootList.Where(root => !root.Keep).ToArray()) root.DestroyNow();
        SceneObject[] kept = [.. RootList];
        var roots = SceneFile.Build(this, path, null);
        // All stand in the tree before the first one wakes, so that it can find the later ones.
        foreach (var root in roots) root.Attach(null);
        foreach (var root in kept) root.BringToFront();
        foreach (var root in roots) root.Awaken();
    }

    /// <summary>The first object of that name in tree order; "A/B" is a B directly below an A.</summary>
    public SceneObject? Find(string path, bool alsoOff = false)
    {
        var steps = path.Split('/', 2);
        return Objects(alsoOff).Where(thing => thing.Name == steps[0])
            .Select(thing => steps.Length == 1 ? thing : thing.Find(steps[1]))
            .FirstOrDefault(found => found != null && (alsoOff || found.IsOn));
    }

    public T? First<T>(bool alsoOff = false) where T : class => All<T>(alsoOff).FirstOrDefault();

    public IEnumerable<T> All<T>(bool alsoOff = false) where T : class =>
        Objects(alsoOff).SelectMany(thing => thing.Components.OfType<T>());

    public IEnumerable<SceneObject> Objects(bool alsoOff = false) =>
        RootList.Where(root => alsoOff || root.On).SelectMany(root => root.Tree(alsoOff));

    /// <summary>An object has come, gone, moved among others or been switched.</summary>
    internal void TreeChanged() => LayoutIsDue = RunningIsOld = true;

    internal void DestroyAtFrameEnd(SceneObject thing) => doomed.Add(thing);

    void DestroyDoomed()
    {
        // Destroying one may doom another, so the list can grow on the way.
        for (var i = 0; i < doomed.Count; i++)
        {
            try { doomed[i].DestroyNow(); }
            catch (Exception fault) when (Forgives(fault)) { }
        }
        doomed.Clear();
    }
}
