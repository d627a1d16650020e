namespace Orlenta.Engine;

/// <summary>One touch on its way through the interface, from press to release.</summary>
public sealed class Pointer
{
    /// <summary>A finger that has gone so far from where it came down no longer taps, but drags.</summary>
    public const float DragThreshold = 10;

    const float MuchFarther = 3;

    readonly World world;
    SceneObject? clickable, hovered;
    (Pointer Finger, Vector2 Place)[] answeredBefore = [];

    internal Pointer(World world, int id) => (this.world, Id) = (world, id);

    public int Id { get; }

    /// <summary>In window pixels.</summary>
    public Vector2 Place { get; private set; }

    public Vector2 StagePlace => world.ToStage(Place);
    public Vector2 PressStagePlace { get; private set; }

    /// <summary>Stage units since the last event; in the first of a drag, since the press.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>The topmost catching thing under it.</summary>
    public SceneObject? Over { get; private set; }

    public SceneObject? Pressed { get; private set; }

    /// <summary>What takes its drag, from the press on.</summary>
    public SceneObject? Dragged { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>The touch was not lifted but lost, with the window's focus.</summary>
    public bool IsCancelled { get; private set; }

    /// <summary>
    /// It came down beside a finger whose swipe had been answered, and which goes on. Whoever gets much farther than that swipes
    /// for himself.
    /// </summary>
    public bool GoesAlong => answeredBefore.Any(other =>
        Vector2.Distance(PressStagePlace, StagePlace) < MuchFarther * Vector2.Distance(other.Place, other.Finger.StagePlace));

    internal bool IsAnswered { get; set; }

    /// <summary>No further drag event follows for this touch, not even the end.</summary>
    public void RefuseDrag() => (Dragged, IsDragging) = (null, false);

    internal void Hover(Vector2 place)
    {
        (Place, Over) = (place, world.Interface.TopAt(place));
        Enter(Over.Handling<IEnter>());
    }

    internal void Press(Vector2 place)
    {
        Hover(place);
        // Also while nothing can be pressed: what was tapped then was meant.
        var isMeant = world.Interface.Taps.Means(Over.Pressable(), StagePlace);
        if (!world.Interface.Input) return;
        (PressStagePlace, Delta, IsCancelled) = (StagePlace, Vector2.Zero, false);
        answeredBefore = world.Interface.Answered();
        (Pressed, clickable, Dragged) = (null, null, Over.Handling<IDrag>());
        if (isMeant)
        {
            (Pressed, clickable) = (Over.Handling<IPress>(), Over.Handling<IClick>());
            world.Interface.Focus.Select(Over.Handling<Control>()?.Get<Control>() is { Answers: true } control ? control : null);
        }
        Pressed.Tell<IPress>(handler => handler.OnPointerDown(this));
        Dragged.Tell<IDrag>(handler => handler.OnInitializePotentialDrag(this));
    }

    internal void Move(Vector2 place)
    {
        if (place == Place) return;
        Delta = world.ToStage(place) - (IsDragging ? StagePlace : PressStagePlace);
        Hover(place);
        if (!IsDragging && Dragged != null && world.Interface.Input && Delta.Length() >= DragThreshold) BeginDrag();
        if (IsDragging) Dragged.Tell<IDrag>(handler => handler.OnDrag(this));
    }

    internal void Release(Vector2 place, bool isCancelled)
    {
        Move(place);
        (Over, IsCancelled) = (world.Interface.TopAt(place), isCancelled);
        var clicked = !isCancelled && world.Interface.Input && Over.Handling<IClick>() == clickable ? clickable : null;
        try
        {
            LetGo();
            clicked.Tell<IClick>(handler => handler.OnPointerClick(this));
            if (IsDragging) Dragged.Tell<IDrag>(handler => handler.OnEndDrag(this));
        }
        finally
        {
            RefuseDrag();
            IsAnswered = false;
            if (Id != Touch.Mouse) Enter(null);
        }
    }

    void Enter(SceneObject? thing)
    {
        if (ReferenceEquals(thing, hovered)) return;
        // Also one that was switched off meanwhile, or it would come back looking hovered.
        foreach (var left in hovered.Alive()?.Components.OfType<IEnter>().ToArray() ?? []) left.OnPointerExit(this);
        hovered = thing;
        if (world.Interface.Input) thing.Tell<IEnter>(handler => handler.OnPointerEnter(this));
    }

    void BeginDrag()
    {
        IsDragging = true;
        world.Interface.Taps.Forget(PressStagePlace);
        // A tap may have been for what was there before, but whoever drags means this.
        if (Pressed == null) (Pressed = Dragged).Tell<IPress>(handler => handler.OnPointerDown(this));
        Dragged.Tell<IDrag>(handler => handler.OnBeginDrag(this));
        if (!IsDragging) return;
        if (clickable != Dragged) clickable = null;
        if (Pressed != Dragged) LetGo();
    }

    void LetGo()
    {
        Pressed.Tell<IPress>(handler => handler.OnPointerUp(this));
        Pressed = clickable = null;
    }
}
