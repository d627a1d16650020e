using State = Orlenta.Engine.AnimatorFile.State;

namespace Orlenta.Engine;

/// <summary>
/// Plays keyed states on its object and those below. Place, turn and scale are shown on top of their own, so moves can
/// carry them meanwhile. It begins anew when its object is switched on; switched off alone, it freezes.
/// </summary>
public sealed class Animator : Component
{
    readonly HashSet<string> triggers = [];
    State? state;
    SceneObject[] keyed = [];
    double began;
    double? frozenAt;
    int nextEvent;
    int entries;
    bool hasEnded;

    public AnimatorFile File { get; set; } = null!;

    /// <summary>How far into its first state it begins, so that sisters don't sway as one.</summary>
    public float Ahead { get; set; }

    public string? StateName => state?.Name;

    public bool Knows(string state) => Array.Exists(File.States, known => known.Name == state);

    /// <summary>Leaves a state alone that already plays.</summary>
    public void Play(string name)
    {
        if (name != state?.Name) Play(name, 0);
    }

    public void Play(string name, float from)
    {
        if (IsOn) Enter(File.Named(name), from);
    }

    /// <summary>It waits until a state uses it; sent to an object that is off, it is lost.</summary>
    public void Trigger(string name)
    {
        if (!Array.Exists(File.Ways, way => way.Trigger == name))
            World.Fault($"\"{Object.Path}\" has no trigger \"{name}\""
                + Spelling.Help(name, File.Ways.Select(way => way.Trigger).OfType<string>()));
        if (Object.IsOn) triggers.Add(name);
    }

    /// <summary>Back to the first pose.</summary>
    public void Rebind()
    {
        triggers.Clear();
        Enter(File.States[0], Ahead);
    }

    protected override void Wake()
    {
        foreach (var state in File.States)
        {
            foreach (var keys in state.Keys)
                if (Object.Find(keys.Path) == null)
                    World.Fault(new FileFault(keys.Where, Object.Lacks(keys.Path)));
            foreach (var cue in state.Events)
                if (HandlerOf(cue) == null)
                    World.Fault(new FileFault(cue.Where,
                        $"nothing at or above \"{Object.Path}\" has {Handler.Lacks(cue.Method, cue.Argument, Object)}"));
        }
    }

    protected override void Enable()
    {
        if (frozenAt is { } since) began += World.GameTime - since;
        else Rebind();
        frozenAt = null;
    }

    protected override void Disable() => frozenAt = Object.IsOn ? World.GameTime : null;

    protected override void Animate()
    {
        if (TakeWay(atEnd: false) || hasEnded) return;
        var (playing, entry) = (state!, entries);
        Show();
        while (nextEvent < playing.Events.Length && World.HasReached(began + playing.Events[nextEvent].At))
        {
            HandlerOf(playing.Events[nextEvent++])?.Call();
            if (entry != entries || !IsOn) return;
        }
        if (!World.HasReached(began + playing.Seconds) || TakeWay(atEnd: true)) return;
        hasEnded = !playing.Loops;
        if (hasEnded) return;
        (began, nextEvent) = (began + playing.Seconds, 0);
        Show();
    }

    bool TakeWay(bool atEnd)
    {
        foreach (var way in File.Ways)
        {
            if (way.From != null && !ReferenceEquals(way.From, state)) continue;
            if (way.Trigger == null ? !atEnd : !triggers.Remove(way.Trigger)) continue;
            Enter(way.To, 0);
            return true;
        }
        return false;
    }

    void Enter(State next, float from)
    {
        foreach (var thing in keyed) thing.Pose = default;
        keyed = Array.ConvertAll(next.Keys, keys => Object[keys.Path]);
        if (next.Loops && next.Seconds > 0) from %= next.Seconds;
        (state, began, hasEnded) = (next, World.GameTime - from, false);
        nextEvent = next.Events.Count(cue => cue.At < from);
        entries++;
        Show();
    }

    void Show()
    {
        for (var i = 0; i < keyed.Length; i++) state!.Keys[i].Show(keyed[i], (float)(World.GameTime - began));
    }

    Handler? HandlerOf(AnimatorFile.Event cue) => Handler.Nearest(Object, cue.Method, cue.Argument);
}
