/*
 * Runs the scene of a special fish from the tap to its departure. OnSpecialFishClick notes how
 * fish and boat were, sends the hook to the mouth, and then works through the steps listed for the
 * fish's type. The steps call the small methods below, which share the caught fish and the noted
 * values, so one prank must be over before the next begins. The whale's push is the exception: an
 * event in Zibbo's animation sets it off, not a step.
 */
using static Orlenta.Modes.Fishing.FishController;

namespace Orlenta.Modes.Fishing;

/// <summary>
/// The special fish play with Zibbo when the hook comes to them. Each prank is a list of steps, by the seconds since then.
/// </summary>
public sealed class Pranks : Component
{
    const float TapRestTime = 1.5f, PushWidth = 20;
    const string Throwing = "Fish/Zb_N_Collect_Right_P", Reeling = "Fish/Zb_N_Collect_Right_Loop";

    // A friend that tugs at the line stays in view.
    const float TuggingSpeed = 0.3f, LeavingSpeed = 3;

    /// <summary>
    /// ReachTime is how long the hook takes to the mouth; RestTime and each At count from its
    /// arrival. Steps must be listed by rising At, since they are awaited in that order and an
    /// earlier one would run late.
    /// </summary>
    sealed record Prank(
        string Zibbo, string Fish, string? Sound, float ReachTime, float RestTime, params (float At, Action<Pranks> Do)[] Steps);

    /// <summary>
    /// Shared by all instances, hence the prank passed to each step. Each type sent here needs an
    /// entry, or the lookup throws. A list needs exactly one End, and after Hang also a Swim: a
    /// fish that no longer swims never leaves, and so is never replaced.
    /// </summary>
    static readonly Dictionary<FishType, Prank> all = new()
    {
        [FishType.Whale] = new("Fish/Zb_N_BigFish_Push", "Tug", "Sound/animals/whale", 0.3f, 4.4f,
            (0, prank => prank.caught.Swim(TuggingSpeed)),
            (3.4f, prank => prank.Boat.Move(Anchored.X, prank.boatX, 0.3f)),
            (3.4f, prank => prank.LetGo()),
            (4.4f, prank => prank.End())),
        [FishType.Electric] = new("Fish/Zb_N_Electric_Shock", "Tickle", null, 0.3f, 5.4f,
            (0, prank => prank.caught.Swim(TuggingSpeed)),
            (0, prank => prank.Current.On = true),
            (1.2f, prank => prank.Play("Sound/zibbo/laugh-deep")),
            (3.2f, prank => prank.Current.On = false),
            (3.2f, prank => prank.LetGo()),
            (4.2f, prank => prank.End())),
        [FishType.Crab] = new("Fish/Zb_N_Crab", "See_Hook", null, 0.3f, 4,
            (0, prank => prank.Hang()),
            (0, prank => prank.caught.Body.Play("Hang")),
            (0, prank => prank.Line.GoTo(prank.MostOfTheWayUp(), 0.8f)),
            (0.65f, prank => prank.caught.Perform("Cut", "Leave")),
            (0.9f, prank => prank.CutLine()),
            (0.9f, prank => prank.Drop()),
            (0.9f, prank => prank.End()),
            (1.5f, prank => prank.Line.TieHook()),
            (2.75f, prank => prank.caught.Swim(haste: 2))),
        [FishType.Puffer] = new(Throwing, "Fire", "Sound/air/puffs-up", 0.63f, 3.4f,
            (0, prank => prank.Hang()),
            (0, prank => prank.caught.Perform("Hang")),
            (0, prank => prank.caught.Object.TurnTo(-70 * prank.caught.Facing, 1)),
            (0, prank => prank.Zibbo.Perform(Reeling)),
            (0, prank => prank.Line.Haul(0.9f)),
            (1, prank => prank.TakeAim()),
            (1.2f, prank => prank.Spit()),
            (1.5f, prank => prank.Jet.On = true),
            (2.25f, prank => prank.Jet.On = false),
            (2.7f, prank => prank.Drop()),
            (2.7f, prank => prank.End()),
            (3.2f, prank => prank.caught.Swim(LeavingSpeed))),
    };

    /// <summary>
    /// Set at the tap and read by the steps and by OnEvent.
    /// </summary>
    FishController caught = null!;
    SceneObject panel = null!;
    Vector2 tapped, scale;
    float boatX;

    public FunLevel Fun { get; set; } = null!;
    public SceneObject Boat { get; set; } = null!;
    public Angler Zibbo { get; set; } = null!;
    public FishingLine Line { get; set; } = null!;

    /// <summary>What hangs from the hook lies in front of all others.</summary>
    public SceneObject BB_Fish { get; set; } = null!;

    /// <summary>Sparks round Zibbo's head.</summary>
    public SceneObject Current { get; set; } = null!;

    /// <summary>Water into his face.</summary>
    public SceneObject Jet { get; set; } = null!;

    /// <summary>Where the puffer fish spits it from.</summary>
    public SceneObject PufferFistPos { get; set; } = null!;

    public Source Sound { get; set; } = null!;

    public IEnumerator OnSpecialFishClick(FishController fish)
    {
        var prank = all[fish.Type];
        // Bridges the hook's way to the mouth, 0.63 seconds at most; the rest set on arrival
        // replaces it.
        Fun.RestFor(TapRestTime);
        // Pairs with End: this counts the catch as begun, End as finished.
        Fun.CountCatch();
        (caught, panel, tapped, scale) = (fish, fish.Object.Parent!, fish.Object.Anchored, fish.Object.Scale);
        boatX = Boat.Anchored.X;
        fish.StopTakingTaps();
        if (prank.Sound != null) Play(prank.Sound);
        Zibbo.Perform(prank.Zibbo);
        fish.Body.Play(prank.Fish);
        yield return Line.GoTo(() => fish.Mouth, prank.ReachTime);

        Fun.RestFor(prank.RestTime);
        var reached = World.GameTime;
        foreach (var (at, act) in prank.Steps)
        {
            // Waits only for what is left, so times don't add up: after the whale's steps at 3.4,
            // the one at 4.4 waits about one second. Steps with the same time run in the same
            // frame.
            if (!World.HasReached(reached + at)) yield return new Wait((float)(reached + at - World.GameTime));
            act(this);
        }
    }

    protected override void Enable() => Zibbo.Body.Event += OnEvent;

    protected override void Disable() => Zibbo.Body.Event -= OnEvent;

    void OnEvent(Entry _, string name)
    {
        if (name != "BigFish_Push") return;
        Play("Sound/water/whale-bumps-boat");
        Boat.Need<Animator>().Trigger("push");
        // Away from the whale, unless that came from behind.
        var isToTheRight = caught.Facing < 0 || caught.Object.StagePlace.X > Boat.StagePlace.X;
        // Reckoned from the noted place, to which the whale's step at 3.4 brings the boat back.
        Boat.Move(Anchored.X, boatX + (isToTheRight ? PushWidth : -PushWidth), 1);
    }

    void Play(string sound) => Sound.PlayOnce(Clip.OfPack(sound));

    /// <summary>
    /// For crab and puffer only. Whale and electric fish keep swimming, and the hook follows their
    /// mouth.
    /// </summary>
    void Hang()
    {
        caught.Object.StopMoves();
        caught.Object.SetParent(BB_Fish);
        Line.Catch = caught;
    }

    void LetGo()
    {
        Zibbo.Perform(Throwing, Reeling, Angler.Waiting);
        caught.Perform("Leave");
        caught.Swim(LeavingSpeed);
        Line.Return(1);
    }

    /// <summary>
    /// The place is worked out once. Reckoned anew each frame, it would move up with the hook. From
    /// a height of -100 to a waiting hook at 100 it gives 60.
    /// </summary>
    Func<Vector2> MostOfTheWayUp()
    {
        var place = Vector2.Lerp(Line.Hook.StagePlace, Line.Waiting, 0.8f);
        return () => place;
    }

    /// <summary>
    /// LoseHook also lets go of the catch; TieHook brings the hook back 0.6 seconds later.
    /// </summary>
    void CutLine()
    {
        Play("Sound/touch/claw-snips");
        Line.LoseHook();
    }

    /// <summary>Back to the depth it came from.</summary>
    void Drop()
    {
        Free();
        caught.Object.TurnTo(0, 0.2f).Delay(0.2f);
        // Undoes the scale that TakeAim set, so the puffer faces its old way again before it swims
        // on. Only the height is restored below, as the swim continues from any x.
        caught.Object.Move(Scaled.XY, scale, 0.2f).Delay(0.3f);
        caught.Object.Move(Anchored.Y, tapped.Y, 0.3f).Delay(0.2f).Ease(Ease.QuadIn);
    }

    /// <summary>
    /// Without clearing the catch, the line would keep pulling the fish to the hook. The puffer
    /// comes through here twice, from TakeAim and from Drop.
    /// </summary>
    void Free()
    {
        Line.Catch = null;
        caught.Object.SetParent(panel);
    }

    void TakeAim()
    {
        Free();
        Zibbo.Perform("Fish/Zb_N_Water_Face");
        // Full size and facing left, whichever way it swam.
        caught.Object.Scale = Vector2.One;
        caught.Object.TurnTo(0, 0.2f);
        caught.Object.Move(OnStage.XY, PufferFistPos.StagePlace, 0.3f).Ease(Ease.BackOut);
        Line.Return(0.6f);
    }

    void Spit()
    {
        Play("Sound/water/squirt");
        caught.Perform("splash", "Swim");
    }

    /// <summary>
    /// May come before the last step: the crab's bar fills from 0.9 on, while the crab leaves at
    /// 2.75. Its rest time of 4 still holds off the next catch.
    /// </summary>
    void End() => Fun.UpdateProgressBar();
}
