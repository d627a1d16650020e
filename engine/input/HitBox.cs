namespace Orlenta.Engine;

/// <summary>Hears of the boxes that the <see cref="HitBox"/> on the same object meets.</summary>
public interface IOverlap
{
    void OnOverlapBegin(HitBox other) { }
    void OnOverlapStay(HitBox other) { }

    /// <summary>Also when the other box was switched off or destroyed.</summary>
    void OnOverlapEnd(HitBox other) { }
}

/// <summary>An unseen rectangle that can be asked for by point and meets other boxes. Images don't hide it.</summary>
public sealed class HitBox : Component
{
    readonly List<HitBox> met = [], near = [];

    /// <summary>In the object's units; without one, the object's own size.</summary>
    public Vector2? Size { get; set; }

    /// <summary>From the middle of the object's rectangle.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Stops every <see cref="Body"/>. Others are passed through.</summary>
    public bool Solid { get; set; }

    public Rect StageBounds => Rect.Transformed(Object.ToStage);

    internal (Layer, int) Depth =>
        Object.Handling<Canvas>()?.Get<Canvas>() is { } canvas ? (canvas.Layer, canvas.Order) : default;

    Rect Rect => Rect.Around(Object.Rect.Middle + Offset, Size ?? Object.Size);

    public bool Covers(Vector2 stagePoint) => Rect.Contains(stagePoint, Object.ToStage);

    public bool Overlaps(HitBox other) => IsOn && other.IsOn && StageBounds.Overlaps(other.StageBounds);

    protected override void Enable() => World.HitBoxes.Add(this);

    protected override void Disable()
    {
        World.HitBoxes.Remove(this);
        met.Clear();
    }

    protected override void Animate()
    {
        if (Get<IOverlap>() is not { } listener) return;
        // A listener may switch boxes on and off, so they are listed first.
        near.Clear();
        near.AddRange(met);
        foreach (var box in World.HitBoxes)
            if (box != this && !met.Contains(box) && Overlaps(box)) near.Add(box);
        foreach (var box in near) Report(listener, box);
    }

    void Report(IOverlap listener, HitBox other)
    {
        if (!Overlaps(other))
        {
            if (met.Remove(other)) listener.OnOverlapEnd(other);
        }
        else if (met.Contains(other)) listener.OnOverlapStay(other);
        else
        {
            met.Add(other);
            listener.OnOverlapBegin(other);
        }
    }
}
