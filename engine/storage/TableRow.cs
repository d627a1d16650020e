namespace Orlenta.Engine;

/// <summary>A row of a table that ships with the game. Tabs lie between its cells; the first line only names the columns.</summary>
sealed record TableRow(string Place, int Line, string[] Cells)
{
    public static IEnumerable<TableRow> Read(string file) => File.ReadLines(file).Index().Skip(1)
        .Where(row => row.Item != "").Select(row => new TableRow(file, row.Index + 1, row.Item.Split('\t')));

    public FileFault Fault(string what) => new(Place, Line, what);

    /// <summary>Whatever goes wrong is blamed on this row.</summary>
    public T Guard<T>(Func<T> read)
    {
        try { return read(); }
        catch (Exception fault) when (fault is not FileFault) { throw new FileFault(Place, Line, fault.Message, fault); }
    }
}
