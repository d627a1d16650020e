namespace Orlenta.Engine;

/// <summary>Chance that repeats: the same two numbers always throw the same values, so a particle needs no memory.</summary>
struct Dice(int seed, int index)
{
    const double GoldenShare = 0.618034;

    uint state = (uint)seed * 0x9E3779B1 + (uint)index * 0x85EBCA77;

    /// <summary>From 0 to 1, and far apart for neighbouring numbers.</summary>
    public static double Scatter(double number) => number * GoldenShare % 1;

    /// <summary>From 0 to below 1.</summary>
    public float Next()
    {
        var bits = state += 0x6C8E9CF5;
        bits = (bits ^ (bits >> 16)) * 0x7FEB352D;
        bits = (bits ^ (bits >> 15)) * 0x846CA68B;
        return (bits >> 8) / (float)(1 << 24);
    }

    public float Between(Vector2 range) => float.Lerp(range.X, range.Y, Next());

    /// <summary>A point of a rectangle around zero. Following indices lie far apart across, so that a few never clump.</summary>
    public Vector2 Inside(Vector2 size) =>
        new Vector2((float)Scatter((uint)seed + (double)index) - 0.5f, Next() - 0.5f) * size;
}
