namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend bounces the ball three times and kicks it away.</summary>
public sealed class FootballActivity : GardenActivity
{
    const int Bounces = 3;

    int touches;

    /// <summary>Away while the friend has it.</summary>
    public SceneObject Ball { get; set; } = null!;

    public override void Hears(string name) =>
        base.Hears(name != "Play_Audio" ? name : ++touches > Bounces ? "Ball_Kick" : "Ball_Bounce");

    protected override IEnumerator Scene()
    {
        touches = 0;
        Ball.On = false;
        yield return Acts("Toy_Garden/Zb_Football_Kick");
        yield return HopOff(right: 200);
    }

    protected override void Reset() => PopIn(Ball, "TransitionParticle_FootBall");
}
