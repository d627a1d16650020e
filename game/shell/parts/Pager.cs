namespace Orlenta.Shell;

/// <summary>
/// Turns wide content page by page: by a swipe, by buttons, with the focus by the arrow keys, and if it likes by itself. Dots
/// show the page.
/// </summary>
public sealed class Pager : Control, IMovesContent, IDrag
{
    const float TurnSeconds = 0.5f, GateSeconds = 0.8f;

    float untilTurn;
    Control? focused;

    public SceneObject Content { get; set; } = null!;

    /// <summary>The content's x on each page. Without them each of its children that are on is a page.</summary>
    public float[] Stops { get; set; } = [];

    public PageDots Dots { get; set; } = null!;

    /// <summary>They lead on by <see cref="GoBack"/> and <see cref="GoOn"/>, and are shut at the ends.</summary>
    public Button? Previous { get; set; }
    public Button? Next { get; set; }

    /// <summary>Seconds without input after a turn that finds no further page.</summary>
    public float GateAtTheEnds { get; set; } = GateSeconds;

    /// <summary>A swipe beyond the last page goes to whoever turns the strip's surroundings.</summary>
    public Handler? Beyond { get; set; }

    /// <summary>Seconds after which it turns by itself, at the end back to the first page. Without them it never does.</summary>
    public float TurnsEvery { get; set; }

    /// <summary>The same after a hand has turned it.</summary>
    public float RestsFor { get; set; }

    /// <summary>It doesn't turn by itself until somebody turns it, because someone listens to what is on the page.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Tells the page as soon as it is turned to.</summary>
    public event Action<int>? Turned;

    /// <summary>The first is 1.</summary>
    public int Page { get; private set; } = 1;

    public void Rewind()
    {
        Content.StopMoves();
        Content.Anchored = Content.Anchored.WithX(Stops[0]);
        Mark(1);
        untilTurn = TurnsEvery;
    }

    public void GoOn() => TurnTo(Page + 1);
    public void GoBack() => TurnTo(Page - 1);

    /// <summary>Whoever is busy with it gets time before it turns by itself.</summary>
    public void Rest() => untilTurn = Math.Max(TurnsEvery, RestsFor);

    public void TurnTo(int page)
    {
        IsHeld = false;
        Rest();
        Mark(Math.Clamp(page, 1, Stops.Length));
        Content.Move(Anchored.X, Stops[Page - 1], TurnSeconds).Ease(Ease.Linear);
    }

    public override bool TakesArrow(Direction direction)
    {
        if (direction is Direction.Up or Direction.Down) return false;
        TurnBy(direction == Direction.Right ? 1 : -1);
        return true;
    }

    // One swipe turns one page, however long it lasts and whatever other fingers do.
    void IDrag.OnDrag(Pointer pointer)
    {
        if (pointer.GoesAlong) return;
        var way = pointer.PressStagePlace - pointer.StagePlace;
        if (Math.Abs(way.X) > Math.Abs(way.Y) && TurnBy(Math.Sign(way.X))) World.Interface.RefuseDrags();
    }

    protected override void Wake()
    {
        base.Wake();
        if (Stops.Length > 0) LayDots();
    }

    // By now the pages have been made, and those that nobody needs are off.
    protected override void Start()
    {
        if (Stops.Length > 0) return;
        var window = Content.Parent!;
        var middle = Content.Anchored.X + window.Rect.Middle.X;
        Stops = [.. Content.Children.Where(page => page.On).Select(page => middle - window.BoundsOf(page).Middle.X)];
        LayDots();
        On = Stops.Length > 0;
        if (On) Rewind();
    }

    protected override void Enable()
    {
        base.Enable();
        (IsHeld, untilTurn) = (false, TurnsEvery);
    }

    protected override void Frame()
    {
        RestForKeys();
        if (TurnsEvery <= 0 || IsHeld || (untilTurn -= World.DeltaTime) > 0) return;
        TurnTo(Page % Stops.Length + 1);
        untilTurn = TurnsEvery;
    }

    // Whoever has come to something on the page by the keys gets time for it.
    void RestForKeys()
    {
        var before = focused;
        focused = World.Interface.Focus.Selected;
        if (focused != before && focused?.Object.IsInside(Content) == true) Rest();
    }

    void LayDots()
    {
        Dots.Lay(Stops.Length);
        Mark(1);
    }

    bool TurnBy(int pages)
    {
        if (pages == 0 || !GameController.canInput) return false;
        var next = Math.Clamp(Page + pages, 1, Stops.Length);
        var isBeyond = Beyond != null && Page + pages > next;
        GameController.Instance.DisableInputForDelay(next == Page && !isBeyond ? GateAtTheEnds : GateSeconds);
        if (isBeyond) Beyond!.Call();
        else TurnTo(next);
        return true;
    }

    void Mark(int page)
    {
        Dots.Mark(Page = page);
        Previous?.Interactable = page > 1;
        Next?.Interactable = page < Stops.Length;
        Turned?.Invoke(page);
    }
}
