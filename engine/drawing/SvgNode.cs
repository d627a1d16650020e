using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A group or a path of a drawing, ready to be painted.</summary>
public sealed class SvgNode
{
    public string Id { get; init; } = "";

    /// <summary>Where a character's part turns, in its own units.</summary>
    public Vector2? Pivot { get; init; }

    public Matrix3x2 Transform { get; init; } = Matrix3x2.Identity;
    public float Opacity { get; init; } = 1;
    public bool IsHidden { get; init; }
    public SKPath? Clip { get; init; }
    public SKPath? Path { get; init; }
    public SKPaint? Fill { get; init; }
    public SKPaint? Stroke { get; init; }
    public SvgNode[] Children { get; init; } = [];

    /// <summary>How far its outline reaches beyond its path.</summary>
    public float StrokeReach => (Stroke?.StrokeWidth ?? 0) / 2;

    /// <summary>Around all that it paints, in its parent's units.</summary>
    public Rect Bounds
    {
        get
        {
            var own = Path?.TightBounds.ToRect().Grown(StrokeReach)
                ?? Children.Select(child => child.Bounds).DefaultIfEmpty().Aggregate((all, next) => all.Join(next));
            if (Clip?.TightBounds.ToRect() is { } clip && clip.Overlaps(own)) own = own.Cut(clip);
            return own.Transformed(Transform);
        }
    }

    public void Paint(SKCanvas canvas)
    {
        if (IsHidden) return;
        var depth = canvas.Save();
        canvas.Concat(Transform.ToSkia());
        if (Clip != null) canvas.ClipPath(Clip, antialias: true);
        if (Opacity < 1)
        {
            using var veil = new SKPaint { ColorF = new SKColorF(0, 0, 0, Opacity) };
            var reach = 2 * Stroke?.StrokeWidth ?? 0;
            if (Path != null) canvas.SaveLayer(SKRect.Inflate(Path.Bounds, reach, reach), veil);
            else canvas.SaveLayer(veil);
        }
        if (Fill != null) canvas.DrawPath(Path, Fill);
        if (Stroke != null) canvas.DrawPath(Path, Stroke);
        foreach (var child in Children) child.Paint(canvas);
        canvas.RestoreToCount(depth);
    }
}
