namespace Orlenta.Engine;

/// <summary>The words with which moves begin. Unless told otherwise they ease out exponentially, on game time.</summary>
public static class Moving
{
    public static Glide Move(this SceneObject thing, Axes axes, Vector2 to, float seconds) => new(
        thing, axes.Property, () => new(axes.Read(thing), 0, 0), value => axes.Write(thing, value.AsVector2()),
        new(to, 0, 0), seconds);

    public static Glide Move(this SceneObject thing, Axis axis, float to, float seconds) =>
        thing.Change(axis.Property, () => axis.Read(thing), value => axis.Write(thing, value), to, seconds);

    public static Glide ScaleTo(this SceneObject thing, float to, float seconds) =>
        thing.Move(Scaled.XY, new Vector2(to), seconds);

    /// <summary>Takes the shortest way; <c>By()</c> turns as far as it is told.</summary>
    public static Glide TurnTo(this SceneObject thing, float degrees, float seconds) =>
        new(thing, "turn", () => Number(thing.Turn), value => thing.Turn = value.X, Number(degrees), seconds)
        {
            TurnsShortestWay = true,
        };

    /// <summary>Fades the object with everything below it.</summary>
    public static Glide Fade(this SceneObject thing, float alpha, float seconds)
    {
        var group = thing.Get<Group>() ?? thing.Add<Group>();
        return thing.Change("group alpha", () => group.Alpha, value => group.Alpha = value, alpha, seconds);
    }

    /// <summary>The same from nothing, whatever it was before.</summary>
    public static Glide FadeIn(this SceneObject thing, float seconds)
    {
        (thing.Get<Group>() ?? thing.Add<Group>()).Alpha = 0;
        return thing.Fade(1, seconds);
    }

    public static Glide Fade(this Graphic graphic, float alpha, float seconds) =>
        graphic.Object.Change("alpha", () => graphic.Alpha, value => graphic.Alpha = value, alpha, seconds);

    public static Glide Tint(this Graphic graphic, Color color, float seconds) => new(
        graphic.Object, "color", () => graphic.Color.ToVector(), value => graphic.Color = Color.FromVector(value),
        color.ToVector(), seconds);

    public static Glide FillTo(this Image image, float fill, float seconds) =>
        image.Object.Change("fill", () => image.Fill, value => image.Fill = value, fill, seconds);

    /// <summary>Glides any number that belongs to the object; a newer change of the same name replaces it.</summary>
    public static Glide Change(
        this SceneObject thing, string? name, Func<float> read, Action<float> write, float to, float seconds) =>
        new(thing, name, () => Number(read()), value => write(value.X), Number(to), seconds);

    /// <summary>Hands a setter the numbers from 0 to 1, for paths and whatever else has no word of its own.</summary>
    public static Glide Feed(this SceneObject thing, float seconds, Action<float> setter) =>
        thing.Change(null, () => 0, setter, 1, seconds);

    /// <summary>Swings out to the strength and dies down. Elasticity is how far it swings back past its rest.</summary>
    public static Tween Punch(
        this SceneObject thing, Jolted what, Vector2 strength, float seconds, int vibrations = 10, float elasticity = 1)
    {
        var swings = Math.Max(1, (int)(vibrations * seconds));
        return new Jolt(thing, what, seconds, share =>
        {
            var swing = MathF.Sin(share * swings * MathF.PI) * Math.Min(1, (1 - share) / (1 - 0.5f / swings));
            return strength * (swing < 0 ? swing * elasticity : swing);
        });
    }

    /// <summary>Jumps from side to side, each time in a somewhat different direction. A turn takes the strength's X.</summary>
    public static Tween Shake(
        this SceneObject thing, Jolted what, Vector2 strength, float seconds, int vibrations = 10,
        float randomness = 90, bool fades = true)
    {
        var stops = new Vector2[Math.Max(2, (int)(vibrations * seconds)) + 1];
        var angle = 180f;
        for (var i = 1; i < stops.Length - 1; i++)
        {
            angle += 180 + thing.World.Random.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            stops[i] = new Vector2(cos, sin) * strength * (fades ? 1 - (i - 1f) / (stops.Length - 1) : 1);
        }
        return new Jolt(thing, what, seconds, share =>
        {
            var at = share * (stops.Length - 1);
            var stop = Math.Min((int)at, stops.Length - 2);
            return Vector2.Lerp(stops[stop], stops[stop + 1], Ease.SineInOut.At(at - stop));
        });
    }

    /// <summary>Shows the object as many times as wide and tall as it is, for each share of the time.</summary>
    public static Tween Stretch(this SceneObject thing, float seconds, Func<float, Vector2> times) =>
        new Jolt(thing, Jolted.Scale, seconds, share => times(share) - Vector2.One);

    /// <summary>A sequence that lives and ends with the object.</summary>
    public static Sequence Sequence(this SceneObject thing) => new(thing);

    public static void StopMoves(this SceneObject thing) => thing.World.Moves.Stop(thing);

    public static bool IsMoving(this SceneObject thing) => thing.World.Moves.IsMoving(thing);

    static Vector4 Number(float value) => new(value, 0, 0, 0);
}
