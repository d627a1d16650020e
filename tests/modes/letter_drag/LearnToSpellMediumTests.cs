/*
 * Plays the game in which three first letters are fitted to one ending and the finished words move
 * into three houses. Most tests begin with Playing, which hands over a game whose first word can
 * be played and whose heard sounds are cleared. They then drop letters, let game time pass and
 * compare the row, the houses, the speech and the progress bar. The waits inside a test add up
 * along one running celebration, so changing one shifts the later checks. One test asks
 * FamilyBoard directly which words a start id gives.
 */
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

public class LearnToSpellMediumTests
{
    /// <summary>
    /// Houses that show no word are left out, so "" means that none is filled, and "cat hat" does
    /// not tell which house is still empty.
    /// </summary>
    static string Housed(GameDriver game) =>
        string.Join(' ', Enumerable.Range(0, 3).Select(i => $"word_{i}/Image/Txt").Where(game.Shows).Select(game.TextOf));

    [Fact]
    public void Any_tile_makes_a_word_that_is_read_out_and_moves_into_the_next_house()
    {
        var game = Playing(Medium);
        Assert.Equal(("_at", "b"), (game.Row(), game.Board.Tray.Tiles[1].Letter));
        game.Drop("h", 0);
        Assert.Equal(("hat", "hhh hat"), (game.Row(), game.Spoken()));

        // Spoken returns what was said since it was last asked, so the "hhh hat" read above is not
        // part of this second reading.
        game.Wait(4.3);
        Assert.Equal(("hhh -at hat", "_at", ""), (game.Spoken(), game.Row(), Housed(game)));
        Assert.Contains("brick-done-magenta-middle", game.Pictures);
        // The row shows "_at" again while "hat" is still travelling to its house, and until it
        // arrives a drop must not be taken.
        game.Drop("c", 0);
        Assert.Equal("_at", game.Row());

        game.WaitForWord();
        var asked = game.Board.Tray.Tiles.First(tile => !tile.IsUsed).Letter + "at";
        Assert.Equal(("hat", asked, 0), (Housed(game), game.Spoken(), BarFilling.Instance.Step));
        game.Wait(0.3);
        game.Press("btnSoundCVCMode");
        Assert.Equal(asked, game.Spoken());
    }

    [Fact]
    public void The_board_counts_while_its_third_word_is_on_its_way_and_then_all_three_parade()
    {
        var game = Playing(Medium);
        foreach (var letter in (string[])["c", "h", "b"])
        {
            game.WaitForWord();
            game.Drop(letter, 0);
        }
        // The bar counts boards, not words: 3.1 s after the third drop it stands at 1 although the
        // third house is still empty, and "bat" is in it 2.5 s later.
        game.Wait(3.1);
        Assert.Equal((1, "cat hat"), (BarFilling.Instance.Step, Housed(game)));
        game.Wait(2.5);
        Assert.Equal(("cat hat bat", ""), (Housed(game), game.Row()));
        // The dolphin has gone on from its applause into its dance.
        Assert.Equal(Vector2.One, DolphinClapAnimation.Instance.Foam.Scale);
        game.Heard.Clear();
        game.WaitForNext();
        Assert.Equal("cat hat bat", game.Spoken());
        Assert.DoesNotContain("house-coral-empty", game.Pictures);

        game.PressNext();
        game.WaitForWord();
        // The finished board used the ids 0 to 2, so the stored 3 is the word this board begins
        // at. Sorting the tiles keeps their order in the tray out of the check.
        Assert.Equal(("", "_at", "mrs"), (Housed(game), game.Row(), string.Concat(game.Tiles().Order())));
        Assert.Equal((3, 1), (game.Child[ChildScore.LearnToSpellMediumCount], BarFilling.Instance.Step));
    }

    [Fact]
    public void The_words_of_the_parade_never_touch_each_other()
    {
        var game = Playing(Medium, child => child[ChildSetting.HasCapitalLetters] = true);
        game.FinishBoard();
        game.PressReload();
        var houses = ((LearnToSpellMediumMode)Gameplay.Instance.Game).Houses;
        // Half of a plate, or of a house's window.
        float Reach(WordHouse house) => house.Object.Scale.X * (house.Plate.Object.On ? 150 * house.Plate.Object.Scale.X : 60);
        for (var step = 0; step < 120; step++)
        {
            game.Wait(0.05);
            // Compares houses 0 and 1, then 1 and 2. At scale 1 a plate reaches 150 and a window
            // 60, so the centres of such a pair must be more than 210 apart.
            foreach (var (left, right) in houses.Zip(houses.Skip(1)))
                Assert.True(left.Object.Place.X + Reach(left) < right.Object.Place.X - Reach(right), $"after {step * 0.05} s");
        }
    }

    [Theory]
    [InlineData("a,u", "cab", "bug")]
    [InlineData("a,i", "cab", "big")]
    [InlineData("a,i", "lid", "bat")]
    public void A_vowels_last_family_is_followed_by_the_first_of_the_next_chosen_one(string vowels, string last, string next)
    {
        var game = Playing(Medium, child =>
        {
            child[ChildPreference.SelectedVowels] = vowels;
            var words = CVCWordsController.Instance.getAllWordsLst();
            // The count holds the id of the word a board begins at, so it has to be set before the
            // game starts. Single fails if the table lacks the word or has it twice.
            child[ChildScore.LearnToSpellMediumCount] = words.Single(entry => entry.word == last).id;
        });
        Assert.Equal(last, game.Board.Word);
        game.GoToNextBoard();
        Assert.Equal((next, 3), (game.Board.Word, game.Tiles().Distinct().Count()));
    }

    // The ids run through the table: "-at" is 0 to 4, "-en" 5 to 7 and "-ig" 8 to 11.
    [Theory]
    [InlineData(0, "bat cat hat", 3)]
    [InlineData(3, "mat rat bat", 8)]
    [InlineData(4, "rat bat cat", 8)]
    [InlineData(6, "big dig fig", 11)]
    [InlineData(11, "pig big dig", 0)]
    [InlineData(99, "bat cat hat", 3)]
    public void A_board_begins_at_a_playable_word_and_always_has_three(int id, string words, int nextId)
    {
        var table = allCVCWords.FromTable("a,-at,bat,cat,hat,mat,rat\ne,-en,hen,pen,ten\ni,-ig,big,dig,fig,pig\n");
        // Leaving out the "e" family does not renumber the rest. From id 3 the board takes "mat
        // rat", fills up with "bat" from the start of the family and goes on at 8; id 6 lies in
        // the missing family and moves on to 8; 99 lies past the end and starts at 0.
        var board = FamilyBoard.From(id, table.lstOfAllCVCWords.FindAll(family => family.word_vowel != "e"));
        Assert.Equal((words, nextId), (string.Join(' ', board.Words), board.NextId));
    }

    [Fact]
    public void Other_vowels_in_the_middle_of_a_board_empty_the_houses()
    {
        var game = Playing(Medium);
        game.Spell();
        game.WaitForWord();
        game.OpenVowelChooser();
        game.Press("SelectVowelsPopUp/Panel/Vowels/a");
        game.Press("Panel/Close");
        game.WaitForWord();
        Assert.Equal(("", "_ed", 0), (Housed(game), game.Row(), BarFilling.Instance.Step));
        // The new word must land in the first house, which shows that the filling of the houses
        // has started over as well.
        game.Spell();
        game.WaitForWord();
        Assert.Equal("bed", game.TextOf("word_0/Image/Txt"));
    }
}
