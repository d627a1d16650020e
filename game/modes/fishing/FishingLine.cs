namespace Orlenta.Modes.Fishing;

/// <summary>The line between Zibbo's rod and the hook, which goes to places that may move themselves.</summary>
public sealed class FishingLine : Component
{
    const float SwingSpeed = 5, ShortestLine = 40;

    Func<Vector2> goal = null!;
    Vector2 start;
    float share = 1, hangingX;

    public Character Angler { get; set; } = null!;
    public SceneObject Line { get; set; } = null!;
    public SceneObject Float { get; set; } = null!;

    /// <summary>Its place is the bend, in which a mouth hangs.</summary>
    public SceneObject Hook { get; set; } = null!;

    /// <summary>Where the line is tied on.</summary>
    public SceneObject Ring { get; set; } = null!;

    /// <summary>Heights on the stage: of the surface, and of a hook that waits.</summary>
    public float SurfaceY { get; set; }
    public float WaitingY { get; set; }

    /// <summary>What hangs from the hook.</summary>
    public FishController? Catch { get; set; }

    public Vector2 Tip => Vector2.Transform(Angler.PlaceOf("line"), Angler.Object.ToStage);

    public Vector2 Waiting => new(hangingX, WaitingY);

    public Tween Return(float seconds) => GoTo(() => Waiting, seconds);

    /// <summary>Out of the water.</summary>
    public Tween Haul(float seconds) => GoTo(() => new(hangingX, SurfaceY + ShortestLine), seconds);

    /// <summary>As high as it goes, to swing along with the rod.</summary>
    public Tween PullUp(float seconds) => GoTo(() => Tip - new Vector2(0, ShortestLine), seconds);

    /// <summary>Once there, it stays with the place, wherever that goes.</summary>
    public Tween GoTo(Func<Vector2> place, float seconds)
    {
        (start, goal, share) = (Hook.StagePlace, place, 0);
        return Object.Change("hook", () => share, value => share = value, 1, seconds).Ease(Ease.SineInOut);
    }

    /// <summary>The end that is left springs up.</summary>
    public void LoseHook()
    {
        Catch = null;
        Hook.On = Float.On = false;
        PullUp(0.2f);
    }

    public void TieHook()
    {
        Hook.On = Float.On = true;
        Return(0.6f);
    }

    protected override void Enable()
    {
        hangingX = Tip.X;
        Return(0);
        StartRoutine(Hold());
    }

    protected override void Frame() => hangingX = float.Lerp(Tip.X, hangingX, MathF.Exp(-SwingSpeed * World.DeltaTime));

    // After all else in the frame: line, hook and mouth must never part.
    IEnumerator Hold()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            Hook.StagePlace = Vector2.Lerp(start, goal(), share);
            Catch.Alive()?.HangFrom(Hook.StagePlace);
            Draw(Tip, Ring.StagePlace);
        }
    }

    void Draw(Vector2 tip, Vector2 ring)
    {
        var way = ring - tip;
        Line.StagePlace = tip;
        Line.Size = Line.Size.WithY(way.Length());
        Line.Turn = float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y));
        // The float swims where the line enters the water; out of it, it sits on the hook.
        Float.StagePlace = tip + way * Math.Clamp((tip.Y - SurfaceY) / Math.Max(1, -way.Y), 0, 1);
    }
}
