using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A shape that stays put and cuts what moves inside it, as a white picture to mask with.</summary>
sealed class RigClip : Picture
{
    readonly SKPath shape;
    readonly SKRegion inside;
    readonly Rect area;

    public RigClip(SKPath shape)
    {
        this.shape = shape;
        inside = new SKRegion(shape);
        area = shape.TightBounds.ToRect().Grown(RigPiece.Rim);
    }

    public override string Name => "clip";
    public override Vector2 Size => area.Size;

    public Vector2 Corner => area.Min;

    /// <summary>Masks are dear, and most of the time a piece lies wholly inside and needs none.</summary>
    public bool Cuts(RigPiece piece, Matrix3x2 pieceToClip)
    {
        foreach (var outermost in piece.Outline)
        {
            var point = Vector2.Transform(outermost, pieceToClip);
            if (!inside.Contains((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y))) return true;
        }
        return false;
    }

    public override void Paint(SKCanvas canvas)
    {
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Save();
        canvas.Translate(-area.X, -area.Y);
        canvas.DrawPath(shape, white);
        canvas.Restore();
    }
}
