namespace Orlenta.Parents;

/// <summary>Points at the Add button until a child has been named. Any press or key sends it away.</summary>
public sealed class FirstChildHint : Component, IClick
{
    const float FadeSeconds = 0.3f;

    PointingHand? hand;

    public SceneObject Fingertip { get; set; } = null!;

    /// <summary>False when it has gone already.</summary>
    public bool Leave()
    {
        if (hand == null) return false;
        hand.Leave();
        hand = null;
        Object.Need<Group>().Catches = false;
        Object.Fade(0, FadeSeconds).OnEnd(() => Object.On = false);
        return true;
    }

    void IClick.OnPointerClick(Pointer pointer) => Leave();

    // The keyboard can't reach what the hint covers.
    protected override void Frame()
    {
        if (World.Keys.AnyWentDown) Leave();
    }

    protected override void Start()
    {
        Object.Fade(1, FadeSeconds);
        hand = PointingHand.Make(Object.Parent!);
        After(Object.Above<WindowTransition>()!.SlideInTime, () => hand?.ShowTap(Fingertip));
    }
}
