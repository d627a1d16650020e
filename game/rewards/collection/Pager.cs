namespace Orlenta;

/// <summary>Turns wide content page by page, by a swipe or, with the focus, by the arrow keys. Dots show the page.</summary>
public sealed class Pager : Control, IDrag
{
    const float TurnSeconds = 0.5f, GateSeconds = 0.8f;

    public SceneObject Content = null!;

    /// <summary>The content's x on each page.</summary>
    public float[] Stops = [0];

    /// <summary>Where its dots are made. They shrink to fit its width, and a single page has none.</summary>
    public SceneObject Dots = null!;

    /// <summary>From 1.</summary>
    public int Page { get; private set; } = 1;

    public void Rewind()
    {
        Content.StopMoves();
        Content.Anchored = Content.Anchored.WithX(Stops[0]);
        Mark(1);
    }

    public override bool TakesArrow(Direction direction)
    {
        if (direction is Direction.Up or Direction.Down) return false;
        TurnBy(direction == Direction.Right ? 1 : -1);
        return true;
    }

    void IDrag.OnDrag(Pointer pointer) => TurnBy(Math.Sign(pointer.PressStagePlace.X - pointer.StagePlace.X));

    protected override void Wake()
    {
        base.Wake();
        for (var page = 1; page <= Stops.Length; page++) World.Template("Prefab/Collection/Dot", Dots, $"Dot-{page}");
        Dots.On = Stops.Length > 1;
        Dots.Scale = new Vector2(Math.Min(1, Dots.Size.X / (Stops.Length * Dots.Children[0].Size.X)));
        Mark(1);
    }

    void TurnBy(int pages)
    {
        if (pages == 0 || !GameController.canInput) return;
        GameController.Instance.DisableInputForDelay(GateSeconds);
        Mark(Math.Clamp(Page + pages, 1, Stops.Length));
        Content.Move(Anchored.X, Stops[Page - 1], TurnSeconds).Ease(Ease.Linear);
    }

    void Mark(int page)
    {
        Page = page;
        foreach (var dot in Dots.Children)
        {
            dot["Selected"].On = dot.Index == page - 1;
            dot["Deselected"].On = dot.Index != page - 1;
        }
    }
}
