namespace Orlenta.Modes.Rocket;

/// <summary>The rocket with all that is in it. It puts itself together whenever it is switched on.</summary>
public sealed class RocketShip : Component
{
    const float LeaveSeconds = 1.6f, OutsideY = 1300;

    // On the ground it smokes round the engine, in the air at the end of the flame.
    const float FlameLength = 75, StretchSeconds = 1.2f;

    static readonly Vector2 flameTip = new(0, -260);

    Vector2 rest, smokeRest;

    public Character Hull { get; set; } = null!;
    public Character Flame { get; set; } = null!;

    /// <summary>Smoke and sparks below the flame.</summary>
    public SceneObject Rocket_Ignition { get; set; } = null!;

    /// <summary>Zibbo's seat.</summary>
    public SceneObject rocketSpineParent { get; set; } = null!;

    public RocketModeAudio Audio { get; set; } = null!;

    public void Arrive(RocketSpineController pilot)
    {
        pilot.SitIn(rocketSpineParent);
        Flame.Object.On = Rocket_Ignition.On = false;
        Object.On = true;
        (Object.Place, Rocket_Ignition.Place) = (rest, smokeRest);
        Hull.Play("Rocket_Entry");
        Audio.Play(Audio.RocketEntry);
    }

    public void Ignite()
    {
        Perform("Rocket_Ignition");
        (Flame.Object.On, Rocket_Ignition.On) = (true, true);
        Flame.Play("Start");
        Flame.Queue("Burn", loop: true);
        Audio.Play(Audio.Rocket_Starttomove);
    }

    public void Fly()
    {
        Perform("Rocket_Flying");
        Rocket_Ignition.Move(Anchored.Y, Rocket_Ignition.Anchored.Y - FlameLength, StretchSeconds);
    }

    public void LeaveSky()
    {
        Object.Move(Anchored.Y, OutsideY, LeaveSeconds).Ease(Ease.Linear);
        Object.ShowEffect("parStar_Trail", flameTip);
        Audio.Play(Audio.EndRocketoutofScreen);
        Audio.Play(Audio.EndRocketoutofScreenMix, delay: 0.2f);
    }

    protected override void Wake() => (rest, smokeRest) = (Object.Place, Rocket_Ignition.Place);

    void Perform(string part)
    {
        Object.Need<Animator>().Trigger(part);
        Hull.Play(part, loop: part == "Rocket_Flying");
    }
}
