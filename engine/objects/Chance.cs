namespace Orlenta.Engine;

/// <summary>A world's own source of chance: the same seed plays the same game.</summary>
public sealed class Chance(int seed)
{
    readonly Random source = new(seed);

    /// <summary>From low to below high; low when there is nothing between them.</summary>
    public int Range(int low, int high) => high > low ? source.Next(low, high) : low;

    public float Range(float low, float high) => low + (high - low) * source.NextSingle();

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>The items in another order. They themselves stay as they are.</summary>
    public T[] Mixed<T>(IEnumerable<T> items)
    {
        T[] mixed = [.. items];
        Shuffle(mixed);
        return mixed;
    }

    public void Shuffle<T>(IList<T> items)
    {
        for (var last = items.Count - 1; last > 0; last--)
        {
            var other = Range(0, last + 1);
            (items[last], items[other]) = (items[other], items[last]);
        }
    }
}
