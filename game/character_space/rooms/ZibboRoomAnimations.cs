namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Leads Zibbo from room to room, and the view with him. It is also the way out of the house.</summary>
public sealed class ZibboRoomAnimations : Singleton<ZibboRoomAnimations>, IAnswersBack
{
    const float NextDoorSeconds = 3.8f, AcrossSeconds = 7.1f, ViewDelay = 0.3f;
    const string Walk = "Common/Happy_Walk/Zb_";

    // He sets off with a crouch and a leap, and ends with another.
    const float CrouchSeconds = 0.25f, FirstStep = 0.5f, StopSeconds = 0.5f, LastStep = 0.15f;

    bool isWalking;

    public SceneObject Content { get; set; } = null!;
    public RoomCharacter Zibbo { get; set; } = null!;
    public Room ZibboRoom { get; set; } = null!;
    public Room FriendsRoom { get; set; } = null!;
    public Room FamilyRoom { get; set; } = null!;
    public SceneObject BackButton { get; set; } = null!;

    /// <summary>Lets him be tapped while he visits the others. At home he answers in another way.</summary>
    public SceneObject ZibboButton { get; set; } = null!;

    public Clip? HappyWalk { get; set; }

    /// <summary>The room on show. While he walks, it is still the one that he comes from.</summary>
    public Room PresentRoom { get; private set; } = null!;

    static ZibboRoomRewamp House => ZibboRoomRewamp.Instance;

    /// <summary>The back key leads home from the other rooms, and out of the house from there.</summary>
    public bool StepBack()
    {
        if (isWalking) return true;
        if (PresentRoom == ZibboRoom) return false;
        GoTo(ZibboRoom, null);
        return true;
    }

    public void GoTo(Room room, SceneObject? door)
    {
        if (!House.AnswerPress(door, WalkTo(room))) return;
        isWalking = true;
        PresentRoom.IsOpen = false;
        PresentRoom.HidePanel();
    }

    protected override void Enable()
    {
        Enter(ZibboRoom);
        Listen(ResolutionDetector.OnResolutionChangedEvent, _ => After(0, StandStill));
    }

    void OnCloseButtonPressed()
    {
        if (PresentRoom == ZibboRoom) House.AnswerPress(BackButton, Close());
        else GoTo(ZibboRoom, BackButton);
    }

    IEnumerator Close()
    {
        StackManager.Instance.Close(Object);
        yield break;
    }

    IEnumerator WalkTo(Room room)
    {
        var seconds = room == ZibboRoom || PresentRoom == ZibboRoom ? NextDoorSeconds : AcrossSeconds;
        var way = room.X > PresentRoom.X ? "Left" : "Right"; // his own
        GameController.Instance.DisableInputForDelay(seconds + ViewDelay);
        PresentRoom.Leave();
        room.Expect();

        ZibboRoomRewamp.Voice.Play(null);
        Zibbo.Figure.Play($"{Walk}Idle_To_Happy_Walk_{way}");
        Zibbo.Figure.Queue($"Room_Game/Zb_Happy_Walk_{way}", loop: true);
        Zibbo.Object.Move(Anchored.XY, room.ZibbosPlace, seconds - CrouchSeconds - StopSeconds + LastStep)
            .Delay(CrouchSeconds).Ease(Ease.Linear);
        Content.Move(Anchored.X, -room.X, seconds).Delay(ViewDelay).Ease(Ease.Linear);
        yield return new Wait(FirstStep);
        ZibboRoomRewamp.Voice.Play(HappyWalk, then: HappyWalk);
        yield return new Wait(seconds - FirstStep - StopSeconds);

        var stop = Zibbo.Acts($"{Walk}Happy_Walk_{way}_R");
        yield return new Wait(LastStep);
        ZibboRoomRewamp.Voice.Play(null);
        yield return stop;
        Enter(room);
        room.Welcome();
        yield return new Wait(ViewDelay);
        yield return room.ShowPanel();
    }

    void Enter(Room room)
    {
        (PresentRoom, isWalking) = (room, false);
        ZibboButton.On = Zibbo.IsGuest = room != ZibboRoom;
        foreach (var other in (Room[])[ZibboRoom, FriendsRoom, FamilyRoom]) other.IsOpen = other == room;
        StandStill();
    }

    // Another shape of the window may have moved his place.
    void StandStill()
    {
        if (!isWalking) Zibbo.Object.Anchored = PresentRoom.ZibbosPlace;
    }
}
