/*
 * Cuts a convex shape down to an upright rectangle along one edge line after another, each pass
 * handing its corners, still in order around the shape, to the next.
 */
namespace Orlenta.Engine;

/// <summary>The corners of what a turned rectangle and an upright one have in common.</summary>
static class Polygon
{
    /// <summary>
    /// Four corners to begin with, and each of the four cuts adds at most one.
    /// </summary>
    public const int MostCorners = 8;

    public static int Corners(Rect rect, Matrix3x2 placing, Span<Vector2> corners)
    {
        ReadOnlySpan<Vector2> own = [rect.Min, rect.Min.WithX(rect.Max.X), rect.Max, rect.Min.WithY(rect.Max.Y)];
        for (var i = 0; i < own.Length; i++) corners[i] = Vector2.Transform(own[i], placing);
        return own.Length;
    }

    /// <summary>Cuts a convex shape in place and gives its new number of corners.</summary>
    public static int Cut(Span<Vector2> corners, int count, Rect area)
    {
        Span<Vector2> between = stackalloc Vector2[MostCorners];
        for (var axis = 0; axis < 2; axis++)
        {
            count = Keep(corners[..count], between, axis, area.Min[axis], side: 1);
            // This puts the result back into the caller's span, where the next axis reads it.
            count = Keep(between[..count], corners, axis, area.Max[axis], side: -1);
        }
        return count;
    }

    static int Keep(ReadOnlySpan<Vector2> from, Span<Vector2> to, int axis, float line, int side)
    {
        var count = 0;
        for (var i = 0; i < from.Length; i++)
        {
            var (corner, next) = (from[i], from[(i + 1) % from.Length]);
            // Inside is positive: for an upper line at 10, corners at 4 and 13 give 6 and -3, so
            // the edge is cut at 6 / 9 of its length.
            var (depth, nextDepth) = ((corner[axis] - line) * side, (next[axis] - line) * side);
            if (depth >= 0 && count < to.Length) to[count++] = corner;
            // A corner right on the line gives zero here, so it isn't added twice.
            if (depth * nextDepth < 0 && count < to.Length) to[count++] = Vector2.Lerp(corner, next, depth / (depth - nextDepth));
        }
        return count;
    }
}
