namespace Orlenta.Engine;

/// <summary>Lets a message about an unknown word end with what can stand there.</summary>
public static class Spelling
{
    const int MostChoices = 12, ShortestWord = 3;

    /// <summary>All choices where they are few, else the one that was probably meant.</summary>
    public static string Help(string word, IEnumerable<string> choices)
    {
        string[] all = [.. choices.Distinct()];
        if (all.Length is > 0 and <= MostChoices) return $"; choose from {string.Join(", ", all)}";
        return Array.Find(all, choice => IsAlmost(word, choice)) is { } meant ? $"; was \"{meant}\" meant?" : "";
    }

    /// <summary>Only one letter is wrong, missing, too many or in its neighbour's place, or the capitals are.</summary>
    public static bool IsAlmost(string word, string other)
    {
        if (word == other || Math.Min(word.Length, other.Length) < ShortestWord) return false;
        if (Math.Abs(word.Length - other.Length) > 1) return false;
        (word, other) = (word.ToUpperInvariant(), other.ToUpperInvariant());
        var (begin, end) = (0, 0);
        var shorter = Math.Min(word.Length, other.Length);
        while (begin < shorter && word[begin] == other[begin]) begin++;
        while (end < shorter - begin && word[^(end + 1)] == other[^(end + 1)]) end++;
        return (word[begin..^end], other[begin..^end]) switch
        {
            ([var a, var b], [var c, var d]) => a == d && b == c,
            // Numbers tell sisters apart: "Row1" isn't meant to be "Row2".
            var (rest, otherRest) => rest.Length < 2 && otherRest.Length < 2 && !$"{rest}{otherRest}".Any(char.IsDigit),
        };
    }
}
