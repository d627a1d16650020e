namespace Orlenta.Engine;

/// <summary>Tells the quads that rest from those that move, by meeting them in the same place frame after frame.</summary>
sealed class Stillness
{
    // Long enough that the turning point of a sway doesn't count.
    const int FramesToRest = 6;

    Dictionary<(object, Matrix3x2), int> before = [], now = [];

    public bool Rests(in Quad quad)
    {
        var place = (quad.Picture.Lasting, quad.ToWindow);
        return (now[place] = Math.Min(before.GetValueOrDefault(place) + 1, FramesToRest)) == FramesToRest;
    }

    public void EndFrame()
    {
        (before, now) = (now, before);
        now.Clear();
    }
}
