using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>
/// Zibbo's part. While balloons rise he waits beyond the left edge of the window and leans in to cheer, to console or to point,
/// one after the other. At the end of a level he flies in.
/// </summary>
public sealed class BalloonHost : Component
{
    // From the edge of the window. Also when he bows, nothing of him shows from where he waits.
    const float LeaningX = -45, WaitingX = -310;
    const float LeaningTurn = -60, SlideSeconds = 0.3f, PauseBetween = 0.5f, FlightSeconds = 1.2f;

    // Further left than on his islet: the board is wider than the rafts.
    static readonly Vector2 shift = new(-78, -14);

    float homeX;

    // From the window's left edge, which may move at any time; none while he is on the clouds.
    float? fromEdge;

    bool hasBegun, isOut, isLeaning, owesCheer, owesComfort;

    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    float EdgeX => Lion.Object.Parent!.FromStage(new(-World.StageSize.X / 2, 0)).X;

    /// <summary>He takes his place on the clouds, where he casts no shadow, until the visit ends.</summary>
    public void Begin()
    {
        homeX = Lion.Object.Anchored.X;
        Lion.Rides.Object.Anchored += shift;
        Lion.Rides.Shadow.Object.On = false;
        Lion.Rides.OnlyFlies = hasBegun = true;
    }

    /// <summary>Makes room for the balloons.</summary>
    public void SideStepOut()
    {
        owesCheer = owesComfort = false;
        Lion.Perform("Screen_Exit");
        Gameplay_lionSound.Instance.Lion_outSound();
        fromEdge = Lion.Object.Anchored.X - EdgeX;
        Slide(WaitingX).OnEnd(() => isOut = true);
    }

    public void Point()
    {
        if (isOut && !isLeaning) StartRoutine(LeanIn("Entry_Pointing", 4));
    }

    public void Cheer()
    {
        owesCheer = true;
        PayNext();
    }

    public void Comfort()
    {
        owesComfort = true;
        PayNext();
    }

    public IEnumerator FlyIn()
    {
        StopRoutines();
        if (isLeaning) yield return Slide(WaitingX);
        isOut = isLeaning = false;
        fromEdge = null;
        Lion.Object.StopMoves();
        (Lion.Object.Turn, Lion.Object.Anchored) = (0, Lion.Object.Anchored.WithX(EdgeX + WaitingX));
        Lion.LionFanAnimation();
        yield return Lion.Object.Move(Anchored.X, homeX, FlightSeconds).Ease(Ease.Linear);
    }

    protected override void Frame()
    {
        if (fromEdge is { } x) Lion.Object.Anchored = Lion.Object.Anchored.WithX(EdgeX + x);
    }

    protected override void Disable()
    {
        if (!hasBegun) return;
        Lion.Object.StopMoves();
        (Lion.Object.Turn, Lion.Object.Anchored) = (0, Lion.Object.Anchored.WithX(homeX));
        Lion.Rides.Shadow.Object.On = true;
        Lion.Rides.Object.Anchored -= shift;
    }

    void PayNext()
    {
        if (!isOut || isLeaning) return;
        if (owesCheer)
        {
            owesCheer = false;
            StartRoutine(LeanIn("Entry_Thumbs_Up", 4));
        }
        else if (owesComfort)
        {
            owesComfort = false;
            StartRoutine(LeanIn("Entry_Smile", 3));
        }
    }

    IEnumerator LeanIn(string animation, float seconds)
    {
        isLeaning = true;
        Lion.Object.Turn = LeaningTurn;
        Lion.Perform(animation);
        yield return Slide(LeaningX);
        yield return new Wait(seconds - SlideSeconds);
        yield return Slide(WaitingX);
        Lion.IdleAnimation();
        Lion.Object.Turn = 0;
        yield return new Wait(PauseBetween);
        isLeaning = false;
        PayNext();
    }

    Tween Slide(float x) => Lion.Object.Change("from edge", () => fromEdge!.Value, value => fromEdge = value, x, SlideSeconds)
        .Ease(Ease.Linear);
}
