namespace Orlenta.Modes.Rocket;

/// <summary>Two letters that make one sound, with the words that have it: which come next, and which balloons go up.</summary>
public sealed class Digraphs(Chance chance)
{
    public const string First = "SH";
    public const int SetSize = 4;

    static readonly Dictionary<string, string[]> words = new()
    {
        [First] = Split("shed shop ship shut bash hush mash cash wash wish mesh push fish dish dash rush"),
        ["CH"] = Split("chop chat chip chew rich chin much such chug inch"),
        ["CK"] = Split(
            "back pack duck luck kick neck sick rock sock pick dock jack rack sack deck peck lick tick lock buck tuck yuck"),
        ["TH"] = Split("thin them this that thus thou bath path math with both myth"),
    };

    readonly List<string> remaining = [], pool = [];

    public string Current { get; private set; } = "";

    /// <summary>Each comes once before any comes again.</summary>
    public void Next(bool isVeryFirst)
    {
        if (remaining.Count == 0) remaining.AddRange(words.Keys);
        Current = isVeryFirst ? First : chance.Pick(remaining);
        remaining.Remove(Current);
        pool.Clear();
    }

    /// <summary>The words of the next balloons, mixed; never more right ones than are still missing.</summary>
    public (string Word, bool IsRight)[] DrawSet(int missing)
    {
        var right = missing >= 3 ? chance.Range(2, 4) : missing;
        if (pool.Count < right)
        {
            pool.Clear();
            pool.AddRange(words[Current]);
        }
        var set = new (string, bool)[SetSize];
        for (var i = 0; i < SetSize; i++) set[i] = i < right ? (TakeFromPool(), true) : (WordOfAnother(), false);
        chance.Shuffle(set);
        return set;
    }

    string TakeFromPool()
    {
        var word = chance.Pick(pool);
        pool.Remove(word);
        return word;
    }

    string WordOfAnother() => chance.Pick(words[chance.Pick([.. words.Keys.Where(digraph => digraph != Current)])]);

    static string[] Split(string list) => list.Split(' ');
}
