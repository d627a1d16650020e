namespace Orlenta.Rewards;

/// <summary>One of the band: marches in playing, turns to the child and greets her, then marches on.</summary>
public sealed class Marcher : Component
{
    const float Speed = 100, WayIn = 900, FlightSpeed = 250;

    // Up and out of any window, over the hats of the others.
    static readonly Vector2 flightWay = new(700, 700);

    public Character Body { get; set; } = null!;

    /// <summary>Seconds until it sets off.</summary>
    public float Delay { get; set; }

    /// <summary>The animations of its march, played in turn.</summary>
    public string[] Steps { get; set; } = [];

    public string TurnToChild { get; set; } = "";
    public string Welcome { get; set; } = "";
    public string TurnBack { get; set; } = "";

    /// <summary>What it says as it greets.</summary>
    public Clip? Praise { get; set; }

    /// <summary>How far it marches after the greeting.</summary>
    public float WayOut { get; set; }

    /// <summary>Who can fly leaves the road after that, with these animations in turn.</summary>
    public string[] Flight { get; set; } = [];

    /// <summary>Sounds once in every round of its steps, so many seconds into it.</summary>
    public Source Instrument { get; set; } = null!;

    public float TuneDelay { get; set; }

    /// <summary>They rise from the instrument while it marches.</summary>
    public Effect? Notes { get; set; }

    protected override void Start() => StartRoutine(Perform());

    IEnumerator Perform()
    {
        Body.Play(Steps[0]);
        yield return new Wait(Delay);
        yield return March(WayIn);

        Halt();
        yield return Play(TurnToChild);
        Instrument.PlayOnce(Praise);
        yield return Play(Welcome);
        yield return Play(TurnBack);

        Notes?.Object.On = false;
        yield return March(WayOut);
        if (Flight.Length > 0) yield return FlyAway();
    }

    void Halt()
    {
        StopRoutine(nameof(Step));
        CancelCalls();
        Instrument.Stop();
        Notes?.StopEmission();
    }

    IEnumerator FlyAway()
    {
        Halt();
        Object["Shadow"].ScaleTo(0, 0.15f);
        Object.Move(Local.XY, flightWay, flightWay.Length() / FlightSpeed).By().Ease(Ease.Linear);
        while (true)
            foreach (var beat in Flight) yield return Play(beat);
    }

    Tween March(float way)
    {
        Notes?.Object.On = true;
        StartRoutine(Step());
        return Object.Move(Local.X, way, way / Speed).By().Ease(Ease.Linear);
    }

    IEnumerator Step()
    {
        while (true)
        {
            After(TuneDelay, Instrument.Play);
            foreach (var step in Steps) yield return Play(step);
        }
    }

    Wait Play(string animation)
    {
        Body.Play(animation);
        return new Wait(Body.Length);
    }
}
