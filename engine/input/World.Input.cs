namespace Orlenta.Engine;

// Hands and keys. Whoever owns the world reports to Touches and Keys; the game reads them there.
public sealed partial class World
{
    public Touches Touches { get; } = new();
    public Keys Keys { get; } = new();
    public Interface Interface => field ??= new Interface(this);

    internal List<HitBox> HitBoxes { get; } = [];

    /// <summary>The window lost the focus: every touch is cancelled and every key let go.</summary>
    public void LoseFocus()
    {
        Touches.CancelAll();
        Keys.ReleaseAll();
    }

    /// <summary>The boxes at a point of the stage, the front one first, whatever images lie over them.</summary>
    public IEnumerable<HitBox> HitBoxesAt(Vector2 stagePoint) =>
        All<HitBox>().Where(box => box.IsOn && box.Covers(stagePoint)).OrderBy(box => box.Depth).Reverse();

    /// <summary>The first box that a plumb line from a point of the stage meets, solid or not.</summary>
    public HitBox? HitBoxBelow(Vector2 stagePoint) => All<HitBox>()
        .Where(box => box.IsOn && box.StageBounds is var bounds && bounds.Y <= stagePoint.Y
            && bounds.X <= stagePoint.X && bounds.Max.X >= stagePoint.X)
        .MaxBy(box => (Math.Min(box.StageBounds.Max.Y, stagePoint.Y), box.Depth));

    void StepInput()
    {
        Touches.Step();
        Keys.Step(RealTime);
        try { Interface.Step(); }
        catch (Exception fault) when (Forgives(fault)) { }
    }
}
