namespace Orlenta.Engine;

/// <summary>A named rectangle in the tree of a world. What it shows and does comes from its components.</summary>
public sealed partial class SceneObject : Living
{
    internal const string CopyMark = "(Clone)";

    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool on = true;

    // False while the object is being put together, and again once its destruction has begun.
    bool isLive;

    internal SceneObject(World world, string name) => (World, Name) = (world, name);

    public World World { get; }
    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>A root that survives a change of scene.</summary>
    public bool Keep { get; set; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own switch.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            on = value;
            Refresh(isWhole: false);
        }
    }

    /// <summary>It and all its parents are on.</summary>
    public bool IsOn => on && isLive && (Parent is null || Parent.IsOn);

    /// <summary>The place among its sisters; later ones are drawn in front.</summary>
    public int Index
    {
        get => Sisters.IndexOf(this);
        set
        {
            if (Sisters.Remove(this)) Sisters.Insert(Math.Clamp(value, 0, Sisters.Count), this);
            World.TreeChanged();
        }
    }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    internal int Depth => Parent is null ? 0 : Parent.Depth + 1;

    List<SceneObject> Sisters => Parent?.children ?? World.RootList;

    /// <summary>The child at a path that must exist.</summary>
    public SceneObject this[string path] => Find(path) ?? throw new NotFound(Lacks(path));

    /// <summary>Follows names downwards, switched off or not; ".." is the parent and "." the object itself.</summary>
    public SceneObject? Find(string path)
    {
        var found = this;
        foreach (var name in path.Split('/'))
            found = name switch { "." => found, ".." => found?.Parent, _ => found?.children.Find(child => child.Name == name) };
        return found;
    }

    /// <summary>Says of a path that leads nowhere what stands where it breaks off.</summary>
    internal string Lacks(string path)
    {
        var (last, steps) = (this, path.Split('/'));
        var index = 0;
        while (index < steps.Length - 1 && last.Find(steps[index]) is { } next) (last, index) = (next, index + 1);
        var names = last.Children.Select(child => child.Name).Where(name => name != "");
        return $"there is no \"{path}\" below \"{Path}\"{Spelling.Help(steps[index], names)}";
    }

    /// <summary>The object and everything below it, parents first.</summary>
    public IEnumerable<SceneObject> Tree(bool alsoOff = false)
    {
        // All of a world is walked so often that every enumerator would count.
        var open = new Stack<(SceneObject Thing, int Next)>();
        open.Push((this, 0));
        yield return this;
        while (open.TryPop(out var place))
        {
            var (thing, next) = place;
            while (next < thing.children.Count && !alsoOff && !thing.children[next].on) next++;
            if (next >= thing.children.Count) continue;
            open.Push((thing, next + 1));
            open.Push((thing.children[next], 0));
            yield return thing.children[next];
        }
    }

    /// <summary>True for the object itself too.</summary>
    public bool IsInside(SceneObject other) => ReferenceEquals(this, other) || Parent?.IsInside(other) == true;

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>A component that must exist.</summary>
    public T Need<T>() where T : class => Get<T>() ?? throw new NotFound($"No {typeof(T).Name} on \"{Path}\".");

    /// <summary>On the object or its nearest parent that has one.</summary>
    public T? Above<T>() where T : class => Get<T>() ?? Parent?.Above<T>();

    /// <summary>On the object and everything below it.</summary>
    public IEnumerable<T> Below<T>(bool alsoOff = false) where T : class =>
        Tree(alsoOff).SelectMany(thing => thing.components.OfType<T>());

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Object = this;
        components.Add(component);
        component.Refresh();
        return component;
    }

    /// <summary>Keeps place, size and turn in the window, or else the local values.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (IsDestroyed) return;
        if (parent?.IsInside(this) == true) throw new InvalidOperationException($"\"{Path}\" can't be put inside itself.");
        var (wasOn, toStage, size) = (IsOn, RestToStage, Size);
        Attach(parent);
        if (keepPlace) StandAt(toStage, size);
        if (wasOn != IsOn) Refresh();
    }

    public void BringToFront() => Index = int.MaxValue;

    /// <summary>Copies the tree as it stands. References inside it lead to the copies.</summary>
    public SceneObject Copy(SceneObject? parent, string? name = null)
    {
        var copy = TreeCopy.Of(this);
        copy.Name = name ?? Name + CopyMark;
        return copy.Enter(parent);
    }

    /// <summary>The object can still be found and read until the end of the frame in which its time is up.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0) World.After(after, Clock.Game, () => Destroy());
        else World.DestroyAtFrameEnd(this);
    }

    public void DestroyChildren()
    {
        foreach (var child in children) child.Destroy();
    }

    public override string ToString() => Path;

    internal SceneObject Enter(SceneObject? parent)
    {
        Attach(parent);
        Awaken();
        return this;
    }

    internal void Attach(SceneObject? parent)
    {
        Sisters.Remove(this);
        Parent = parent;
        Sisters.Add(this);
        World.TreeChanged();
    }

    internal void Awaken()
    {
        foreach (var thing in Tree(alsoOff: true)) thing.isLive = true;
        Refresh();
    }

    internal void DestroyNow()
    {
        if (IsDestroyed) return;
        isLive = false;
        try
        {
            Refresh();
            foreach (var component in Below<Component>(alsoOff: true).ToArray()) component.RunDestroyed();
        }
        finally
        {
            foreach (var thing in Tree(alsoOff: true))
            {
                (thing.IsDestroyed, thing.isLive) = (true, false);
                foreach (var component in thing.components) component.IsDestroyed = true;
            }
            Sisters.Remove(this);
        }
    }

    internal void ListRunning(List<Component> list)
    {
        if (!on) return;
        foreach (var component in components)
            if (component.IsOn) list.Add(component);
        foreach (var child in children) child.ListRunning(list);
    }

    // Every step may switch, add or move objects, so each one asks anew whether it is on. What is made new comes whole or not at
    // all; of what stands already and is only switched, one broken part must not keep back the others.
    void Refresh(bool isWhole = true)
    {
        World.TreeChanged();
        if (!IsOn) World.Routines.StopOn(this);
        for (var i = 0; i < components.Count; i++)
        {
            try { components[i].Refresh(); }
            catch (Exception fault) when (!isWhole && World.Forgives(fault)) { World.TellBrokenOff(this); }
        }
        foreach (var child in children.ToArray())
            if (child.on) child.Refresh(isWhole);
    }
}
