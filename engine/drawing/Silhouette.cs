namespace Orlenta.Engine;

/// <summary>
/// The shape of an object as it looks at this moment, with what sticks out of its rectangle but without shadows and the like. It
/// tells what the object hides. It is coarse, and painted only when it is first asked for a place.
/// </summary>
public sealed class Silhouette
{
    // In the object's units, like all places here.
    const float Cell = 10, Reach = 1000;

    const byte Solid = 128;

    readonly Lazy<bool[,]> cells;

    public Silhouette(SceneObject thing)
    {
        var around = thing.Rect.Grown(Reach);
        var quads = new DrawList().Of(thing, around).ToArray();
        var inked = quads.Select(quad => quad.Bounds).DefaultIfEmpty().Aggregate((one, other) => one.Join(other));
        Bounds = Rect.Between(inked.Min + around.Min, inked.Max + around.Min);
        cells = new(() => Paint(quads, inked));
    }

    public Rect Bounds { get; }

    /// <summary>One in each cell that is covered.</summary>
    public IReadOnlyList<Vector2> Places => field ??= [.. AllPlaces().Where(Covers)];

    /// <summary>Whether a finger there would mean it, though it may be a little beside.</summary>
    public bool IsNear(Vector2 place)
    {
        for (var x = -Cell; x <= Cell; x += Cell)
            for (var y = -Cell; y <= Cell; y += Cell)
                if (Covers(place + new Vector2(x, y))) return true;
        return false;
    }

    public bool Covers(Vector2 place)
    {
        if (!Bounds.Contains(place)) return false;
        var (x, y) = ((int)((place.X - Bounds.X) / Cell), (int)((place.Y - Bounds.Y) / Cell));
        return x < cells.Value.GetLength(0) && y < cells.Value.GetLength(1) && cells.Value[x, y];
    }

    static bool[,] Paint(Quad[] quads, Rect inked)
    {
        var toCells = Matrix3x2.CreateTranslation(-inked.Min) * Matrix3x2.CreateScale(1 / Cell);
        var size = Vector2.Max(Vector2.Round(inked.Size / Cell), Vector2.One);
        using var bitmap = Capture.Paint(Array.ConvertAll(quads, quad => quad.On(toCells)), size, Color.Clear);
        var cells = new bool[bitmap.Width, bitmap.Height];
        for (var x = 0; x < bitmap.Width; x++)
            for (var y = 0; y < bitmap.Height; y++) cells[x, y] = bitmap.GetPixel(x, bitmap.Height - 1 - y).Alpha >= Solid;
        return cells;
    }

    IEnumerable<Vector2> AllPlaces()
    {
        for (var y = Bounds.Y + Cell / 2; y < Bounds.Max.Y; y += Cell)
            for (var x = Bounds.X + Cell / 2; x < Bounds.Max.X; x += Cell) yield return new(x, y);
    }
}
