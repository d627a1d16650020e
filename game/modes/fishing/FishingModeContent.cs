/*
 * Turns a tap on a fish into its scene. OnTapped sends dolphins to Dolphins, other special fish to
 * Pranks, and letter fish to a catch or a refusal. A catch runs as one routine: the hook meets the
 * fish, reels it in, swings it over the aquarium and drops it. It ends by handing control to the
 * fun level's bar or to the game, which brings the next letter or word. Catches and pranks share
 * the scene field, so one must be over before another tap counts.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Fishing;

/// <summary>What happens to a fish that is tapped.</summary>
public sealed class FishingModeContent : Component
{
    const float WrongGateTime = 1.2f, CatchRestTime = 6;
    const float ReachTime = 0.63f, ReelTime = 1, SwingTime = 1, DropTime = 0.3f, RodBackTime = 0.3f, GoOnDelay = 0.6f;

    // A fish gets smaller on its way up, and fits into the aquarium.
    const float HangingScale = 0.6f, CaughtScale = 0.42f;

    // On a slow machine the gate may open before a catch is over.
    Routine? scene;

    public FishingMode_GamePlay Game { get; set; } = null!;
    public FunLevel Fun { get; set; } = null!;
    public Pranks Pranks { get; set; } = null!;
    public DolphinTricks Dolphins { get; set; } = null!;
    public WordBoards Boards { get; set; } = null!;
    public Angler Zibbo { get; set; } = null!;
    public FishingLine Line { get; set; } = null!;

    /// <summary>A fish on the hook lies in front of all others.</summary>
    public SceneObject BB_Fish { get; set; } = null!;

    public SceneObject BB_Aquarium { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip Correct_Button_Tap { get; set; } = null!;
    public Clip Wrong_BTN { get; set; } = null!;
    public Clip AquariumSplash { get; set; } = null!;

    public void OnTapped(FishController fish)
    {
        // During the fun level RightAnswer is null, so TakesCatch alone decides. Between a catch
        // and the next question it is null too, and taps are ignored.
        if (scene is { IsDone: false } || (Game.RightAnswer == null && !Fun.TakesCatch)) return;
        fish.ShowTap();
        if (fish.Type == FishController.FishType.Dolphin) Dolphins.OnDolphinClick(fish);
        else if (fish.Type != FishController.FishType.Normal) scene = Pranks.StartRoutine(Pranks.OnSpecialFishClick(fish));
        else if (Fun.isFunLevel || fish.txtVal == Game.RightAnswer) scene = StartRoutine(RightClickAnimation(fish));
        else WrongClickAnimation(fish);
    }

    /// <summary>
    /// Leaves scene unset, so only the closed input gate holds back the next tap. The fish swims on
    /// meanwhile.
    /// </summary>
    void WrongClickAnimation(FishController fish)
    {
        GameController.Instance.DisableInputForDelay(WrongGateTime);
        Sound.PlayOnce(Wrong_BTN);
        Zibbo.Perform("Fish/Zb_N_Wrong");
        fish.Perform("No", "Swim");
    }

    IEnumerator RightClickAnimation(FishController fish)
    {
        // Counts in real time and outlasts the waits below: 0.63 + 1 + 1 + 0.3 + 0.6 = 3.53
        // seconds.
        Fun.RestFor(CatchRestTime);
        fish.StopTakingTaps();
        Sound.PlayOnce(Correct_Button_Tap);
        var count = Fun.isFunLevel ? Fun.CountCatch() : Game.OnCaught();
        if (count % 2 == 0) Gameplay_lionSound.Instance.PraiseCatch();
        Zibbo.Perform("Fish/Zb_N_Collect_Right_P");
        fish.Body.Play("See_Hook");
        // The mouth is asked for anew each frame, because the fish still swims while the hook
        // approaches.
        yield return Line.GoTo(() => fish.Mouth, ReachTime);

        // The swim has to stop first, or it would go on pulling the fish to the window's edge.
        fish.Object.StopMoves();
        fish.Object.SetParent(BB_Fish);
        fish.HideLetter();
        fish.Perform("Bite", "Hang");
        Line.Catch = fish;
        Zibbo.Perform("Fish/Zb_N_Collect_Right_Loop");
        Shrink(fish, HangingScale, ReelTime);
        yield return Line.Haul(ReelTime);

        Zibbo.Perform("Fish/Zb_N_Collect_Right_R");
        Shrink(fish, CaughtScale, SwingTime);
        Line.PullUp(0.4f);
        yield return new Wait(SwingTime);

        // Must be cleared before the drop: the line puts its catch back on the hook at each
        // frame's end.
        Line.Catch = null;
        After(RodBackTime, () => Line.Return(0.5f));
        // Listed before the new fish joins them, so that the loop below spares it.
        var earlier = BB_Aquarium.Children.ToArray();
        fish.Object.SetParent(BB_Aquarium);
        fish.Perform("Splash", "Aquarium");
        Sound.PlayOnce(AquariumSplash);
        BB_Aquarium.ShowEffect("fish_wave", new(0, 30));
        fish.Object.TurnTo(0, DropTime);
        yield return fish.Object.Move(Local.XY, Vector2.Zero, DropTime).Ease(Ease.QuadIn);

        // OnCaught has already counted this letter: after the third, the count is 3 and the index
        // 2. It has to come before GoOn, which sets the count to 0 when the word is complete.
        if (!Fun.isFunLevel) Boards.SetColorWhileCollecting(Game.localQuestionCount - 1);
        foreach (var old in earlier) old.Destroy();
        yield return new Wait(GoOnDelay);
        if (Fun.isFunLevel) Fun.UpdateProgressBar();
        else Game.GoOn();
    }

    /// <summary>
    /// Keeps the mirroring: a fish that faces right goes to (-0.6, 0.6) when it hangs, not to (0.6,
    /// 0.6), which would turn it round.
    /// </summary>
    static void Shrink(FishController fish, float scale, float seconds) =>
        fish.Object.Move(Scaled.XY, new Vector2(fish.Facing < 0 ? -scale : scale, scale), seconds).Ease(Ease.SineInOut);
}
