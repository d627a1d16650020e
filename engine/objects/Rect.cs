namespace Orlenta.Engine;

/// <summary>An upright rectangle; X and Y are its smallest corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Middle => Min + Size / 2;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    public static Rect Around(Vector2 middle, Vector2 size) => Between(middle - size / 2, middle + size / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= X + Width && point.Y >= Y && point.Y <= Y + Height;
    public bool Contains(Rect other) => Contains(other.Min) && Contains(other.Max);

    /// <summary>The same for a rectangle as it is shown. Nothing lies in one that is scaled to nothing.</summary>
    public bool Contains(Vector2 point, Matrix3x2 shownBy) =>
        Matrix3x2.Invert(shownBy, out var back) && Contains(Vector2.Transform(point, back));

    public bool Overlaps(Rect other) => !Cut(other).IsEmpty;

    public Rect Cut(Rect other) => Between(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
    public Rect Join(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    public Rect Grown(float by) => Between(Min - new Vector2(by), Max + new Vector2(by));

    public Rect Rounded() => Between(Rounded(Min), Rounded(Max));

    /// <summary>Edges often lie exactly on a half, so the tie is put beside it: two that nearly meet are rounded alike.</summary>
    public static Vector2 Rounded(Vector2 corner) => Vector2.Round(corner + new Vector2(0.013f));

    /// <summary>The smallest upright rectangle around the transformed one.</summary>
    public Rect Transformed(Matrix3x2 by)
    {
        var size = Vector2.Abs(new Vector2(by.M11, by.M12)) * Width + Vector2.Abs(new Vector2(by.M21, by.M22)) * Height;
        return Around(Vector2.Transform(Middle, by), size);
    }
}
