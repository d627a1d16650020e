using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Neighbouring paths of a rig that never move against each other, as one picture just large enough for them.</summary>
sealed class RigPiece : Picture
{
    /// <summary>A clear rim, so that a turned piece has soft edges.</summary>
    public const float Rim = 3;

    const int Directions = 24;
    const float SampleStep = 3;

    readonly SvgNode[] nodes;
    readonly Rect area;

    public RigPiece(string name, SvgNode[] nodes)
    {
        (Name, this.nodes) = (name, nodes);
        area = nodes.Select(node => node.Bounds).Aggregate((all, next) => all.Join(next)).Grown(Rim);
    }

    public override string Name { get; }
    public override Vector2 Size => area.Size;

    /// <summary>Its upper left corner in the rig's file.</summary>
    public Vector2 Corner => area.Min;

    /// <summary>Its outermost points all round, in the rig's file.</summary>
    public Vector2[] Outline => field ??= FindOutline();

    public override void Paint(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-area.X, -area.Y);
        foreach (var node in nodes) node.Paint(canvas);
        canvas.Restore();
    }

    static IEnumerable<(Vector2 Point, float Reach)> Samples(SvgNode node) => node.Children.SelectMany(Samples)
        .Concat(node.Path == null ? [] : Along(node.Path).Select(point => (Point: point, Reach: node.StrokeReach)))
        .Select(sample => (Vector2.Transform(sample.Point, node.Transform), sample.Reach));

    static IEnumerable<Vector2> Along(SKPath path)
    {
        using var measure = new SKPathMeasure(path);
        do
        {
            for (var way = 0f; way < measure.Length + SampleStep; way += SampleStep)
                if (measure.GetPosition(way, out var point)) yield return new Vector2(point.X, point.Y);
        }
        while (measure.NextContour());
    }

    Vector2[] FindOutline()
    {
        var samples = nodes.SelectMany(Samples).ToArray();
        return [.. Enumerable.Range(0, Directions)
            .Select(step => new Vector2(MathF.Cos(step * MathF.Tau / Directions), MathF.Sin(step * MathF.Tau / Directions)))
            .Select(outwards => samples.Select(sample => sample.Point + outwards * sample.Reach).DefaultIfEmpty(area.Middle)
                .MaxBy(point => Vector2.Dot(point, outwards)))];
    }
}
