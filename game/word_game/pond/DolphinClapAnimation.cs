namespace Orlenta.WordGame;

/// <summary>The dolphin in front, which claps for a finished word and dances until the child goes on.</summary>
public sealed class DolphinClapAnimation : PondDolphin<DolphinClapAnimation>
{
    const string Clapping = "Dolphin_Front_Jump_Clapping", Diving = "Dolphin_Front_Dance_3";
    const string Dancing = "Dolphin_Front_Dance_2";

    // It stands upright in the water.
    bool isClapping;

    /// <summary>Lies before the cut at the water line for as long as it is out.</summary>
    public SceneObject Foam { get; set; } = null!;

    /// <summary>Not while the big dolphin is in the air: one at a time.</summary>
    public void Clap()
    {
        if (DolphinBigAnimation.Instance.IsOut) return;
        Rise(Clapping);
        ShowTrail("fin", delay: 0.2f, seconds: 1.2f);
        Cues.DolphinHappyVoice();
        StartRoutine(Applaud());
    }

    /// <summary>One that still claps goes on dancing, instead of diving only to leap out again.</summary>
    public void Dance(float delay = 0)
    {
        if (!isClapping)
        {
            After(delay, () => StartDance(isAside: false));
            return;
        }
        StopApplause();
        skeletonAnimation.Play(Dancing, loop: true);
    }

    public void DanceAside(float delay) => After(delay, () => StartDance(isAside: true));

    public void EndDance()
    {
        CancelCalls();
        if (!IsOut || skeletonAnimation.Current?.Name is Clapping or Diving) return;
        skeletonAnimation.Play(Diving);
        StartRoutine(Submerge(after: 0.45f));
    }

    // The foam keeps to the part of the body that is in the water.
    protected override void Frame()
    {
        if (!IsOut) return;
        var bone = skeletonAnimation.Current?.Name == Diving ? "root" : "rear";
        Foam.Place = new(float.Lerp(Foam.Place.X, skeletonAnimation.PlaceOf(bone).X * Body.Scale.X, 0.25f), 0);
    }

    protected override void Disable()
    {
        base.Disable();
        CancelCalls();
        StopApplause();
        Foam.StopMoves();
        Foam.On = false;
    }

    void StartDance(bool isAside)
    {
        Rise("Dolphin_Front_Dance_1", isAside);
        skeletonAnimation.Queue(Dancing, loop: true);
    }

    void Rise(string animation, bool isAside = false)
    {
        StopApplause();
        Surface(animation, isAside);
        Foam.StopMoves();
        (Foam.On, Foam.Scale, Foam.Place) = (true, Vector2.Zero, Vector2.Zero);
        Foam.ScaleTo(1, 0.3f).Ease(Ease.BackOut);
    }

    IEnumerator Applaud()
    {
        isClapping = true;
        yield return new Wait(0.3f);
        Cues.DolphinClap();
        yield return new Wait(1.1f);
        isClapping = false;
        yield return Submerge(after: 0.3f);
    }

    void StopApplause()
    {
        StopRoutines();
        isClapping = false;
    }

    IEnumerator Submerge(float after)
    {
        yield return new Wait(after);
        Splash(Foam.Place.X);
        yield return Foam.ScaleTo(0, 0.25f).Delay(0.2f).Ease(Ease.QuadIn);
        Body.On = Foam.On = false;
    }
}
