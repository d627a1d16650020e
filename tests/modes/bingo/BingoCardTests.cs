/*
 * Checks BingoCard on its own, over many seeds: which fields are called, when a line is full and
 * which line counts. Fields are numbered row by row from 0 to 15. CallsUntilBingo plays a card
 * with right stamps only and returns the fields in the order called, while Guidance decides where
 * and how soon the first line fills.
 */
namespace Orlenta.Tests;

public class BingoCardTests
{
    /// <summary>
    /// Forty entries but thirty different words: w0 to w9 come twice, so a card that didn't sort
    /// out duplicates could hold a word twice.
    /// </summary>
    static readonly string[] words = [.. Enumerable.Range(0, 40).Select(number => $"w{number % 30}")];

    static BingoCard Card(Guidance guidance = Guidance.None, int seed = 1) => new(words, guidance, new Chance(seed));

    static int[] CallsUntilBingo(BingoCard card)
    {
        var calls = new List<int>();
        while (card.FullLine == null)
        {
            card.Call();
            calls.Add(card.Called);
            card.Stamp();
        }
        return [.. calls];
    }

    [Fact]
    public void A_new_childs_first_line_is_the_top_row_in_any_order()
    {
        var orders = Enumerable.Range(0, 20).Select(seed => CallsUntilBingo(Card(Guidance.TopRow, seed))).ToList();
        Assert.All(orders, order => Assert.Equal([0, 1, 2, 3], order.Order()));
        Assert.Contains(orders, order => order[0] != 0);
    }

    [Fact]
    public void The_first_card_of_a_visit_is_won_in_a_row_after_six_calls_at_most()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var card = Card(Guidance.AnyRow, seed);
            Assert.InRange(CallsUntilBingo(card).Length, 4, 6);
            // Only a row spans 3 from its first to its last field; a column spans 12 and the
            // diagonals 15 and 9.
            Assert.Equal(card.FullLine![0] + 3, card.FullLine[3]);
        }
    }

    [Fact]
    public void No_word_stands_or_is_called_twice_and_every_card_ends()
    {
        var card = Card();
        Assert.Equal(16, card.Words.Distinct().Count());
        var calls = CallsUntilBingo(card);
        Assert.Equal(calls.Length, calls.Distinct().Count());
    }

    [Fact]
    public void Every_row_every_column_and_both_diagonals_win()
    {
        int[] side = [0, 1, 2, 3];
        int[][] lines =
        [
            .. side.Select(row => side.Select(i => row * 4 + i).ToArray()),
            .. side.Select(column => side.Select(i => i * 4 + column).ToArray()),
            [0, 5, 10, 15], [3, 6, 9, 12],
        ];
        var won = Enumerable.Range(0, 200).Select(seed =>
        {
            var card = Card(seed: seed);
            CallsUntilBingo(card);
            return string.Join(' ', card.FullLine!);
        });
        // Each of the ten lines must win for some seed, and no other may. Comparing text needs
        // FullLine in ascending order, as in 3 6 9 12.
        Assert.Equal(lines.Select(line => string.Join(' ', line)).Order(), won.Distinct().Order());
    }

    [Fact]
    public void Of_two_lines_that_one_stamp_fills_the_later_counts()
    {
        int[] row = [4, 5, 6, 7], diagonal = [0, 5, 10, 15];
        // Searches without a limit for a card on which 5, the field shared by row and diagonal, is
        // called last after the other six, so that its stamp fills both.
        for (var seed = 0; ; seed++)
        {
            var card = Card(seed: seed);
            var calls = CallsUntilBingo(card);
            if (calls[^1] != 5 || !row.Concat(diagonal).All(calls.Contains)) continue;
            Assert.Equal(diagonal, card.FullLine);
            return;
        }
    }
}
