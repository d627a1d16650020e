namespace Orlenta.WordGame;

/// <summary>The frog that comes out of the water, hops from pad to pad and dives in again.</summary>
public sealed class FrogAnimation : Component
{
    // He crouches first; only the rest of a hop carries him.
    const float CrouchSeconds = 0.15f, FlightSeconds = 0.35f;

    public Character skeletonAnimation { get; set; } = null!;
    public SceneObject Mouth { get; set; } = null!;
    public Source Sound { get; set; } = null!;
    public Clip frog_jump { get; set; } = null!;

    /// <summary>Where he dives, from the last pad.</summary>
    public Vector2 DiveBy { get; set; }

    public IEnumerator HopOnto(LotusPad pad)
    {
        Object.ShowTrail(skeletonAnimation, "root", CrouchSeconds, FlightSeconds);
        yield return Hop(pad.Object.Place);
        pad.Dip();
    }

    public IEnumerator SayLetter()
    {
        skeletonAnimation.Play("Idle_EB");
        Mouth.ShowEffect("frog_glitters");
        yield return new Wait(skeletonAnimation.Length);
    }

    public IEnumerator Dive()
    {
        Object.ScaleTo(0, 0.2f).Delay(0.46f).Ease(Ease.QuadIn).OnEnd(() => Object.Destroy());
        yield return Hop(Object.Place + DiveBy);
        Splash();
    }

    protected override void Enable()
    {
        Object.Scale = Vector2.Zero;
        Object.ScaleTo(1, 0.25f).Delay(0.05f).Ease(Ease.QuadOut);
        Splash();
    }

    Tween Hop(Vector2 to)
    {
        skeletonAnimation.Play("Jump");
        After(0.2f, () => Sound.PlayOnce(frog_jump));
        return Object.Move(Local.XY, to, FlightSeconds).Delay(CrouchSeconds).Ease(Ease.QuadOut);
    }

    void Splash()
    {
        Gameplay_lionSound.Instance.DolphinSpalshJump();
        Object.Parent!.ShowEffect("frog_wave", Object.Place);
    }
}
