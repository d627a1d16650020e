namespace Orlenta.Engine;

/// <summary>What every character does by itself on top of its motions: it breathes and blinks, and loose parts trail.</summary>
sealed class Life(Rig rig)
{
    const float BreathSeconds = 2, BreathDepth = 0.02f;
    const float BlinkEvery = 4, BlinkPlay = 1, BlinkSeconds = 0.12f;

    // Friends must not breathe and blink in step, and looking at them must not use up the world's chance.
    static readonly PerWorld<int> born = new();

    readonly double headStart = Dice.Scatter(born.Value++) * BlinkEvery;
    readonly int body = rig.JointOf("body"), eyes = rig.JointOf("eyes");
    readonly Trail[] trails = Trail.Of(rig);

    public void Add(Joint[] joints, double now, bool mayBlink)
    {
        Breathe(joints, now);
        if (mayBlink && IsBlinking(now + headStart) && rig.CanShow(eyes, "closed")) joints[eyes].Drawing ??= "closed";
        foreach (var trail in trails) trail.Follow(joints, now);
    }

    public void Breathe(Joint[] joints, double now)
    {
        var breath = (float)(0.5 - 0.5 * Math.Cos(Math.Tau * (now + headStart) / BreathSeconds));
        if (body >= 0) joints[body].Apply(Aspect.Tall, 1 + BreathDepth * breath);
    }

    static bool IsBlinking(double age)
    {
        var round = Math.Floor(age / BlinkEvery);
        return age - round * BlinkEvery - (BlinkEvery / 2 + Dice.Scatter(round) * BlinkPlay) is >= 0 and < BlinkSeconds;
    }
}
