namespace Orlenta.CharacterSpace.Rooms;

/// <summary>A tap turns to the next photo. While the first one shows, Zibbo has something to tell about it.</summary>
public sealed class PhotoFrame : RoomProp
{
    public ChangeSpriteOnEvent Photos { get; set; } = null!;

    /// <summary>His words about the first photo.</summary>
    public string? Tells { get; set; }

    protected override void Answer()
    {
        var isFirst = Photos.CurrentIndex == 0;
        base.Answer();
        if (isFirst && Tells != null) (ZibboRoomAnimations.Instance.PresentRoom as SideRoom)?.Hear(Tells);
    }
}
