namespace Orlenta.WordGame;

/// <summary>The dolphin in front, which claps for a finished word and dances until the child goes on.</summary>
public sealed class DolphinClapAnimation : PondDolphin<DolphinClapAnimation>
{
    const string Clapping = "Dolphin_Front_Jump_Clapping", Diving = "Dolphin_Front_Dance_3";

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

    public void Dance(float delay = 0) => After(delay, () => StartDance(isAside: false));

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
        Foam.StopMoves();
        Foam.On = false;
    }

    void StartDance(bool isAside)
    {
        Rise("Dolphin_Front_Dance_1", isAside);
        skeletonAnimation.Queue("Dolphin_Front_Dance_2", loop: true);
    }

    void Rise(string animation, bool isAside = false)
    {
        StopRoutines();
        Surface(animation, isAside);
        Foam.StopMoves();
        (Foam.On, Foam.Scale, Foam.Place) = (true, Vector2.Zero, Vector2.Zero);
        Foam.ScaleTo(1, 0.3f).Ease(Ease.BackOut);
    }

    IEnumerator Applaud()
    {
        yield return new Wait(0.3f);
        Cues.DolphinClap();
        yield return Submerge(after: 1.4f);
    }

    IEnumerator Submerge(float after)
    {
        yield return new Wait(after);
        Splash(Foam.Place.X);
        yield return Foam.ScaleTo(0, 0.25f).Delay(0.2f).Ease(Ease.QuadIn);
        Body.On = Foam.On = false;
    }
}
