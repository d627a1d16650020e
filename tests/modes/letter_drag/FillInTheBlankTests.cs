/*
 * Plays the fill-in-the-blank game, in which a word lacks its vowel and the child drags one of
 * five vowels into the open box. Playing starts a game with its first word ready, and the driver's
 * Row and Tiles turn the board into text, with brackets around a box that is still open. The tests
 * then check answers, pace, help and the place in the word list from visit to visit.
 */
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

public class FillInTheBlankTests
{
    [Fact]
    public void The_open_box_says_its_vowel_refuses_another_and_takes_its_own()
    {
        var game = Playing(Fill);
        Assert.Equal(("c(a)t", "eiaou"), (game.Row(), game.Tiles()));
        Assert.True(game.Shows("handhelp") && !game.Shows("btn_Vowels"));
        game.Press(game.Board.Boxes[1].Face.Object);
        Assert.Equal("aaa", game.Spoken());

        game.WaitForGate();
        // The wrong e is still flying home when a is dropped, so that drop is ignored and the row
        // stays "c(a)t". Once the gate opens, the same a is taken.
        game.Drop("e", 1);
        Assert.Equal(("Saying_No", "Swing"), (game.LionMove, game.Board.Boxes[1].Answer.StateName));
        // No other vowel is taken while that one flies home.
        game.Drop("a", 1);
        Assert.Equal(("c(a)t", true), (game.Row(), game.Tile("e").IsHome()));

        game.WaitForGate();
        game.Drop("a", 1);
        Assert.Equal(("cat", "eee aaa", 1), (game.Row(), game.Spoken(), game.Child[ChildScore.FillBlankCVCHelpShow]));
        game.WaitForNext();
        Assert.Equal("cat ccc aaa ttt cat", game.Spoken());
    }

    [Fact]
    public void The_next_submarine_comes_only_when_the_water_stands_still_again()
    {
        var game = Playing(Fill);
        game.Spell();
        game.PressNext();
        game.WaitFor("Leaving");
        Assert.InRange(game.WaitUntil(() => Gameplay.Instance.Game.Raft!.IsHere), 2.65, 2.8);
    }

    /// <summary>
    /// With no clip to play, a tap on the box must not block input while waiting for one, nor count
    /// as an answer that sends the hand away.
    /// </summary>
    [Fact]
    public void Without_sound_a_tapped_box_does_nothing_and_the_hand_stays()
    {
        var game = Playing(Fill);
        game.World.Sound.Switch(Bus.Effects, false);
        game.Press(game.Board.Boxes[1].Face.Object);
        Assert.True(GameController.canInput);
        game.Wait(0.5);
        Assert.True(game.Shows("handhelp"));
    }

    /// <summary>
    /// The second word is spelled but Next isn't pressed, so the next visit brings that same word
    /// again, now without the hand.
    /// </summary>
    [Fact]
    public void The_next_visit_goes_on_after_the_last_word_that_was_followed_by_Next()
    {
        var game = Playing(Fill);
        game.GoToNextBoard();
        var second = game.Spell();
        Assert.NotEqual("cat", second);
        game.LeaveGame();
        game.PlayAgain("Btn_FillInTheBlank");
        Assert.Equal((second, false), (game.Board.Word, game.Shows("handhelp")));
    }

    /// <summary>
    /// The position is set to the last word. Pressing Next and leaving for a new visit must both
    /// lead to a reshuffled list and its first word.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void After_the_last_word_the_list_begins_again_in_another_order(bool goesOn)
    {
        var game = GameDriver.InMainScene();
        var words = CVCWordsController.Instance;
        // The copy keeps the old order, even if the list is later shuffled in place.
        var before = words.lstOfFillInHheBlankCVCMode.ToList();
        words.updateFillBlankWordCount(before.Count - 1);
        game.Play(Mode.FillInTheBlankCVC);
        if (goesOn) game.GoToNextBoard();
        else
        {
            game.Spell();
            game.LeaveGame();
            game.PlayAgain("Btn_FillInTheBlank");
        }
        Assert.NotEqual(before, words.lstOfFillInHheBlankCVCMode);
        Assert.Equal(words.lstOfFillInHheBlankCVCMode[0], game.Board.Word);
    }
}
