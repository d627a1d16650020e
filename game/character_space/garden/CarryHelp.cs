namespace Orlenta.CharacterSpace.Garden;

/// <summary>A hand that shows how a friend is carried to a toy, until the child has carried one.</summary>
public sealed class CarryHelp : Component
{
    const float CarrySeconds = 2, PauseSeconds = 3, FadeSeconds = 0.2f;

    static readonly Vector2 Grip = new(20, 110), AboveToy = new(0, 120);

    public SceneObject From { get; set; } = null!;
    public SceneObject To { get; set; } = null!;
    public SceneObject OpenHand { get; set; } = null!;

    /// <summary>With a small likeness of the friend in it.</summary>
    public SceneObject ClosedHand { get; set; } = null!;

    protected override void Enable() => StartRoutine(Show());

    protected override void Frame()
    {
        if (Device.KnowsCarrying.Value) Object.On = false;
    }

    IEnumerator Show()
    {
        while (true)
        {
            Object.StagePlace = From.StagePlace + Grip;
            Hold(false);
            yield return Object.Fade(1, FadeSeconds);
            yield return new Wait(0.4f);
            Hold(true);
            // In the garden's own units, so that it keeps its way while the child scrolls.
            var goal = Object.Parent!.FromStage(To.StagePlace) + AboveToy;
            yield return Object.Move(Local.XY, goal, CarrySeconds).Ease(Ease.SineInOut);
            Hold(false);
            yield return Object.Fade(0, FadeSeconds).Delay(0.6f);
            yield return new Wait(PauseSeconds);
        }
    }

    void Hold(bool on) => (ClosedHand.On, OpenHand.On) = (on, !on);
}
