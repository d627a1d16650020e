namespace Orlenta.Engine;

/// <summary>Hands out all its items in mixed order before any comes again, and never the same one twice running.</summary>
public sealed class Bag<T>(IReadOnlyList<T> items)
{
    readonly int[] order = [.. Enumerable.Range(0, items.Count)];
    int next = items.Count;

    public T Draw(Chance chance)
    {
        if (next == order.Length) Mix(chance);
        return items[order[next++]];
    }

    void Mix(Chance chance)
    {
        var last = order[^1];
        chance.Shuffle(order);
        if (order[0] == last && order.Length > 1) (order[0], order[^1]) = (order[^1], order[0]);
        next = 0;
    }
}
