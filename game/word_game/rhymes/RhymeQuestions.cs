namespace Orlenta.WordGame;

/// <param name="Choices">The words of the bubbles, in mixed order.</param>
public sealed record RhymeQuestion(string Word, IReadOnlyList<string> Choices)
{
    public bool RhymesWith(string word) => RhymeQuestions.EndingOf(word) == RhymeQuestions.EndingOf(Word);
}

/// <summary>The questions of one visit. No word is asked twice until all have been asked.</summary>
public sealed class RhymeQuestions
{
    const int EndingLength = 2, SmallestFamily = 5, FewestAnswers = 3, MostAnswers = 5;

    readonly Chance chance;
    readonly string[] words;
    readonly string[][] families;
    readonly HashSet<string> usedQuestionWords = [];

    public RhymeQuestions(IEnumerable<string> wordList, Chance chance)
    {
        this.chance = chance;
        words = [.. wordList.Where(word => word.Length >= EndingLength).Distinct(StringComparer.OrdinalIgnoreCase)];
        families = [.. words.GroupBy(EndingOf, (_, family) => family.ToArray()).Where(family => family.Length >= SmallestFamily)];
    }

    public static string EndingOf(string word) => word[^EndingLength..].ToLowerInvariant();

    /// <summary>None when no ending has enough words.</summary>
    public RhymeQuestion? Draw(int choiceCount)
    {
        if (families.Length == 0) return null;
        if (families.All(usedQuestionWords.IsSupersetOf)) usedQuestionWords.Clear();
        var family = chance.Pick(Array.FindAll(families, family => !usedQuestionWords.IsSupersetOf(family)));
        var word = chance.Pick([.. family.Except(usedQuestionWords)]);
        usedQuestionWords.Add(word);
        return Ask(word, choiceCount);
    }

    /// <summary>The same word may be asked again with other bubbles.</summary>
    public RhymeQuestion Ask(string word, int choiceCount)
    {
        var family = Array.FindAll(words, other => EndingOf(other) == EndingOf(word));
        var answers = chance.Mixed(family.Except([word])).Take(chance.Range(FewestAnswers, MostAnswers + 1));
        return new(word, chance.Mixed(answers.Concat(chance.Mixed(words.Except(family))).Take(choiceCount)));
    }
}
