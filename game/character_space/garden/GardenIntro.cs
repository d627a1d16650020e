namespace Orlenta.CharacterSpace.Garden;

/// <summary>The opening of each visit: Zibbo runs out of his room into the garden, skids, and calls Obbi.</summary>
public sealed class GardenIntro : Component
{
    const float StopX = 650, SkidWidth = 144, DoorpostWidth = 60;

    // He sets off a moment late, and the way through the room takes as long as the one into the garden.
    const float Hesitation = 0.2f, RunSeconds = 1.5f, PanSeconds = 0.6f;

    // What his merry steps cover in a second.
    const float SkippingSpeed = 130;

    const float CarrySeconds = 2, CarryPause = 3;

    static readonly Vector2 belly = new(0, 100);

    public GardenFriend Zibbo { get; set; } = null!;
    public GardenFriend Obbi { get; set; } = null!;

    /// <summary>Covers the view until he has left it.</summary>
    public SceneObject Room { get; set; } = null!;

    /// <summary>Where a hand shows how to put him, until the child has carried somebody.</summary>
    public GardenActivity Plane { get; set; } = null!;

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    protected override void Wake() => Zibbo.Character.Event += (_, name) =>
    {
        if (name == "Zibbo_running_break_skid_1") Zibbo.Object.ShowEffect("dust_skidIntro");
    };

    protected override void Enable()
    {
        Garden.EnableDisbaleScrollHandle(false);
        StartRoutine(ZibboComes());
        StartRoutine(ObbiWatches());
    }

    IEnumerator ZibboComes()
    {
        var running = Zibbo.Acts("Toy_Garden/Running_Going_To Garden");
        After(0.1f, () => Zibbo.Says("lets go_Starting"));
        // The canvas takes the garden's shape in its first frame.
        yield return null;
        var (width, stop) = (Garden.Viewport.Size.X, StopX - Garden.FirstX);
        Garden.Content.Anchored = new(width, 0);
        yield return Run(width / 2, RunSeconds).Delay(Hesitation);

        // The view follows him out of the door.
        AudioControlNewCC.Instance.StartBackgroundAudioClip();
        Room.Move(Anchored.X, -width - DoorpostWidth, PanSeconds).Ease(Ease.Linear).OnEnd(() => Room.Destroy());
        Garden.Content.Move(Anchored.X, 0, PanSeconds).Ease(Ease.Linear);
        yield return Run(stop - SkidWidth, PanSeconds);
        Run(stop, RunSeconds - PanSeconds);
        yield return running;

        yield return Zibbo.Acts("Common/Happy_Walk/Zb_Idle_To_Happy_Walk_Left");
        var scrolling = Garden.ScrollTo(Garden.FirstX, Garden.FirstX / SkippingSpeed);
        while (!scrolling.IsDone) yield return Zibbo.Acts("Common/Happy_Walk/Zb_Happy_Walk_Left");
        Garden.Ground.Take(Zibbo.Object);
        Garden.EnableDisbaleScrollHandle(true);
        yield return Zibbo.Acts("Common/Happy_Walk/Zb_Happy_Walk_Left_R");

        yield return Zibbo.Acts("Zb_Hi_Im_Zibbo");
        StartRoutine(ObbiAnswers());
        yield return Zibbo.Acts("Vocals/Zb_Hey_Obbi");
        Zibbo.Rest();
        if (!Device.KnowsCarrying.Value) yield return ShowHowToCarry();
    }

    IEnumerator ShowHowToCarry()
    {
        var hand = PointingHand.Make(Garden.Content);
        var likeness = hand.ShowCarry(Zibbo.Character.Object, Plane.Seats[0], hold: belly, CarrySeconds, CarryPause);
        likeness.Need<Character>().Play("Toy_Garden/Zb_Hanging", loop: true);
        yield return Wait.Until(() => Device.KnowsCarrying.Value);
        hand.Leave();
    }

    Tween Run(float x, float seconds) => Zibbo.Object.Move(Anchored.X, x, seconds).Ease(Ease.Linear);

    IEnumerator ObbiWatches()
    {
        foreach (var look in (string[])["_P", "_EB", "", "_R"]) yield return Obbi.Acts($"Look_Right/Zb_N_Look_Right{look}");
    }

    IEnumerator ObbiAnswers()
    {
        yield return Obbi.Acts("Vocals/Zb_Hey_Obbi");
        yield return Obbi.Acts("Vocals/Zb_yes_Zibbo _OBBI");
        Obbi.Rest();
    }
}
