namespace Orlenta.Engine;

/// <summary>Something that can be pressed and hold the focus. Its object's rectangle catches pointers.</summary>
public abstract class Control : Component, IPress, IClick, ISubmit
{
    const float KeyPressLength = 0.12f;

    int fingers;
    double keyPressEnd;

    public bool Interactable { get; set; } = true;

    /// <summary>It acts also while the interface is busy with an earlier press: for keys that are pressed in a row.</summary>
    public bool NeverWaits { get; set; }

    /// <summary>The image that shows its state; without one, that of its own object.</summary>
    public Image? Image
    {
        get;
        set
        {
            field?.Control = null;
            field = value;
            field?.Control = this;
        }
    }

    public Picture? PressedPicture { get; set; }
    public Picture? OffPicture { get; set; }

    /// <summary>The tints count where there is no picture for the state.</summary>
    public Color PressedTint { get; set; } = new(0.9f, 0.9f, 0.9f);

    public Color OffTint { get; set; } = Color.White;

    public Control? Left { get; set; }
    public Control? Right { get; set; }
    public Control? Up { get; set; }
    public Control? Down { get; set; }

    /// <summary>It is on and interactable, and no group above shuts it.</summary>
    public bool Answers => IsOn && !IsShut;

    public bool IsPressed => Answers && (fingers > 0 || World.RealTime < keyPressEnd);
    public bool IsSelected => World.Interface.Focus.Selected == this;

    /// <summary>An earlier press is still being answered.</summary>
    protected bool Waits => !NeverWaits && World.Interface.IsBusy();

    internal Picture? StatePicture => IsShut ? OffPicture : IsPressed ? PressedPicture : null;
    internal Color StateTint => StatePicture != null ? Color.White : IsShut ? OffTint : IsPressed ? PressedTint : Color.White;

    bool IsShut
    {
        get
        {
            for (var thing = Object; thing is not null; thing = thing.Parent)
                if (thing.Get<Group>() is { On: true, Interactable: false }) return true;
            return !Interactable;
        }
    }

    public void Select() => World.Interface.Focus.Select(this);

    /// <summary>The next of the given controls that way: along the neighbours that are set, else the nearest.</summary>
    public Control? Neighbour(Direction direction, IReadOnlyCollection<Control> among)
    {
        var passed = new HashSet<Control> { this };
        for (var next = SetNeighbour(direction); next != null && passed.Add(next); next = next.SetNeighbour(direction))
            if (among.Contains(next)) return next;
        return Neighbours.Nearest(this, direction, among);
    }

    /// <summary>Whether the control needs the arrow for itself while it has the focus; it then has acted on it.</summary>
    public virtual bool TakesArrow(Direction direction) => false;

    public virtual void OnPointerDown(Pointer pointer) => fingers++;
    public virtual void OnPointerUp(Pointer pointer) => fingers = Math.Max(fingers - 1, 0);

    void IClick.OnPointerClick(Pointer pointer)
    {
        if (Answers) ActUnlessBusy();
    }

    void ISubmit.OnSubmit()
    {
        keyPressEnd = World.RealTime + KeyPressLength;
        ActUnlessBusy();
    }

    /// <summary>What a click or the submit key does.</summary>
    protected virtual void Act() { }

    protected override void Wake()
    {
        Image ??= Get<Image>();
        (Get<Graphic>() ?? Object.Add(new Image { Color = Color.Clear })).Catches = true;
    }

    protected override void Enable() => World.Interface.Focus.ControlList.Add(this);

    protected override void Disable()
    {
        World.Interface.Focus.ControlList.Remove(this);
        fingers = 0;
    }

    void ActUnlessBusy()
    {
        if (!Waits) Act();
    }

    Control? SetNeighbour(Direction direction) =>
        direction switch { Direction.Left => Left, Direction.Right => Right, Direction.Up => Up, _ => Down };
}
