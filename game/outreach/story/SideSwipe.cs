namespace Orlenta.Outreach;

/// <summary>Notices a long swipe to one side, also where a list scrolls up and down.</summary>
public sealed class SideSwipe : Component, IDrag
{
    static readonly Vector2 least = new(3 * World.Unit, 2 * World.Unit);

    public Handler? ToLeft { get; set; }
    public Handler? ToRight { get; set; }

    void IDrag.OnDrag(Pointer pointer) { }

    void IDrag.OnEndDrag(Pointer pointer)
    {
        var way = pointer.StagePlace - pointer.PressStagePlace;
        if (Math.Abs(way.X) <= least.X || Math.Abs(way.Y) >= least.Y) return;
        (way.X < 0 ? ToLeft : ToRight)?.Call();
    }
}
