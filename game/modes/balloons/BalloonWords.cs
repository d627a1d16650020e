namespace Orlenta.Modes.Balloons;

/// <summary>
/// The ending that a level asks for, and the words its balloons carry: any words, with one of the family at least every third
/// and every second time in turn.
/// </summary>
public sealed class BalloonWords(IReadOnlyList<string> allWords, Chance chance)
{
    const int LongWait = 3, ShortWait = 2;

    static readonly string[] totalWordTypeLst =
        "ad ab ag an ap at am ar ed eg en et id ig in ip it ob og op ot ub ug um un ut ud".Split(' ');

    readonly Bag<string> endings = new(totalWordTypeLst);
    Bag<string> family = null!;
    int sinceFamily;
    bool isWaitShort;

    /// <summary>Two letters, such as "at".</summary>
    public string Ending { get; private set; } = "";

    public bool Fits(string word) => word.EndsWith(Ending, StringComparison.OrdinalIgnoreCase);

    public void NextLevel()
    {
        Ending = endings.Draw(chance);
        family = new([.. allWords.Where(Fits)]);
        sinceFamily = 0;
    }

    /// <param name="isFirst">A level begins with a word of its family.</param>
    public string Draw(bool isFirst)
    {
        var word = chance.Pick(allWords);
        if (++sinceFamily < (isWaitShort ? ShortWait : LongWait) && !isFirst) return word;
        sinceFamily = 0;
        if (!isFirst && !Fits(word)) isWaitShort = !isWaitShort;
        return family.Draw(chance);
    }
}
