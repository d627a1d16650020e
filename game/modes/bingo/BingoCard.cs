namespace Orlenta.Modes.Bingo;

/// <summary>Where an early bingo is made sure of: for a new child in the top row, on a visit's first card in any.</summary>
public enum Guidance { None, TopRow, AnyRow }

/// <summary>The rules of a card: which word is called, which are stamped, when a line is full. Cells count row by row.</summary>
public sealed class BingoCard
{
    const int Side = 4, StrayCalls = 2;

    // A stamp may complete two of them; then the later one counts.
    static readonly int[][] lines =
    [
        [0, 1, 2, 3], [4, 5, 6, 7], [8, 9, 10, 11], [12, 13, 14, 15],
        [0, 4, 8, 12], [1, 5, 9, 13], [2, 6, 10, 14], [3, 7, 11, 15],
        [0, 5, 10, 15], [3, 6, 9, 12],
    ];

    readonly Chance chance;
    readonly HashSet<int> stamped = [];
    readonly Queue<int> guided;

    public BingoCard(IEnumerable<string> wordList, Guidance guidance, Chance chance)
    {
        this.chance = chance;
        Words = chance.Mixed(wordList.Distinct())[..(Side * Side)];
        guided = new(Guide(guidance));
    }

    public IReadOnlyList<string> Words { get; }

    /// <summary>The cell whose word was called last.</summary>
    public int Called { get; private set; }

    /// <summary>The bingo.</summary>
    public int[]? FullLine { get; private set; }

    public bool IsStamped(int cell) => stamped.Contains(cell);

    /// <summary>Chooses the next word among those that are left.</summary>
    public void Call() => Called = guided.TryDequeue(out var cell)
        ? cell
        : chance.Pick([.. Enumerable.Range(0, Words.Count).Except(stamped)]);

    /// <summary>Stamps the called word.</summary>
    public void Stamp()
    {
        stamped.Add(Called);
        FullLine = Array.FindLast(lines, stamped.IsSupersetOf);
    }

    int[] Guide(Guidance guidance)
    {
        if (guidance == Guidance.None) return [];
        var row = guidance == Guidance.TopRow ? 0 : chance.Range(0, Side);
        var cells = lines[row].ToList();
        if (guidance == Guidance.AnyRow)
        {
            // From the larger part of the card beside the row.
            var (from, to) = row < Side / 2 ? ((row + 1) * Side, Words.Count) : (0, row * Side);
            for (var stray = 0; stray < StrayCalls; stray++) cells.Add(chance.Range(from, to));
        }
        return chance.Mixed(cells.Distinct());
    }
}
