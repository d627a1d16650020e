/*
 * Draws from RhymeQuestions with fixed seeds over two large families, seven words in -at and five
 * in -ig, mixed with fillers, to check how the questions take turns and how the eight choices are
 * made up.
 */
namespace Orlenta.Tests;

public class RhymeQuestionsTests
{
    static readonly string[] at = ["bat", "cat", "hat", "mat", "rat", "sat", "pat"], ig = ["big", "dig", "fig", "pig", "wig"];
    static readonly string[] others = ["sun", "bun", "run", "fun", "box", "a"];

    [Fact]
    public void Every_word_of_the_large_families_is_asked_before_any_comes_again()
    {
        var questions = new RhymeQuestions([.. at, .. ig, .. others], new Chance(1));
        // A round is 12 draws, 7 + 5, so each word of both families has to come exactly once in
        // it.
        for (var round = 0; round < 3; round++)
            Assert.Equal(at.Concat(ig).Order(), at.Concat(ig).Select(_ => questions.Draw(8)!.Word).Order());
    }

    [Fact]
    public void Eight_different_words_hold_three_to_five_rhymes_even_from_a_list_with_repeats()
    {
        var questions = new RhymeQuestions([.. at, .. ig, .. ig, "CAT", .. others, .. others], new Chance(2));
        var drawn = Enumerable.Range(0, 200).Select(_ => questions.Draw(8)!).ToList();

        Assert.All(drawn, asked => Assert.Equal(9, asked.Choices.Append(asked.Word).DistinctBy(word => word.ToLower()).Count()));
        Assert.Equal([3, 4, 5], RhymeCounts("at"));
        // A family of five leaves four others once one is asked, so five rhymes cannot occur here
        // as they do for -at.
        Assert.Equal([3, 4], RhymeCounts("ig"));
        Assert.All(Enumerable.Range(0, 8), place => Assert.Contains(drawn, asked => asked.RhymesWith(asked.Choices[place])));

        IEnumerable<int> RhymeCounts(string ending) => drawn.Where(question => question.Word.EndsWith(ending))
            .Select(question => question.Choices.Count(word => word.EndsWith(ending))).Distinct().Order();
    }
}
