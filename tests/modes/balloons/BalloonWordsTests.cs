/*
 * Checks with a fixed seed, and so with the same draws in each run, that BalloonWords goes through
 * 27 endings before one returns and keeps fitting words frequent within a level.
 */
namespace Orlenta.Tests;

public class BalloonWordsTests
{
    static readonly string[] list = ["cat", "hat", "bat", "pig", "sun", "dog", "red", "hop", "cup", "net", "lid", "ham", "bun"];

    [Fact]
    public void Every_ending_is_asked_for_before_one_comes_again()
    {
        // The thirteen words have only ten different endings, yet 27 come in a round, so the
        // endings asked for are not limited to those in the list.
        var words = new BalloonWords(list, new Chance(1));
        for (var round = 0; round < 2; round++)
        {
            var asked = new HashSet<string>();
            for (var level = 0; level < 27; level++)
            {
                words.NextLevel();
                asked.Add(words.Ending);
            }
            Assert.Equal(27, asked.Count);
        }
    }

    [Fact]
    public void A_level_begins_with_its_family_and_never_waits_long_for_it()
    {
        var words = new BalloonWords(list, new Chance(1));
        while (words.Ending != "at") words.NextLevel();
        var drawn = Enumerable.Range(0, 200).Select(i => words.Draw(isFirst: i == 0)).ToList();
        Assert.True(words.Fits(drawn[0]));
        // Looks at each run of three draws, the last being 197 to 199, so at most two unfitting
        // words may follow one another.
        Assert.All(Enumerable.Range(0, 198), i => Assert.Contains(drawn[i..(i + 3)], words.Fits));
        Assert.Contains(drawn, word => !words.Fits(word));
    }
}
