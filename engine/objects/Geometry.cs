namespace Orlenta.Engine;

public static class Geometry
{
    public static Vector2 WithX(this Vector2 point, float x) => point with { X = x };
    public static Vector2 WithY(this Vector2 point, float y) => point with { Y = y };

    /// <summary>What is scaled to nothing has no way back; it then counts as not transformed at all.</summary>
    public static Matrix3x2 Inverse(this Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var back) ? back : Matrix3x2.Identity;

    public static Vector2 Undo(this Matrix3x2 matrix, Vector2 point) => Vector2.Transform(point, matrix.Inverse());

    /// <summary>How much each of the two axes is stretched.</summary>
    public static Vector2 Stretch(this Matrix3x2 matrix) =>
        new(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
}
