namespace Orlenta.Rewards;

/// <summary>Turns wide content page by page, by a swipe or, with the focus, by the arrow keys. Dots show the page.</summary>
public sealed class Pager : Control, IDrag
{
    const float TurnSeconds = 0.5f, GateSeconds = 0.8f;

    public SceneObject Content = null!;

    /// <summary>The content's x on each page.</summary>
    public float[] Stops = [0];

    public PageDots Dots = null!;

    /// <summary>Seconds without input after a turn that finds no further page.</summary>
    public float GateAtTheEnds = GateSeconds;

    int page = 1;

    public void Rewind()
    {
        Content.StopMoves();
        Content.Anchored = Content.Anchored.WithX(Stops[0]);
        Dots.Mark(page = 1);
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
        Dots.Lay(Stops.Length);
    }

    void TurnBy(int pages)
    {
        if (pages == 0 || !GameController.canInput) return;
        var next = Math.Clamp(page + pages, 1, Stops.Length);
        GameController.Instance.DisableInputForDelay(next == page ? GateAtTheEnds : GateSeconds);
        Dots.Mark(page = next);
        Content.Move(Anchored.X, Stops[page - 1], TurnSeconds).Ease(Ease.Linear);
    }
}
