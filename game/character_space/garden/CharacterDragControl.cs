namespace Orlenta.CharacterSpace.Garden;

/// <summary>Lets the child pick up a friend, carry him through the garden, and throw him or put him on a toy.</summary>
public sealed class CharacterDragControl : Component, IDrag, IClick
{
    const string Face = "Face_Midle";

    // World units: the least length of a throw, the scrolling at the edges, and how near them it begins.
    const float LeastThrow = 2, ScrollSpeed = 8, LeftEdge = 1.5f, RightEdge = 1.2f;

    // The room that his body needs in the view.
    const float SideRoom = 1, RoomAbove = 3.8f;

    // He is surprised first, and then says how he likes it.
    const float SecondsToWords = 1.2f;

    const float BlendSeconds = 0.15f;

    // A finger slower than this, in canvas units a second, begins a new stroke.
    const float SlowFinger = 120;

    Pointer? finger;

    // The part of him that it holds, from his feet.
    Vector2 grip;
    bool isHeldByFace;
    GardenActivity? toy;
    (Vector2 Place, double Time) stroke;

    // Where he was in the last frame.
    Vector2 seen;

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    GardenFriend Friend => Get<GardenFriend>()!;

    /// <summary>One friend at a time, by one finger.</summary>
    bool IsOutOfReach => finger != null || (Garden.InHand is { } other && other != Friend);

    public void OnInitializePotentialDrag(Pointer pointer)
    {
        if (IsOutOfReach) pointer.RefuseDrag();
        else (isHeldByFace, grip) = (pointer.Over?.Name == Face, Friend.Touch.Object.FromStage(pointer.PressStagePlace));
    }

    public void OnBeginDrag(Pointer pointer)
    {
        if (IsOutOfReach)
        {
            pointer.RefuseDrag();
            return;
        }
        (finger, Garden.InHand) = (pointer, Friend);
        Get<Landing>()!.Stop();
        Friend.Leave(Status.Carried);
        Friend.CastsShadow = true;
        Garden.EnableDisbaleScrollHandle(false);
        Object.SetParent(Garden.Viewport);
        Object.Turn = 0;
        var before = Object.StagePlace;
        // In a slow frame he is taken up and thrown at once, so the way begins where the finger came down.
        Follow(pointer.PressStagePlace);
        (seen, stroke) = (Object.StagePlace, (Object.StagePlace, World.RealTime - World.RealDeltaTime));
        Follow(pointer.StagePlace);
        // His last pose, which may have taken him far from his place, fades away meanwhile.
        Friend.Character.Object.Place = Object.FromStage(before);
        Friend.Character.Object.Move(Local.XY, Vector2.Zero, BlendSeconds).Ease(Ease.Linear);

        Device.KnowsCarrying.Value = true;
        Friend.Says("Zibbo_Pick_up");
        After(SecondsToWords, () => { if (finger != null) Friend.Says("ZibbopickUpSounds"); });
        Friend.Character.Play(Friend.NameOf("Toy_Garden/Zb_Hanging_P"));
        Friend.Character.Queue(Friend.NameOf(isHeldByFace ? "Toy_Garden/Zb_Hanging_2" : "Toy_Garden/Zb_Hanging"), loop: true);
    }

    /// <summary>Whoever is only tapped says hello.</summary>
    public void OnPointerClick(Pointer pointer)
    {
        if (Friend.CurrentStatus != Status.Idle || Friend.Character.Current?.Name == IdleLife.Greeting) return;
        // Rest would break off his hop aside for the other friend.
        Get<IdleLife>()!.Begin(IdleLife.Greeting);
    }

    /// <summary>He is moved in each frame, because the garden also scrolls under a resting finger.</summary>
    public void OnDrag(Pointer pointer) { }

    public void OnEndDrag(Pointer pointer)
    {
        Follow(pointer.StagePlace);
        var (way, seconds) = ((Object.StagePlace - stroke.Place) / World.Unit, World.RealTime - stroke.Time);
        var goal = Garden.ToyFor(Friend, pointer.StagePlace);
        Highlight(null);
        finger = null;
        Garden.EnableDisbaleScrollHandle(true);
        Object.SetParent(Garden.Content);
        if (goal is { IsactivityFree: true })
        {
            Garden.InHand = null;
            goal.EnterState(Friend);
            return;
        }
        Friend.Leave(Status.Falling);
        if (way.Length() > LeastThrow && seconds > 0 && !pointer.IsCancelled) Get<Landing>()!.Throw(way / (float)seconds);
        else Get<Landing>()!.Drop();
    }

    protected override void Frame()
    {
        if (finger == null) return;
        Follow(finger.StagePlace);
        if (Vector2.Distance(seen, Object.StagePlace) < SlowFinger * World.RealDeltaTime)
            stroke = (Object.StagePlace, World.RealTime);
        seen = Object.StagePlace;
        ScrollAtEdges();
        Highlight(Garden.ToyFor(Friend, finger.StagePlace));
    }

    void Follow(Vector2 point)
    {
        var (half, place) = (World.StageSize / 2 / World.Unit, (point - grip * Object.Scale.Y) / World.Unit);
        Object.WorldPlace = Vector2.Clamp(place, new(SideRoom - half.X, -half.Y), new(half.X - SideRoom, half.Y - RoomAbove));
        Object.Scale = new(ScaleAt(Object.Anchored.Y));
    }

    // The higher he is held, the farther away he seems.
    static float ScaleAt(float height) => Math.Clamp(1 - (height + 320) / 420 * 0.15f, 0.85f, 1);

    void ScrollAtEdges()
    {
        var (x, edge) = (Object.WorldPlace.X, World.StageSize.X / 2 / World.Unit);
        var way = x >= edge - RightEdge ? 1 : x < LeftEdge - edge ? -1 : 0;
        Garden.ViewX += way * ScrollSpeed * World.Unit * World.RealDeltaTime;
    }

    void Highlight(GardenActivity? next)
    {
        if (next == toy) return;
        toy?.Pulse(false);
        toy = next;
        toy?.Pulse(true);
    }
}
