namespace Orlenta.Engine;

/// <summary>Hears when the <see cref="Body"/> on the same object runs into something solid.</summary>
public interface IContact
{
    void OnContact(HitBox solid);
}

/// <summary>
/// Flies and falls together with the <see cref="HitBox"/> on its object, in steps of one length at any frame rate. Solid boxes
/// stop it, unless it was inside them already.
/// </summary>
public sealed class Body : Component
{
    const double StepSeconds = 1 / 60.0;
    const float EarthGravity = 9.81f;

    // Places are floats, so a body that stands on a box may lie in it by a hair.
    const float Touching = 0.01f;

    double behind;
    HitBox? lastContact;

    /// <summary>World units a second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>How strongly it is pulled down; 1 is what things on earth feel.</summary>
    public float Gravity { get; set; }

    bool IsResting => Speed == Vector2.Zero && Gravity == 0;

    protected internal override string? Missing => Get<HitBox>() == null ? "a HitBox" : null;

    public void Rest() => (Speed, Gravity, behind, lastContact) = (Vector2.Zero, 0, 0, null);

    protected override void Animate()
    {
        if (!IsResting) behind += World.DeltaTime;
        while (!IsResting && behind + World.Slack >= StepSeconds)
        {
            behind -= StepSeconds;
            Step();
        }
    }

    void Step()
    {
        Speed -= Vector2.UnitY * Gravity * EarthGravity * (float)StepSeconds;
        var way = Speed * World.Unit * (float)StepSeconds;
        var hit = Go(0, way.X) ?? Go(1, way.Y);
        if (hit == null) return;
        var isNew = hit != lastContact;
        lastContact = hit;
        if (isNew) Get<IContact>()?.OnContact(hit);
    }

    // Along one axis, so that it slides past what stops only the other.
    HitBox? Go(int axis, float way)
    {
        var own = Get<HitBox>()!;
        var bounds = own.StageBounds;
        HitBox? stop = null;
        foreach (var other in World.HitBoxes)
        {
            if (!other.Solid || other == own || !other.IsOn) continue;
            var solid = other.StageBounds;
            var gap = way > 0 ? solid.Min[axis] - bounds.Max[axis] : solid.Max[axis] - bounds.Min[axis];
            var isAhead = way > 0 ? gap >= -Touching && gap < way : gap <= Touching && gap > way;
            if (!isAhead || !IsBeside(bounds, solid, 1 - axis)) continue;
            (way, stop) = (gap, other);
        }
        var step = Vector2.Zero;
        step[axis] = way;
        Object.StagePlace += step;
        if (stop == null) return null;
        var speed = Speed;
        speed[axis] = 0;
        Speed = speed;
        return stop;
    }

    static bool IsBeside(Rect one, Rect other, int axis) =>
        one.Min[axis] < other.Max[axis] - Touching && one.Max[axis] > other.Min[axis] + Touching;
}
