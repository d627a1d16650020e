namespace Orlenta.CharacterSpace.Garden;

/// <summary>The garden: one wide lawn that scrolls sideways, with toys, small things and lines to stand on.</summary>
public sealed class BackGroundMoving : Singleton<BackGroundMoving>, IAnswersBack, IClick
{
    const string Rooms = "ZibboRoomRewamp";

    const float SnapSeconds = 0.5f, SnapMargin = 100;

    // To either side of where a friend stands.
    const float FriendRoom = 100;

    // Where the first view begins. In a narrow window it moves on until the plane shows.
    const float FirstView = 250, ShownAtFirst = 1290;

    // Hills and trees stay behind by these shares.
    const float FarShare = 0.1f, MiddleShare = 0.5f;

    public ScrollHandler Scroll { get; set; } = null!;
    public SceneObject Viewport { get; set; } = null!;
    public SceneObject Content { get; set; } = null!;
    public SceneObject Far { get; set; } = null!;
    public SceneObject Middle { get; set; } = null!;

    /// <summary>From the farthest to the ground itself.</summary>
    public GroundLine[] Lines { get; set; } = [];

    /// <summary>The friend who is carried or still falls. Until he stands, nobody else can be picked up.</summary>
    public GardenFriend? InHand { get; set; }

    /// <summary>Drives through the garden, which scrolls behind it.</summary>
    public Ride? Ride { get; set; }

    public Sight Sight => Get<Sight>()!;
    public GroundLine Ground => Lines[^1];
    public float FirstX => Math.Clamp(Math.Max(FirstView, ShownAtFirst - Viewport.Size.X), 0, LastX);
    public float LastX => Math.Max(0, Content.Size.X - Viewport.Size.X);

    /// <summary>The left edge of the view, counted from that of the garden.</summary>
    public float ViewX
    {
        get => -Content.Anchored.X;
        set => Content.Anchored = Content.Anchored.WithX(-Math.Clamp(value, 0, LastX));
    }

    /// <summary>Whether the child can scroll.</summary>
    public void EnableDisbaleScrollHandle(bool on)
    {
        Scroll.Stop();
        Scroll.Horizontal = on;
    }

    /// <summary>It ends at the garden's ends, also when the window changes its width on the way.</summary>
    public Tween ScrollTo(float viewX, float seconds) =>
        Content.Change("view", () => ViewX, x => ViewX = x, Math.Clamp(viewX, 0, LastX), seconds).Ease(Ease.Linear);

    /// <summary>The next line below a height, counted from the middle of the window; the ground when there is none.</summary>
    public GroundLine LineBelow(float height) => Lines.FirstOrDefault(line => height > line.Height) ?? Ground;

    /// <summary>The line at which a thing of the garden stands.</summary>
    public GroundLine LineOf(SceneObject thing) => Lines.FirstOrDefault(line => line.Object.Index >= thing.Index) ?? Ground;

    /// <summary>The free toy at a point of the stage, the front one first.</summary>
    public GardenActivity? ToyAt(Vector2 stagePoint) =>
        Content.Below<GardenActivity>().LastOrDefault(toy => toy.IsactivityFree && toy.Get<HitBox>()!.Covers(stagePoint));

    /// <summary>
    /// The toy that takes a friend if he is let go now. It must be under the finger that holds him; of several, his feet choose one.
    /// </summary>
    public GardenActivity? ToyFor(GardenFriend friend, Vector2 finger)
    {
        var feet = friend.Object.StagePlace;
        var toy = Content.Below<GardenActivity>().Where(toy => toy.Takes(finger))
            .MinBy(toy => toy.Seats.Min(seat => Vector2.Distance(seat.StagePlace, feet)));
        return toy is { IsactivityFree: true } ? toy : null;
    }

    /// <summary>A toy that is tapped shows that it waits for a friend.</summary>
    public void OnPointerClick(Pointer pointer)
    {
        if (pointer.Over != Viewport || ToyAt(pointer.StagePlace) is not { } toy) return;
        soundplay.Existing?.onClickSound();
        toy.Beckon();
    }

    /// <summary>Brings a toy into view, with the room that the friend on one of its seats needs beside it.</summary>
    public void SnapObjectToScreenEdge(GardenActivity toy, SceneObject seat)
    {
        var x = Content.FromStage(seat.StagePlace).X;
        Show(Math.Min(toy.Left - toy.RoomBeside, x - FriendRoom), Math.Max(toy.Left + toy.Object.Size.X, x + FriendRoom));
    }

    /// <summary>Moves along with a friend who leaps out of the view, unless the child is looking elsewhere.</summary>
    public void MoveAlong(GardenFriend leaper, float toX)
    {
        // While an arrow leads to the other friend, the list is off.
        var looksOn = Scroll.Horizontal && Scroll.Speed == Vector2.Zero && InHand == null;
        if (looksOn && leaper.Get<HeardInView>()!.Beyond == 0) Show(toX - FriendRoom, toX + FriendRoom);
    }

    /// <summary>Back to the rooms, also when the back key closes the garden.</summary>
    public void OnClosed()
    {
        if (!AssetBundleManager.Instance.IsLoaded(ContentPack.Rooms)) return;
        // It stands below the garden, which fades. Both fading, they would let the lagoon shine through.
        var house = StackManager.Instance.SpawnUIScreen(Rooms);
        house.StopMoves();
        (house.Need<Group>().Alpha, house.Index) = (1, Object.Index);
    }

    void Show(float left, float right)
    {
        if (Ride != null) return;
        if (left < ViewX) ScrollTo(left - SnapMargin, SnapSeconds);
        else if (right > ViewX + Viewport.Size.X) ScrollTo(right + SnapMargin - Viewport.Size.X, SnapSeconds);
    }

    protected override void Frame()
    {
        Far.Anchored = Far.Anchored.WithX(-ViewX * FarShare);
        Middle.Anchored = Middle.Anchored.WithX(-ViewX * MiddleShare);
    }
}
