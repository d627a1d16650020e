/*
 * Checks the vowel chooser that opens over a running game and the viewer reached from the spelling
 * chooser. xUnit makes a new instance for each case, so each gets its own game from Ready(). Ticks
 * change with the presses, while the stored choice, the counters and the board are checked after
 * the chooser has closed or the game has restarted.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class VowelPopupTests
{
    readonly GameDriver game = Ready();

    /// <summary>
    /// Asks the driver anew at each use, so a read after Restart gets the child document of that
    /// moment.
    /// </summary>
    ChildDocument Child => game.Child;
    string Stored => Child[ChildPreference.SelectedVowels];

    string Ticked => string.Concat("aeiou".Where(vowel => game.Shows($"{vowel}/checkMark")));

    /// <returns>The first box of the word below the chooser.</returns>
    BoardBox OpenOverAGame()
    {
        game.Play(Mode.LearnToSpellEasy);
        game.OpenVowelChooser();
        return game.Board.Boxes[0];
    }

    /// <summary>
    /// Names are separated by spaces, and an empty string presses nothing.
    /// </summary>
    void Press(string buttons)
    {
        foreach (var button in buttons.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            game.Press(button);
            game.Wait(0.7);
        }
    }

    /// <summary>
    /// The stored order need not be alphabetical: from o,e a press on a gives e,o,a, the new vowel
    /// last. With all five ticked SelectAll leaves only a, and the last vowel left can't be
    /// unticked.
    /// </summary>
    [Theory]
    [InlineData("a,e,i,o,u", "SelectAll e", "ae", "a,e")]
    [InlineData("a,e,i,o,u", "SelectAll SelectAll", "aeiou", "a,e,i,o,u")]
    [InlineData("o,e", "a", "aeo", "e,o,a")]
    [InlineData("i", "i", "i", "i")]
    [InlineData("o,e", "", "eo", "o,e")]
    public void Any_press_stores_the_choice_and_starts_the_lists_anew(string before, string presses, string ticked, string after)
    {
        Child[ChildPreference.SelectedVowels] = before;
        Child[ChildScore.LearnToSpellCount] = Child[ChildScore.LearnToSpellMediumCount] = 7;
        var box = OpenOverAGame();
        Press(presses);
        Assert.Equal((ticked, ticked.Length == 5), (Ticked, game.Shows("SelectedIcon")));

        Press("Panel/Close");
        // Without a press the counters keep their 7 and the first box survives. A press that
        // changes nothing, as i on i, still resets both and brings a new board.
        var count = presses == "" ? 7 : 0;
        Assert.Equal(after, Stored);
        Assert.Equal((count, count), (Child[ChildScore.LearnToSpellCount], Child[ChildScore.LearnToSpellMediumCount]));
        game.WaitForWord();
        game.Wait(0.6);
        Assert.Equal(presses != "", box.IsDestroyed);
        Assert.Contains(game.Board.Word[1], ticked);
        Assert.Contains("button-vowels", game.Pictures);
    }

    [Fact]
    public void Escape_closes_the_word_list_first_and_the_chooser_next_and_the_game_stays()
    {
        OpenOverAGame();
        Press("u Words_e");
        Assert.Equal(("SelectGradePopup", "Words with E"), (game.TopScreen, game.TextOf("SelectGradePopup/Panel/Title")));
        game.Press(Key.Escape);
        Assert.Equal(("SelectVowelsPopUp", "aeio"), (game.TopScreen, Ticked));
        game.Press(Key.Escape);
        game.Wait(2);
        Assert.Equal(("BackGround", "a,e,i,o"), (game.TopScreen, Stored));
        Assert.True(game.Shows("Gameplay") && !game.Shows("ExitToast"));
    }

    [Fact]
    public void Quitting_with_the_chooser_open_stores_the_choice_and_restarts_nothing()
    {
        OpenOverAGame();
        var board = game.Board;
        Press("a");
        game.Restart();
        Assert.Equal("e,i,o,u", Stored);
        // The word has the vowel just unticked, so the board kept from before shows that no new
        // word was dealt.
        Assert.Equal("bat", board.Word);
    }

    [Fact]
    public void The_viewer_shows_its_hand_until_a_list_of_words_was_opened()
    {
        game.OpenChooser();
        Press("Btn_Vowels");
        game.WaitFor("HandClick", atMost: 0.3);
        Press("o");
        Assert.Equal(
            CVCWordsController.Instance.getVowelsWordsLst("o").Select(entry => entry.word),
            game["Word_0"].Parent!.Below<Text>().Select(text => text.Value));

        Press("SelectGradePopup/Panel/Close ViewVowelsPopUp/Panel/Close Btn_Vowels");
        // The viewer has now been open for 1.7 seconds with the wait in Press, whereas the hand
        // came within 1.0 the first time.
        game.Wait(1);
        Assert.Equal(("ViewVowelsPopUp", false), (game.TopScreen, game.Shows("HandClick")));
    }
}
