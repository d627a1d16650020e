namespace Orlenta.Engine;

/// <summary>
/// How an object looked when it ended. It can still slide, shrink or fade away, while nothing of the object acts any more.
/// </summary>
public sealed class LastLook : Graphic
{
    Quad[] quads = [];
    bool isSettled;

    /// <param name="beside">It stands in front of this object, and so can outlast it.</param>
    /// <param name="without">A part that is left out, because it goes its own way.</param>
    public static SceneObject Of(SceneObject thing, SceneObject beside, SceneObject? without = null)
    {
        var world = thing.World;
        var look = world.Make($"Last look of {thing.Name}", beside.Parent);
        (look.Index, look.StagePlace) = (beside.Index + 1, thing.StagePlace);
        if (thing.Handling<Canvas>()?.Get<Canvas>() is { } canvas)
            look.Add(new Canvas { Layer = canvas.Layer, Order = canvas.Order });
        var shown = look.Add<LastLook>();
        shown.quads = new DrawList().Of(world, graphic =>
            graphic.Object.IsInside(thing) && (without == null || !graphic.Object.IsInside(without))).ToArray();
        shown.StartRoutine(shown.SettleAtFrameEnd());
        return look;
    }

    protected override void Draw(DrawList list, Rect rect)
    {
        Settle();
        foreach (var quad in quads) list.Add(quad);
    }

    IEnumerator SettleAtFrameEnd()
    {
        yield return Wait.FrameEnd;
        Settle();
    }

    // From places in the window to the object's own. Not at once: what is uncovered may give the canvases another scale in the same
    // frame, and the look stays as large as it was.
    void Settle()
    {
        if (isSettled) return;
        isSettled = true;
        var fromWindow = (Object.ToStage * World.StageToWindow).Inverse();
        quads = Array.ConvertAll(quads, quad => quad.On(fromWindow));
    }
}
