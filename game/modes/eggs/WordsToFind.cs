namespace Orlenta.Modes.Eggs;

/// <summary>The words of a visit: those that are asked for, and those beside them.</summary>
public sealed class WordsToFind(IReadOnlyList<string> all, Chance chance)
{
    // Asked for in a child's first run, as far as her vowels have them.
    static readonly string[] first = ["cat", "dog", "hat"];

    readonly Bag<string> bag = new(all);

    /// <summary>The words to find, none of them twice.</summary>
    public string[] DrawRun(int count, bool isFirstPlay)
    {
        var run = new List<string>();
        while (run.Count < count)
        {
            var wish = first[run.Count];
            var word = isFirstPlay && all.Contains(wish) && !run.Contains(wish) ? wish : bag.Draw(chance);
            if (!run.Contains(word)) run.Add(word);
        }
        return [.. run];
    }

    /// <summary>Two more for the other pieces.</summary>
    public string[] DrawOthers(string word, bool amongFirst)
    {
        var others = amongFirst && first.All(all.Contains) ? first : all;
        return chance.Mixed(others.Where(other => other != word).Distinct())[..2];
    }
}
