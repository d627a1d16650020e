/*
 * Reads one Keys element into pairs of time and value, and sets one value of an object from them.
 * The constructor refuses keys that are missing or out of order, which LastTime and At rely on.
 * Animator calls Show with the seconds since its state began; Show gets the value from At and puts
 * it into the object's Pose, its switch or its Group.
 */
using System.Xml.Linq;
using static Orlenta.Engine.XmlFile;

namespace Orlenta.Engine;

/// <summary>One value of one object over the time of a state, written as "time:value" pairs.</summary>
sealed class AnimatorKeys
{
    enum Keyed { X, Y, Turn, Scale, Wide, Tall, Alpha, On }

    readonly Keyed what;
    readonly Ease ease;
    readonly Vector2[] keys;

    public AnimatorKeys(XElement element)
    {
        AllowAttributes(element, "on", "of", "ease");
        Where = element;
        Path = (string?)element.Attribute("on") ?? ".";
        what = Values.OneOf<Keyed>(Text(element, "of"));
        ease = element.Attribute("ease") is { } name ? Ease.FromText(name.Value) : Ease.SineInOut;
        keys = [.. element.Value.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries).Select(ReadKey)];
        if (keys is []) throw new FormatException("<Keys> needs some, each as time:value");
        // Equal times pass, and make a jump: with "0:1 1:2 1:5" the value nears 2 and is 5 from
        // time 1 on.
        if (!keys.Select(key => key.X).SequenceEqual(keys.Select(key => key.X).Order()))
            throw new FormatException("<Keys> must stand in the order of their times");
    }

    public XElement Where { get; }
    public string Path { get; }
    public float LastTime => keys[^1].X;

    public void Show(SceneObject thing, float time)
    {
        var (value, pose) = (At(time), thing.Pose);
        // Each case changes its own part of the pose, so several Keys can share an object. Scale
        // is kept as the distance from 1: a key of 1 gives zero, as in the default pose, and 1.2
        // gives 0.2.
        thing.Pose = what switch
        {
            Keyed.X => pose with { Place = pose.Place.WithX(value) },
            Keyed.Y => pose with { Place = pose.Place.WithY(value) },
            Keyed.Turn => pose with { Turn = value },
            Keyed.Scale => pose with { Scale = new(value - 1) },
            Keyed.Wide => pose with { Scale = pose.Scale.WithX(value - 1) },
            Keyed.Tall => pose with { Scale = pose.Scale.WithY(value - 1) },
            _ => pose,
        };
        // The switch and Alpha lie outside the pose, so they keep their last value when Animator
        // resets the pose for another state.
        if (what == Keyed.On) thing.On = value > 0;
        if (what == Keyed.Alpha) (thing.Get<Group>() ?? thing.Add<Group>()).Alpha = value;
    }

    static Vector2 ReadKey(string text) => text.Split(':') is [var time, var value]
        ? new(Values.Number(time), Values.Number(value))
        : throw new FormatException($"\"{text}\" is not written as time:value");

    /// <summary>
    /// Holds the first value before the first key and the last one after the last. Between "0:0"
    /// and "2:10" with a linear ease, time 0.5 is share 0.25 and gives 2.5. A switch doesn't blend,
    /// but keeps the earlier key's value.
    /// </summary>
    float At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].X <= time + World.Slack) next++;
        if (next == 0) return keys[0].Y;
        // This key is at or before the time plus slack and the next one after it, so their
        // distance, the divisor below, is above zero.
        var before = keys[next - 1];
        if (next == keys.Length || what == Keyed.On) return before.Y;
        return float.Lerp(before.Y, keys[next].Y, ease.At((time - before.X) / (keys[next].X - before.X)));
    }
}
