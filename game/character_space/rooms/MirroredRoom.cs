namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Where the device's settings allow it, the things of a room have changed sides in every other run of the game.</summary>
public sealed class MirroredRoom : Component
{
    static readonly PerWorld<bool?> isMirrored = new();

    public SceneObject[] Things { get; set; } = [];

    protected override void Wake()
    {
        isMirrored.Value ??= Device.MirrorsRoom.Value && Constants.GetRandomBoolean;
        if (isMirrored.Value != true) return;
        foreach (var thing in Things) thing.Anchored *= new Vector2(-1, 1);
    }
}
