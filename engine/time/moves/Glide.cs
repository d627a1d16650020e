namespace Orlenta.Engine;

/// <summary>Takes one value of an object to a goal. When it begins, it replaces older glides of the same value.</summary>
public sealed class Glide : Tween
{
    readonly Func<Vector4> read;
    readonly Action<Vector4> write;
    Vector4 from, goal;
    bool isRelative, isBySpeed;

    internal Glide(SceneObject thing, string? property, Func<Vector4> read, Action<Vector4> write, Vector4 goal, float seconds)
        : base(thing, seconds) => (Property, this.read, this.write, this.goal) = (property, read, write, goal);

    internal string? Property { get; }
    internal bool IsUnderWay { get; private set; }
    internal bool TurnsShortestWay { get; init; }

    /// <summary>The goal counts from where the value stands when the glide begins.</summary>
    public Glide By()
    {
        isRelative = true;
        return this;
    }

    /// <summary>Its length was given as a speed, in units a second.</summary>
    public Glide AtSpeed()
    {
        isBySpeed = true;
        return this;
    }

    private protected override void Begin()
    {
        Object.World.Moves.Replace(this);
        IsUnderWay = true;
        from = read();
        if (isRelative) goal += from;
        else if (TurnsShortestWay && Repeating != Repeat.AddingUp) from.X = goal.X - MathF.IEEERemainder(goal.X - from.X, 360);
        if (isBySpeed) Seconds = Vector4.Distance(from, goal) / Seconds;
    }

    private protected override void Show(float share, int round)
    {
        if (Repeating == Repeat.BackAndForth && round % 2 == 1) share = 1 - share;
        var way = Curve.At(share) + (Repeating == Repeat.AddingUp ? round : 0);
        write(way == 1 ? goal : from + (goal - from) * way);
    }
}
