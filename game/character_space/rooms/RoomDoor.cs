namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Zibbo goes through it to another room.</summary>
public sealed class RoomDoor : Component
{
    public Room To { get; set; } = null!;

    void Open() => ZibboRoomAnimations.Instance.GoTo(To, Object);
}
