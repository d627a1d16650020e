namespace Orlenta.Engine;

/// <summary>Turns a world's touches into pointer events.</summary>
public sealed class Interface(World world)
{
    // Far from all that a finger can reach.
    static readonly Vector2 keysPlace = new(1e6f);

    readonly DrawOrder order = new();
    readonly Dictionary<int, Pointer> pointers = [];

    /// <summary>
    /// Off: nothing is pressed, clicked or typed into. A drag that has begun goes on, and every release arrives.
    /// </summary>
    public bool Input { get; set; } = true;

    /// <summary>Asked at each click and submit key: while an earlier one is still being answered, controls refuse it.</summary>
    public Func<bool> IsBusy { get; set; } = static () => false;

    public Focus Focus { get; } = new();

    internal TapSeries Taps { get; } = new(world);

    /// <summary>The topmost catching thing at a window point.</summary>
    public SceneObject? TopAt(Vector2 point) => TopAt(order.Of(world), point);

    internal static SceneObject? TopAt(ReadOnlySpan<Shown> shown, Vector2 point)
    {
        for (var i = shown.Length - 1; i >= 0; i--)
            if (shown[i].CatchesAt(point)) return shown[i].Graphic.Object;
        return null;
    }

    /// <summary>
    /// A swipe has been answered. No finger that is down drags any further: what one of them did was meant by the whole hand. One
    /// that comes late may belong to it too, which <see cref="Pointer.GoesAlong"/> tells.
    /// </summary>
    public void RefuseDrags()
    {
        foreach (var pointer in pointers.Values)
        {
            pointer.IsAnswered |= pointer.IsDragging;
            pointer.RefuseDrag();
        }
    }

    /// <summary>The submit key. Struck in a row it means the control that it first met, until <see cref="FocusMoved"/>.</summary>
    public void Submit()
    {
        if (Taps.Means(Focus.Selected?.Object, keysPlace)) Focus.Submit();
    }

    /// <summary>For what reads the submit key itself: struck again, that doesn't mean what comes next.</summary>
    public void SubmittedTo(SceneObject thing) => Taps.Means(thing, keysPlace);

    /// <summary>By hand: whoever chooses a control means it.</summary>
    public void FocusMoved() => Taps.Forget(keysPlace);

    /// <summary>The fingers that go on after their swipe was answered, and where they are.</summary>
    internal (Pointer Finger, Vector2 Place)[] Answered() =>
        [.. pointers.Values.Where(static pointer => pointer.IsAnswered).Select(static pointer => (pointer, pointer.StagePlace))];

    internal void Step()
    {
        Taps.Step();
        var touches = world.Touches;
        foreach (var touch in touches.Now)
        {
            var pointer = PointerOf(touch.Id);
            if (touch.Phase == TouchPhase.Began) pointer.Press(touch.Place);
            else if (touch.IsOver) pointer.Release(touch.Place, touch.Phase == TouchPhase.Cancelled);
            else pointer.Move(touch.Place);
            if (touch.IsOver && touch.Id != Touch.Mouse) pointers.Remove(touch.Id);
        }
        PointerOf(Touch.Mouse).Move(touches.MousePlace);
        if (Input && touches.Wheel != 0)
            TopAt(touches.MousePlace).Handling<IWheel>().Tell<IWheel>(handler => handler.OnWheel(world.Touches.Wheel));
    }

    Pointer PointerOf(int id) => pointers.TryGetValue(id, out var known) ? known : pointers[id] = new Pointer(world, id);
}
