namespace Orlenta.WordGame;

/// <summary>The bird that lands beside the word, watches the child spell and flies off again.</summary>
public sealed class BirdAnimation : Visitor<BirdAnimation>
{
    const int BlinksBeforeLookingAround = 3;
    const float OutOfSight = 160, NearScale = 2.2f;

    float size;
    int blinks;
    bool isLeaving;

    public Character skeletonAnimation { get; set; } = null!;
    public Source Song { get; set; } = null!;
    public Source Wings { get; set; } = null!;
    public Clip bird_in_sound { get; set; } = null!;
    public Clip bird_out_sound { get; set; } = null!;
    public SceneObject Feathers { get; set; } = null!;

    SceneObject Body => skeletonAnimation.Object;

    /// <summary>It comes in a second, unless it is sent away before.</summary>
    public void BirdEntryAnim(SceneObject perch)
    {
        Vanish();
        StartRoutine(FlyIn(perch));
    }

    public void BirdExitAnim()
    {
        if (isLeaving) return;
        if (Body.On) StartRoutine(FlyOff());
        else StopRoutines();
    }

    protected override void Wake()
    {
        base.Wake();
        size = Body.Scale.Y;
        skeletonAnimation.Completed += BirdAnimationCompleteCallbacks;
    }

    protected override void Disable() => Vanish();

    IEnumerator FlyIn(SceneObject perch)
    {
        yield return new Wait(1);
        (Perch, blinks) = (perch, 0);
        KeepToPerch();
        // Its picture looks to the right, and it comes from there.
        (Body.On, Body.Scale, Body.Place) = (true, new(-size, size), new(320, FarCorner.Y + 20));
        Body.Move(Local.XY, Vector2.Zero, 1.65f).Ease(Ease.SineOut);
        skeletonAnimation.Play("Entry");
        Sing(bird_in_sound);
        yield return new Wait(1.5f);
        Feathers.On = true;
    }

    IEnumerator FlyOff()
    {
        isLeaving = true;
        // A quick child sends it off before it has landed.
        while (Body.IsMoving()) yield return null;
        Perch = null;
        skeletonAnimation.Play("Fly_Pose_For_Out_1");
        Sing(bird_out_sound);
        yield return new Wait(skeletonAnimation.Length);
        // Away from the board, so that it never hides the word.
        Body.Move(Scaled.XY, Body.Scale * NearScale, 2).Ease(Ease.SineIn);
        yield return Body.Move(Local.XY, new(FarCorner.X + OutOfSight, FarCorner.Y), 2).Ease(Ease.SineIn);
        Vanish();
    }

    void BirdAnimationCompleteCallbacks(Entry entry)
    {
        if (entry.Name == "Entry") Wings.Stop();
        skeletonAnimation.Play(entry.Name switch
        {
            "Idle" => "Idle_EB",
            "Idle_EB" when ++blinks % BlinksBeforeLookingAround == 0 => "Looking_Up_Down_Moment",
            "Fly_Pose_For_Out_1" or "Fly_Pose_For_Out_2" => "Fly_Pose_For_Out_2",
            _ => "Idle",
        });
    }

    void Sing(Clip song)
    {
        Song.Play(song);
        Wings.Play();
    }

    void Vanish()
    {
        StopRoutines();
        Body.StopMoves();
        Wings.Stop();
        (Body.On, Feathers.On, isLeaving, Perch) = (false, false, false, null);
    }
}
