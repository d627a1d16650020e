namespace Orlenta.WordGame;

/// <summary>
/// How Zibbo gets from his islet to the next while the pond pans: on a dolphin, under a propeller or on a surfboard, in turn.
/// </summary>
public sealed class LionRides : Component
{
    const float DolphinHeadStart = 1.2f, HeadStart = 0.5f;
    const string Riding = "Lion_Jump_On_Dolphin_2", Surfing = "Surfboard_2";

    Vector2 rest, dolphinRest;
    Routine? ride;
    int ridesTaken;

    public LionAnimationGameplay Lion { get; set; } = null!;
    public Image Shadow { get; set; } = null!;
    public Character Dolphin { get; set; } = null!;

    /// <summary>Where his feet go on the dolphin's back and on the surfboard: in the water behind the islets.</summary>
    public Vector2 Saddle { get; set; }

    public Vector2 SurfPlace { get; set; }

    /// <summary>Where the dolphin comes from and goes to, under water.</summary>
    public Vector2 DolphinComesFrom { get; set; }

    public Vector2 DolphinGoesTo { get; set; }
    public SceneObject DolphinWake { get; set; } = null!;
    public SceneObject SurfWake { get; set; } = null!;

    /// <summary>For a game above the clouds: the propeller is his only ride until the visit ends.</summary>
    public bool OnlyFlies { get; set; }

    public bool IsUnderWay => ride is { IsDone: false };

    static Gameplay_lionSound Cues => Gameplay_lionSound.Instance;

    /// <summary>Starts the next ride, and says in how many seconds he is off the ground so that the pond may pan.</summary>
    public float LionTransactionAnimation()
    {
        Settle();
        if (OnlyFlies) ridesTaken = 1;
        var turn = ridesTaken++ % 3;
        ride = StartRoutine(turn switch { 0 => RideDolphin(), 1 => Fly(), _ => Surf() });
        return turn == 0 ? DolphinHeadStart : HeadStart;
    }

    /// <summary>Him and his shadow; unseen, he goes on as he was.</summary>
    public void ShowLion(bool isShown) => Object.Need<Group>().Alpha = isShown ? 1 : 0;

    /// <summary>The shadow pales for the time of a jump.</summary>
    public void LionShadowFadeInOut()
    {
        Shadow.Fade(0.25f, 0.4f).Ease(Ease.QuadOut);
        Shadow.Fade(1, 0.35f).Delay(0.45f).Ease(Ease.QuadIn);
    }

    protected override void Wake() => (rest, dolphinRest) = (Lion.Object.Anchored, Dolphin.Object.Anchored);

    protected override void Disable()
    {
        Settle();
        ShowLion(true);
        OnlyFlies = false;
    }

    void Settle()
    {
        ride?.Stop();
        foreach (var thing in Object.Tree(alsoOff: true)) thing.StopMoves();
        (Lion.Object.Anchored, Shadow.Alpha) = (rest, 1);
        Dolphin.Object.On = DolphinWake.On = SurfWake.On = false;
    }

    IEnumerator RideDolphin()
    {
        var dolphin = Dolphin.Object;
        (dolphin.Anchored, dolphin.Turn, dolphin.On) = (DolphinComesFrom, 24, true);
        Dolphin.Play("Dolphin_Swimming", loop: true);
        dolphin.Move(Anchored.XY, dolphinRest, 0.7f).Ease(Ease.CubicOut);
        dolphin.TurnTo(0, 0.7f).Ease(Ease.SineInOut);
        Show(DolphinWake, delay: 0.2f);
        yield return new Wait(0.4f);

        Cues.DolphinCome();
        Cues.LionJumpOnDolphin();
        Lion.Play("Lion_Jump_On_Dolphin_1", Riding, Riding, Riding, "Lion_Jump_On_Dolphin_3");
        Leap(Saddle, delay: 0.14f, seconds: 0.4f);
        yield return new Wait(0.55f);

        Cues.DolphinMove();
        // The dolphin's back rises and falls with its strokes.
        yield return Lion.Object.Feed(2.55f, _ => Lion.Object.Anchored = Saddle + Dolphin.PlaceOf("root") * dolphin.Scale);

        Cues.LionJumpOnDolphin();
        Cues.DolphinMoveOncomplteSound();
        Leap(rest, delay: 0.14f, seconds: 0.4f);
        yield return new Wait(0.5f);

        dolphin.Move(Anchored.XY, DolphinGoesTo, 0.8f).Ease(Ease.QuadIn).OnEnd(() => dolphin.On = false);
        dolphin.TurnTo(-35, 0.8f).Ease(Ease.SineInOut);
        Hide(DolphinWake, delay: 0.5f);
        yield return new Wait(0.2f);
        DolphinAnimation.Instance.startDolphinJump(delay: 1.5f);
    }

    IEnumerator Fly()
    {
        // Three rounds keep him in the air until the next islet is under his feet.
        Lion.LionFanAnimation(rounds: 3);
        Shadow.Fade(0, 0.3f).Delay(0.2f).Ease(Ease.Linear);
        yield return new Wait(2.4f);

        Shadow.Fade(1, 0.3f).Delay(0.1f).Ease(Ease.Linear);
        yield return new Wait(0.6f);
    }

    IEnumerator Surf()
    {
        Cues.LionSurfBoard();
        Cues.SurfBoardWaterSound();
        Cues.LionJumpOnDolphin();
        Lion.Play("Surfboard_1", Surfing, Surfing, "Surfboard_3");
        Leap(SurfPlace, delay: 0.2f, seconds: 0.3f);
        Show(SurfWake, delay: 0.5f);
        yield return new Wait(2.1f);

        Cues.LionJumpOnDolphin();
        Leap(rest, delay: 0.15f, seconds: 0.3f);
        Hide(SurfWake, delay: 0.1f);
        yield return new Wait(0.6f);
    }

    // His animations do the up and down of a leap; this carries him across.
    void Leap(Vector2 to, float delay, float seconds)
    {
        var isLanding = to == rest;
        Lion.Object.Move(Anchored.XY, to, seconds).Delay(delay).Ease(Ease.SineInOut);
        Shadow.Fade(isLanding ? 1 : 0, seconds).Delay(delay).Ease(isLanding ? Ease.QuadIn : Ease.QuadOut);
    }

    static void Show(SceneObject wake, float delay)
    {
        (wake.On, wake.Need<Group>().Alpha) = (true, 0);
        wake.Fade(1, 0.3f).Delay(delay).Ease(Ease.Linear);
    }

    static void Hide(SceneObject wake, float delay) =>
        wake.Fade(0, 0.35f).Delay(delay).Ease(Ease.Linear).OnEnd(() => wake.On = false);
}
