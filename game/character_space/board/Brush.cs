/*
 * Precomputes a round spot as offsets with strengths, then stamps it at each pixel along a line.
 * Places outside the picture are allowed and clipped.
 */
namespace Orlenta.CharacterSpace.Board;

/// <summary>A round spot of paint, fading at its rim.</summary>
public sealed class Brush
{
    // The share of the radius that is painted in full.
    const float Hardness = 0.8f;

    readonly int radius;
    readonly List<(int X, int Y, float Strength)> spots = [];

    public Brush(int radius)
    {
        this.radius = radius;
        // Strength is 1 up to the hard share and falls to 0 at the rim. With radius 5, distance 4
        // gives 1, 4.5 gives 0.5 and 5 gives 0.
        for (var y = -radius; y <= radius; y++)
            for (var x = -radius; x <= radius; x++)
                if (MathF.Sqrt(x * x + y * y) is var distance && distance <= radius)
                    spots.Add((x, y, Math.Min(1, 1 - (distance - Hardness * radius) / ((1 - Hardness) * radius))));
    }

    /// <summary>Stamps every pixel of the way, so that the fastest finger leaves no gap.</summary>
    public void Draw(Pixels picture, Pixel color, (int X, int Y) from, (int X, int Y) to)
    {
        var (width, height) = (Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y));
        var (right, up) = (from.X < to.X ? 1 : -1, from.Y < to.Y ? 1 : -1);
        var lead = width - height;
        while (true)
        {
            Stamp(picture, color, from.X, from.Y);
            if (from == to) return;
            // Bresenham's line: both tests must use this value, taken before lead changes. From
            // (0, 0) to (3, 1) it stamps (0, 0), (1, 0), (2, 1) and (3, 1).
            var twice = 2 * lead;
            if (twice > -height) (lead, from.X) = (lead - height, from.X + right);
            if (twice < width) (lead, from.Y) = (lead + width, from.Y + up);
        }
    }

    void Stamp(Pixels picture, Pixel color, int atX, int atY)
    {
        // Skips the loop when the whole spot misses the picture; the test inside clips a spot that
        // straddles the edge.
        if (atX < -radius || atY < -radius || atX >= picture.Width + radius || atY >= picture.Height + radius) return;
        foreach (var (byX, byY, strength) in spots)
        {
            var (x, y) = (atX + byX, atY + byY);
            if (x < 0 || y < 0 || x >= picture.Width || y >= picture.Height) continue;
            picture[x, y] = strength == 1 ? color : picture[x, y].Towards(color, strength);
        }
    }
}
