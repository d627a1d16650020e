/*
 * Reads the teacher's table into rows and turns them into the files that the game loads. Run reads
 * the table, has WordRules check it, and writes what Packaged yields only if no fault came back.
 * The rows are parsed once, when the table is made, so a malformed line throws before any rule is
 * checked. Families and In are views of the same rows: the first feeds the word families, the
 * second each picture game.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Orlenta.Tools;

/// <summary>The table of words that a teacher edits, and the files that the game reads in its place.</summary>
public sealed class WordTable(string text)
{
    public const string Source = "tools/words/words.tsv";
    public const string Vowels = "aeiou";

    const string None = ".";

    /// <summary>
    /// Empty lines and those with # go first, so notes may stand above the headings, which are the
    /// first line left and are skipped.
    /// </summary>
    public List<Row> Rows { get; } =
        [.. text.ReplaceLineEndings("\n").Split('\n').Where(line => line != "" && line[0] != '#').Skip(1).Select(ReadRow)];

    /// <summary>Vowel by vowel in the order of their first words; those without a family come last.</summary>
    public IEnumerable<IGrouping<(char Vowel, string Family), string>> Families => Rows
        .Where(row => row.Family != null)
        .GroupBy(row => (Vowel: row.Word.ElementAtOrDefault(1), Family: row.Family!), row => row.Word)
        .OrderBy(line => line.Key.Family == CVCWords.Others).ThenBy(line => line.Key.Vowel);

    public static WordTable Read() => File.Exists(Source) ? new WordTable(File.ReadAllText(Source))
        : throw new FileNotFoundException($"{Source} is not here; run this in the project's folder.");

    /// <summary>The "words" command, run in the project's folder. A table with faults changes nothing.</summary>
    public static void Run(Arguments _)
    {
        const string resources = "game/resources";
        var table = Read();
        var faults = WordRules.Faults(table, new Assets(resources));
        if (faults.Count > 0) throw new FormatException(string.Join('\n', faults));
        foreach (var (path, ending, content) in table.Packaged())
            File.WriteAllText(Path.Combine(resources, path + ending), content);
        Console.WriteLine($"{table.Rows.Count} words packaged.");
    }

    public List<Row> In(PictureTable game) =>
        [.. Rows.Where(row => row.Places.ContainsKey(game)).OrderBy(row => row.Places[game])];

    public IEnumerable<(string Path, string Ending, string Content)> Packaged()
    {
        // One line for each family, such as "a,-at,cat,hat". Words without a family are left out
        // here and reach the game only through their places below.
        yield return (CVCWordsController.Table, ".csv",
            string.Concat(Families.Select(line => $"{line.Key.Vowel},{line.Key.Family},{string.Join(',', line)}\n")));
        foreach (var game in Enum.GetValues<PictureTable>())
        {
            var entries = In(game).Select(row =>
                new XElement("ImgData", new XAttribute("id", row.Places[game]), new XAttribute("name", row.Word)));
            var root = new XElement("Words", new XElement("ImageData", entries));
            // XElement breaks lines as the system does; replacing that gives the same file
            // everywhere.
            yield return (game.Path(), ".xml", $"{root}\n".ReplaceLineEndings("\n"));
        }
    }

    static Row ReadRow(string line)
    {
        if (line.Split('\t') is not [var word, var family, .. { Length: 3 } places])
            throw new FormatException($"\"{line}\" needs five columns with tabs between them");
        // Columns are matched to the games by the order of the enum's values, so changing those
        // moves words to other games. With "0", "." and "12" the word gets place 0 in the first
        // game, none in the second and 12 in the third.
        return new Row(word, family == None ? null : family, Enum.GetValues<PictureTable>().Zip(places)
            .Where(place => place.Second != None)
            .ToDictionary(place => place.First, place => int.Parse(place.Second, CultureInfo.InvariantCulture)));
    }

    /// <summary>
    /// Places holds only the games that use the word, so ask ContainsKey before indexing, as In
    /// does.
    /// </summary>
    public sealed record Row(string Word, string? Family, Dictionary<PictureTable, int> Places);
}
