using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>
/// One ability of an object. Its public properties that can be set are its settings: a screen file can give them, and a copy
/// takes them along.
/// </summary>
public abstract partial class Component : Living
{
    bool on = true;
    bool isAwake;
    bool hasStarted;
    long enabledInFrame;
    Vector2? lastSize;
    Action? stopListening;

    public SceneObject Object { get; internal set; } = null!;
    public World World => Object.World;

    /// <summary>The component's own switch.</summary>
    public bool On
    {
        get => on;
        set
        {
            on = value;
            Refresh();
        }
    }

    /// <summary>Between <see cref="Enable"/> and <see cref="Disable"/>.</summary>
    public bool IsOn { get; private set; }

    /// <summary>What its object lacks for it to work. It is asked when a screen file stands; a test refuses that.</summary>
    protected internal virtual string? Missing => null;

    /// <summary>A name of something that isn't there, but may come with a pack or isn't needed. It is only reported.</summary>
    protected internal virtual string? Doubt => null;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Once, when the object is first on, even if the component is off.</summary>
    protected virtual void Wake() { }

    protected virtual void Enable() { }

    /// <summary>Once, at the beginning of the first later frame that finds the component on.</summary>
    protected virtual void Start() { }

    /// <summary>Each frame before moves and delayed calls: the step of characters, animators and effects.</summary>
    protected virtual void Animate() { }

    protected virtual void Frame() { }

    /// <summary>After layout, when the object's rectangle changed size.</summary>
    protected virtual void Resized() { }

    protected virtual void Paused(bool paused) { }
    protected virtual void Quitting() { }
    protected virtual void Disable() { }
    protected virtual void Destroyed() { }

    /// <summary>Subscribes until the component is disabled; its place is <see cref="Enable"/>.</summary>
    protected void Listen<TListener>(PerWorldListeners<TListener> to, TListener listener) where TListener : Delegate
    {
        to.Add(listener);
        stopListening += () => to.Remove(listener);
    }

    /// <summary>Its place in a screen file, to which what it doesn't find is put down.</summary>
    internal XElement? WrittenAt { get; set; }

    internal void Refresh()
    {
        try { Switch(); }
        catch (NotFound fault) when (WrittenAt != null) { throw FileFault.At(WrittenAt, fault); }
    }

    void Switch()
    {
        if (Object.IsOn && !isAwake)
        {
            isAwake = true;
            Wake();
        }
        if (IsOn == (on && Object.IsOn)) return;
        IsOn = !IsOn;
        World.RunningIsOld = true;
        if (IsOn)
        {
            enabledInFrame = World.FrameCount;
            Enable();
        }
        else
        {
            stopListening?.Invoke();
            stopListening = null;
            Disable();
        }
    }

    internal void RunStart()
    {
        if (hasStarted || enabledInFrame == World.FrameCount) return;
        hasStarted = true;
        Start();
    }

    internal void RunAnimate() => Animate();

    internal void RunFrame()
    {
        if (hasStarted) Frame();
    }

    internal void RunResized()
    {
        var before = lastSize;
        lastSize = Object.Size;
        if (before != null && before != lastSize) Resized();
    }

    internal void RunPaused(bool paused) => Paused(paused);
    internal void RunQuitting() => Quitting();

    internal void RunDestroyed()
    {
        if (isAwake) Destroyed();
    }
}
