namespace Orlenta.Shell;

/// <summary>The hand that shows what to do, over and over, until it is told to leave. Its fingertip is its place.</summary>
public sealed class PointingHand : Component
{
    const float FadeSeconds = 0.2f, PressSeconds = 0.2f, PressedScale = 0.85f, DragSeconds = 1.1f, DragPause = 0.4f;

    // Above the lower edge of the window. Upright, the hand would be mostly below it.
    const float UprightHeight = 196, LeaningHeight = 56, MostLean = 112;

    // Below what it carries it leans less, or it would lie on the next thing. With less room than this it comes from above.
    const float RoomBelow = 15, LeanBelow = 50, LeanAbove = 140, Overlap = 10;

    // Nearer to the right edge of the window than this, it comes from the left.
    const float Width = 120;

    static readonly Vector2 approach = new(50, -40);

    float mostLean = MostLean;
    bool isLeaving, wasCovered;

    public SceneObject Hand { get; set; } = null!;

    /// <summary>Holds the likeness of what it carries.</summary>
    public SceneObject Grip { get; set; } = null!;

    public static PointingHand Make(SceneObject parent, string name = "handhelp")
    {
        var hand = parent.World.Template("Prefab/Parts/HandClickHelp", parent, name);
        // In front of its own screen, and behind one that opens over that.
        if (parent.Handling<Canvas>()?.Get<Canvas>() is { Layer: Layer.Front } screen) hand.Need<Canvas>().Order += screen.Order;
        return hand.Need<PointingHand>();
    }

    public void ShowDrag(SceneObject from, SceneObject to) => StartRoutine(Drag(from, to, DragSeconds, DragPause));

    /// <summary>Takes a likeness of the thing along, and puts it exactly there.</summary>
    /// <param name="hold">
    /// Where the finger lies on it: not on a word that the child should read. Otherwise it takes hold of an edge.
    /// </param>
    /// <returns>The likeness.</returns>
    public SceneObject ShowCarry(
        SceneObject thing, SceneObject to, Vector2? hold = null, float seconds = DragSeconds, float pause = DragPause)
    {
        if (hold != null) Hand.Place += hold.Value;
        else HoldEdge(thing);
        var likeness = thing.Copy(Grip, "likeness");
        (likeness.Place, likeness.Scale) = (Vector2.Zero, Vector2.One);
        StartRoutine(Drag(thing, to, seconds, pause));
        return likeness;
    }

    public void ShowTap(SceneObject target, float pause = 0.6f)
    {
        if (target.StagePlace.X > World.StageSize.X / 2 - Width) Object.Scale = new(-1, 1);
        StartRoutine(Tap(target, pause));
    }

    public void Leave()
    {
        if (isLeaving) return;
        isLeaving = true;
        StopRoutines();
        Object.Fade(0, FadeSeconds);
        Object.Destroy(FadeSeconds);
    }

    // Under a popup it would point at nothing.
    bool IsCovered => StackManager.Existing?.PeekScreen()?.Get<Canvas>() is { Layer: Layer.Front } top
        && top.Order > Object.Need<Canvas>().Order;

    protected override void Frame()
    {
        if (IsCovered != wasCovered) Hand.Fade((wasCovered = !wasCovered) ? 0 : 1, FadeSeconds);
        var height = Hand.StagePlace.Y + World.StageSize.Y / 2;
        Hand.Turn = mostLean * Math.Clamp((UprightHeight - height) / (UprightHeight - LeaningHeight), 0, 1);
    }

    void HoldEdge(SceneObject thing)
    {
        var edge = new Vector2(0, thing.Rect.Y + Overlap);
        if (thing.StageBounds.Y + World.StageSize.Y / 2 >= RoomBelow) (Hand.Place, mostLean) = (edge, LeanBelow);
        // It turns about the middle of the thing, and is below it again when it puts it down.
        else (Hand.Place, Hand.Pivot, mostLean) = (Vector2.Zero, Hand.Pivot - edge / Hand.Size, LeanAbove);
    }

    IEnumerator Drag(SceneObject from, SceneObject to, float seconds, float pause)
    {
        while (true)
        {
            Grip.On = false;
            yield return ComeTo(from);
            yield return Hand.ScaleTo(PressedScale, PressSeconds);
            Grip.On = true;
            // Both may move meanwhile.
            yield return Object.Feed(seconds, way => Object.StagePlace = Vector2.Lerp(from.StagePlace, to.StagePlace, way))
                .Ease(Ease.SineInOut);
            yield return Hand.ScaleTo(1, PressSeconds).Delay(0.15f);
            yield return Object.Fade(0, FadeSeconds).Delay(0.2f).Ease(Ease.Linear);
            yield return new Wait(pause);
        }
    }

    IEnumerator Tap(SceneObject target, float pause)
    {
        while (true)
        {
            yield return ComeTo(target);
            yield return Hand.ScaleTo(PressedScale, PressSeconds).Ease(Ease.SineInOut).Rounds(4, Repeat.BackAndForth);
            yield return Object.Fade(0, FadeSeconds).Delay(0.2f).Ease(Ease.Linear);
            yield return new Wait(pause);
        }
    }

    Tween ComeTo(SceneObject target)
    {
        Object.StagePlace = target.StagePlace + approach * Object.Scale;
        Object.Fade(1, FadeSeconds);
        // The target may move meanwhile.
        return Object.Feed(0.35f, way => Object.StagePlace = target.StagePlace + approach * (1 - way)).Ease(Ease.QuadOut);
    }
}
