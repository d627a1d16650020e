namespace Orlenta.CharacterSpace.Garden;

/// <summary>A small thing that can be carried about in the view, and settles on a line of the lawn.</summary>
public sealed class GardenProp : Component, IDrag
{
    const float SettleSeconds = 0.3f, HouseX = 300;

    // What stays free in the view, in world units: to the left, to the right, above.
    const float RoomLeft = 1, RoomRight = 0.8f, RoomAbove = 1.5f;

    // A toy so close below, in canvas units, would hide it.
    const float NearBelow = 128;

    // Of several fingers the last one carries it, until it leaves.
    Pointer? hand;
    Vector2 grip;

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    public void OnBeginDrag(Pointer pointer) => Take(pointer, pointer.PressStagePlace);

    public void OnDrag(Pointer pointer)
    {
        if (hand is not { IsDragging: true }) Take(pointer, pointer.StagePlace - pointer.Delta);
        if (pointer != hand) return;
        var half = World.StageSize / 2 / World.Unit;
        Object.WorldPlace = Vector2.Clamp(
            (pointer.StagePlace + grip) / World.Unit,
            new(RoomLeft - half.X, -half.Y), new(half.X - RoomRight, half.Y - RoomAbove));
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (pointer != hand) return;
        Object.Place = Object.Place.WithX(Math.Max(Object.Place.X, HouseX));
        var line = Garden.Sight.LineFor(Object, Object.Place.X, LineBelow());
        line.Take(Object);
        Object.Move(Local.X, Garden.Sight.FreeX(Object, Object.Place.X, line), SettleSeconds).Ease(Ease.Linear);
        Object.Move(Local.Y, line.Object.Place.Y, SettleSeconds).Ease(Ease.QuadIn);
    }

    void Take(Pointer pointer, Vector2 at)
    {
        Object.StopMoves();
        (hand, grip) = (pointer, Object.StagePlace - at);
        Object.BringToFront();
    }

    // It comes to stand before a toy that it was held over, never behind it.
    GroundLine LineBelow()
    {
        var next = Garden.LineBelow(Object.Place.Y);
        var below = World.HitBoxBelow(Object.StagePlace)?.Object;
        if (below?.Parent != Garden.Content || Object.StagePlace.Y - below.StageBounds.Max.Y > NearBelow) return next;
        var its = Garden.LineOf(below);
        return its.Height < next.Height ? its : next;
    }
}
