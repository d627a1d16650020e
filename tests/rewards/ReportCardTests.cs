/*
 * Fills a child's report through AddToReport, opens the ReportCard screen and reads back its rows,
 * count and texts. Played prepares the entries and AtCard opens the card, in that order, so the
 * card is built from a finished report. Two tests also start the game anew, from the same files,
 * to see what was really saved and how a damaged file is read.
 */
namespace Orlenta.Tests;

public class ReportCardTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(50, 50)]
    [InlineData(51, 50)]
    public void It_lists_the_newest_fifty_and_counts_all(int words, int rows)
    {
        // With 51 words the rows run from word50 down to word1: word0 drops off the list, yet the
        // count still says 51. Only exactly one gives the singular, so an empty card says "words".
        var game = AtCard(Played(words));
        Assert.Equal(Enumerable.Range(words - rows, rows).Reverse().Select(number => $"word{number}"), Words(game));
        Assert.Equal($"{words}", game.TextOf("Count"));
        Assert.Equal(words == 1 ? "word" : "words", game.TextOf("CountUnit"));
        // The height follows the rows at 100 each, so an empty list has none.
        Assert.Equal(rows * 100, game["Rows"].Size.Y);
        Assert.Equal(words == 0, game.Shows("NoReport"));
        Assert.All(["DeleteData", "DayTime"], part => Assert.Equal(words > 0, game.Shows(part)));
        Assert.False(game.Shows("UserName"));
    }

    [Fact]
    public void It_shows_a_named_child_and_what_was_played_when()
    {
        var game = GameDriver.AtHome();
        Device.HasNamedChildren.Value = true;
        // Added before Mia exists, so it belongs to the child before her and must not appear on
        // her card.
        game.Child.AddToReport("dog", "Spelling");
        xdocument_handling.Instance.CreateNewStudent("Mia");
        game.Child.AddToReport("sun", "Little Letters");
        AtCard(game);
        // Date and time are fixed texts, so they hold only while the driver starts its clock at a
        // set moment.
        Assert.All(["Mia", "sun", "Little Letters", "05 March, 2024", "02:30:00 PM"], text => Assert.Contains(text, game.Texts));
        Assert.DoesNotContain("dog", game.Texts);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void No_keeps_everything_and_Yes_empties_card_and_file(bool byKeyboard)
    {
        // One more than the card lists, so rows (50) and stored entries (51) can be told apart
        // after No.
        var game = AtCard(Played(51));
        Answer("No");
        Assert.Equal((50, 51), (Words(game).Count(), game.Child.Report.Count));

        Answer("Yes");
        Assert.Equal(("0", true), (game.TextOf("Count"), game.Shows("NoReport")));
        Assert.DoesNotContain("word50", game.Texts);
        // A restart reads the saved file again, which shows that Yes emptied more than the open
        // card.
        Assert.Empty(game.Restart().Child.Report);

        void Answer(string answer)
        {
            PressTwice("DeleteData");
            PressTwice(answer);
            Assert.Equal("ReportCard", game.TopScreen);
        }

        // The second press must not reach through to whatever opens or lies beneath. By keyboard
        // the focus is first walked to the button, at most four steps, to the right for Yes and to
        // the left for the others.
        void PressTwice(string button)
        {
            for (var steps = 0; byKeyboard && steps < 4 && game.World.Interface.Focus.Selected?.Object.Name != button; steps++)
                game.Press(button == "Yes" ? Key.Right : Key.Left);
            for (var press = 0; press < 2; press++)
            {
                if (byKeyboard) game.Press(Key.Enter);
                else game.Press(button);
            }
            game.Wait(1.2);
        }
    }

    /// <summary>
    /// The ids tried are no number, a negative one, the largest int, which leaves no room for a
    /// next one, and a duplicate of an id in use. Order and count must not depend on them.
    /// </summary>
    [Theory, InlineData("2", "x"), InlineData("1", "-7"), InlineData("2", "2147483647"), InlineData("1", "2")]
    public void An_entry_with_a_broken_id_is_listed_like_the_others(string id, string broken)
    {
        var game = Played(3);
        var files = game.World.Files;
        // Quitting comes before the edit, so that a save made on leaving cannot overwrite it.
        game.World.Quit();
        files.Write("Child 1.xml", files.ReadText("Child 1.xml")!.Replace($"<Spelling id=\"{id}\"", $"<Spelling id=\"{broken}\""));
        game = AtCard(GameDriver.AtHome(new WorldSetup { Files = files }));
        Assert.Equal(["word2", "word1", "word0"], Words(game));
        Assert.Equal("3", game.TextOf("Count"));
    }

    [Fact]
    public void The_wheel_and_the_arrows_reach_both_ends()
    {
        var game = AtCard(Played(20));
        game.TurnWheel("ReportCardPanel", -50);
        // The ends are told apart by Texts, which must therefore leave out rows that are scrolled
        // out of sight.
        Assert.Contains("word0", game.Texts);
        Assert.DoesNotContain("word19", game.Texts);
        for (var press = 0; press < 10; press++) game.Press(Key.Up);
        Assert.Contains("word19", game.Texts);
    }

    static GameDriver Played(int words)
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        for (var number = 0; number < words; number++) game.Child.AddToReport($"word{number}", "Spelling");
        return game;
    }

    static GameDriver AtCard(GameDriver game)
    {
        game.Open("ReportCard");
        return game;
    }

    /// <summary>
    /// Reads the rows in their order in the scene, whether in sight or not. It is evaluated when
    /// enumerated, so it shows the card as it is at that moment.
    /// </summary>
    static IEnumerable<string> Words(GameDriver game) => game["Rows"].Children.Select(row => row["Word"].Need<Text>().Value);
}
