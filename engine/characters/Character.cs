namespace Orlenta.Engine;

/// <summary>A rig that plays the animations of its role, one at a time. Its root's pivot lies on the object's place.</summary>
public sealed class Character : Graphic
{
    readonly Queue<Entry> waiting = [];
    readonly Queue<(Action<Entry>? Listeners, Action<Entry, string>? EventListeners, Entry Entry, string Event)> reports = [];
    bool isReporting;

    // Its own clock stands still while it is off, so that it goes on where it was.
    double offSince, timeOff;

    public event Action<Entry>? Started;

    /// <summary>At every loop end, and at the end of a single play.</summary>
    public event Action<Entry>? Completed;

    /// <summary><see cref="Play"/> replaced an entry that was not cleared, also a finished one.</summary>
    public event Action<Entry>? Interrupted;

    public event Action<Entry, string>? Event;

    /// <summary>Who it is in the table of names; that gives its picture and its animations.</summary>
    public string Role { get; set; } = "";

    /// <summary>The object's scale at which two units of its file are one canvas unit.</summary>
    public float LifeSize { get; set; } = 1;

    /// <summary>An animation that it loops from its waking until it is told otherwise.</summary>
    public string? Idle { get; set; }

    /// <summary>Off: it still moves and reports.</summary>
    public bool Drawn { get; set; } = true;

    /// <summary>A finished play stays current and holds its last pose.</summary>
    public Entry? Current
    {
        get;
        private set
        {
            field?.IsGone = true;
            field = value;
        }
    }

    public float Length => Current?.Length ?? 0;

    double Now => (IsOn ? World.GameTime : offSince) - timeOff;

    Figure Figure => field ??= new Figure(Cast.Of(World.Resources).RigOf(Role));

    protected internal override string? Missing => (Role, Idle) is ("", null or "") ? null
        : Cast.Of(World.Resources).Unknown(Role, Idle == "" ? null : Idle);

    public bool Knows(string name) => Cast.Of(World.Resources).Knows(Role, name);

    /// <summary>Replaces what plays and what waits. An unknown name is a fault and changes nothing.</summary>
    public Entry? Play(string name, bool loop = false)
    {
        if (Find(name, loop) is not { } entry) return null;
        DropWaiting();
        if (Current != null) reports.Enqueue((Interrupted, null, Current, ""));
        Begin(entry, Now);
        return entry;
    }

    /// <summary>Plays behind the last entry, for which a loop yields at its end; at once when nothing is running.</summary>
    public Entry? Queue(string name, bool loop = false)
    {
        if (Find(name, loop) is not { } entry) return null;
        if (waiting.Count == 0 && Current is null or { IsFinished: true }) Begin(entry, Now);
        else waiting.Enqueue(entry);
        return entry;
    }

    /// <summary>Drops what plays and what waits, silently. The pose stays.</summary>
    public void Clear()
    {
        DropWaiting();
        Current = null;
        Figure.Hold(Now);
    }

    /// <summary>Puts every drawing of a held pose back to its first variant, and its props away.</summary>
    public void ResetLook() => Figure.ResetLook(Now);

    /// <summary>Where the joint of a bone is now, its own or that of a thing it holds, in the object's own units.</summary>
    public Vector2 PlaceOf(string bone) => Vector2.Transform(Figure.PlaceOf(bone, Now), FileToObject());

    protected override void Wake()
    {
        if (!string.IsNullOrEmpty(Idle) && Current == null) Play(Idle, loop: true);
    }

    protected override void Enable() => timeOff += World.GameTime - offSince;

    protected override void Disable() => offSince = World.GameTime;

    protected override void Animate()
    {
        // Any listener may play, clear or switch off, so every round asks anew.
        while (IsOn && Current is { IsFinished: false } entry)
        {
            var events = entry.Act.Motion.Events;
            var hasEvent = entry.NextEvent < events.Length;
            if (!World.HasReached(entry.Begin + timeOff + (hasEvent ? events[entry.NextEvent].Time : entry.Length))) return;
            if (hasEvent) reports.Enqueue((null, Event, entry, events[entry.NextEvent++].Name));
            else Complete(entry);
            Report();
        }
    }

    protected override void Draw(DrawList list, Rect rect)
    {
        if (Drawn) Figure.Draw(list, FileToObject(), Color, Now);
    }

    Matrix3x2 FileToObject() =>
        Matrix3x2.CreateTranslation(-Figure.Rig.Origin) * Matrix3x2.CreateScale(new Vector2(1, -1) / (Rig.FileUnits * LifeSize));

    Entry? Find(string name, bool loop)
    {
        var cast = Cast.Of(World.Resources);
        try
        {
            if (cast.Find(Role, name) is { } act) return new Entry(name, loop, act);
        }
        // One whose drawing is damaged plays nothing.
        catch (Exception fault) when (World.Forgives(fault)) { return null; }
        World.Fault($"\"{Object.Path}\" needs {cast.Unknown(Role, name)}");
        return null;
    }

    void DropWaiting()
    {
        while (waiting.TryDequeue(out var entry)) entry.IsGone = true;
    }

    void Begin(Entry entry, double time)
    {
        (Current, entry.Begin) = (entry, time);
        Figure.Begin(entry.Act, entry.Loop, time);
        reports.Enqueue((Started, null, entry, ""));
        Report();
    }

    void Complete(Entry entry)
    {
        var end = entry.Begin + entry.Length;
        (entry.Begin, entry.NextEvent, entry.IsFinished) = (end, 0, !entry.Loop);
        reports.Enqueue((Completed, null, entry, ""));
        Report();
        if (Current == entry && waiting.TryDequeue(out var next)) Begin(next, end);
    }

    // What a listener causes is told when all have heard the present report.
    void Report()
    {
        if (isReporting) return;
        isReporting = true;
        try
        {
            while (reports.TryDequeue(out var report))
            {
                report.Listeners?.Invoke(report.Entry);
                report.EventListeners?.Invoke(report.Entry, report.Event);
            }
        }
        finally
        {
            isReporting = false;
        }
    }
}
