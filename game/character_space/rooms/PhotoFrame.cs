namespace Orlenta.CharacterSpace.Rooms;

/// <summary>A tap turns to the next photo. While the first one shows, Zibbo has something to tell about it.</summary>
public sealed class PhotoFrame : RoomProp
{
    public ChangeSpriteOnEvent Photos { get; set; } = null!;

    /// <summary>His words about the first photo.</summary>
    public string? Tells { get; set; }

    /// <summary>The same photo, large, for as long as he tells about it.</summary>
    public SceneObject? Large { get; set; }

    protected override void Answer()
    {
        var room = ZibboRoomAnimations.Instance.PresentRoom as SideRoom;
        if (room is { IsAnswering: true }) return;
        var isFirst = Photos.CurrentIndex == 0;
        base.Answer();
        if (isFirst && Tells != null && room?.Hear(Tells) is { } words) StartRoutine(Show(Large!, words));
    }

    static IEnumerator Show(SceneObject photo, Entry words)
    {
        photo.On = true;
        yield return words;
        yield return photo.PutAway();
    }
}
