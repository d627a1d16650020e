namespace Orlenta.Tools;

/// <summary>Lists the little words that end alike, for whoever looks for a new family.</summary>
static class Endings
{
    public static void Run(Arguments arguments)
    {
        var (letters, least) = (arguments.Count("letters", 2), arguments.Count("words", 2));
        var words = WordTable.Read().Rows.Where(row => row.Family != null && row.Word.Length >= letters).Select(row => row.Word);
        foreach (var alike in words.GroupBy(word => word[^letters..]).Where(alike => alike.Count() >= least))
            Console.WriteLine($"Ending: '{alike.Key}' - Count: {alike.Count()}\n{string.Join('\n', alike)}");
    }
}
