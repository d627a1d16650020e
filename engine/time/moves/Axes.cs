/*
 * Pairs a name with a way to read and write numbers of an object, so that moves needn't know which
 * property they change. An Axes covers two numbers and derives an Axis for each of them. Anchored,
 * Local and OnStage share the name "place", and Moves treats glides with equal names on one object
 * as rivals.
 */
namespace Orlenta.Engine;

/// <summary>A pair of numbers of an object that a move can change.</summary>
public sealed record Axes(string Property, Func<SceneObject, Vector2> Read, Action<SceneObject, Vector2> Write)
{
    /// <summary>
    /// The other number is read again at each write and put back as it stands, so x and y can move
    /// separately: writing x = 7 over (3, 4) gives (7, 4).
    /// </summary>
    public Axis X => new($"{Property}.x", thing => Read(thing).X, (thing, x) => Write(thing, Read(thing).WithX(x)));
    public Axis Y => new($"{Property}.y", thing => Read(thing).Y, (thing, y) => Write(thing, Read(thing).WithY(y)));
}

/// <summary>One number of an object that a move can change.</summary>
public sealed record Axis(string Property, Func<SceneObject, float> Read, Action<SceneObject, float> Write);

public static class Anchored
{
    /// <summary>
    /// Static fields are set in the order of the text, so XY must stay above X and Y, which are
    /// made from it; this holds for the classes below too.
    /// </summary>
    public static readonly Axes XY = new("place", thing => thing.Anchored, (thing, place) => thing.Anchored = place);
    public static readonly Axis X = XY.X, Y = XY.Y;
}

public static class Local
{
    public static readonly Axes XY = new("place", thing => thing.Place, (thing, place) => thing.Place = place);
    public static readonly Axis X = XY.X, Y = XY.Y;
}

public static class OnStage
{
    public static readonly Axes XY = new("place", thing => thing.StagePlace, (thing, place) => thing.StagePlace = place);
    public static readonly Axis X = XY.X, Y = XY.Y;
}

public static class Sized
{
    public static readonly Axes XY = new("size", thing => thing.SizeDelta, (thing, size) => thing.SizeDelta = size);
    public static readonly Axis X = XY.X, Y = XY.Y;
}

public static class Scaled
{
    public static readonly Axes XY = new("scale", thing => thing.Scale, (thing, scale) => thing.Scale = scale);
    public static readonly Axis X = XY.X, Y = XY.Y;
}
