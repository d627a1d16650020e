namespace Orlenta.Modes.Sentences;

/// <summary>
/// The sentences of one length, by their numbers in the string table. A run through them begins anywhere and ends with the last;
/// then they are mixed.
/// </summary>
public sealed class SentenceTrack(int first, int last, Chance chance, bool fromTheStart)
{
    readonly int[] order = [.. Enumerable.Range(first, last - first + 1)];
    int next = fromTheStart ? 0 : chance.Range(0, last - first + 1);

    public int Draw()
    {
        if (next == order.Length)
        {
            next = chance.Range(0, order.Length);
            chance.Shuffle(order);
        }
        return order[next++];
    }
}
