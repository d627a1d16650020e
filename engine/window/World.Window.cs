namespace Orlenta.Engine;

/// <summary>A mouse pointer: a picture, a pixel to a unit, and the point of it that points.</summary>
public sealed record Cursor(Picture Picture, Vector2 HotSpot);

// What a world and its window tell each other beyond pictures, sound and input.
public sealed partial class World
{
    /// <summary>Without one the system's arrow shows.</summary>
    public Cursor? Cursor { get; set; }

    public bool IsFullScreen { get; internal set; }

    /// <summary>The system doesn't darken the screen while nobody touches anything.</summary>
    public bool StaysAwake { get; set; }
}
