/*
 * Plays bingo through GameDriver: a word is called, the child stamps its field, and four in a line
 * win. Playing returns once the first word is called; KnowsBingo, set beforehand, decides whether
 * the child is led along the top row. IsPlayable and the buttons that answer show when a tap
 * counts. Word and CalledField change with each call, so tests wait for the next one before
 * reading them again.
 */
namespace Orlenta.Tests;

public class BingoTests
{
    static GameDriver Playing(bool isNewChild = false)
    {
        var game = GameDriver.InMainScene();
        game.Child[ChildPreference.KnowsBingo] = !isNewChild;
        game.StartMode(Mode.Bingo);
        game.WaitForCall();
        return game;
    }

    static BingoField[] Fields(GameDriver game) => game.Bingo.CardBoard.Fields;

    /// <summary>
    /// The result depends on the moment: one field while a new child is led, 16 on a fresh card, 15
    /// after one right stamp and none during a hint.
    /// </summary>
    static BingoField[] Answering(GameDriver game) => Array.FindAll(Fields(game), field => field.Object.Need<Button>().Answers);

    static bool IsStamped(BingoField field) => field.Stamped.On;

    [Fact]
    public void A_new_child_is_led_along_the_top_row_and_Next_ends_the_help()
    {
        var game = Playing(isNewChild: true);
        // The slash ties the word to the start of the clip's file name, so a name that has it
        // further in does not match.
        Assert.True(game.HasHeard("lets-play-bingo") && game.HasHeard("/" + game.Bingo.Word.ToUpperInvariant()));
        game.Wait(1.5);
        Assert.Equal([game.Bingo.CalledField], Answering(game));
        Assert.True(Vector2.Distance(game["handhelp"].StagePlace, game.Bingo.CalledField.Fingertip.StagePlace) < 1);

        Assert.Equal(4, game.WinBingo());
        game.WaitFor("BingoAnimation");
        Assert.Equal(Fields(game)[..4], Fields(game).Where(IsStamped));
        game.WaitForNext();
        // Winning alone doesn't end the help: the flag is still false here and turns true only on
        // the way to the next card.
        Assert.Equal((1, false), (RewardSequence.Instance.CelebrationScore, game.Child[ChildPreference.KnowsBingo]));
        game.PressNext();
        game.WaitForCall();
        Assert.True(game.Child[ChildPreference.KnowsBingo]);
        Assert.Equal(16, Answering(game).Length);
        Assert.DoesNotContain(Fields(game), field => IsStamped(field) || field.StarImage.Scale != Vector2.Zero);
    }

    [Fact]
    public void With_one_vowel_only_its_words_are_called_and_each_is_said_again_when_it_is_stamped()
    {
        var game = GameDriver.InMainScene();
        (game.Child[ChildPreference.KnowsBingo], game.Child[ChildPreference.SelectedVowels]) = (true, "o");
        game.StartMode(Mode.Bingo);
        game.WaitForCall();
        AssertVowel();
        while (!game.Bingo.IsBingo)
        {
            var word = game.Bingo.Word;
            // Spoken returns what was said since it was last asked, so the word here is the call
            // and the one after the stamp is the repetition.
            Assert.Equal(word, game.Spoken());
            game.Wait(1);
            game.Stamp(game.Bingo.CalledField);
            Assert.Equal(word, game.Spoken());
            // Without this wait the loop would read the old word again before the next is called.
            game.WaitUntil(() => game.Bingo.IsPlayable || game.Bingo.IsBingo);
        }
        game.WaitForNext();
        var withStar = Fields(game).Where(field => field.StarImage.Scale != Vector2.Zero).ToArray();
        Assert.True(withStar.Length == 4 && withStar.All(IsStamped), "The stars don't stand on the full line.");
        game.PressNext();
        game.WaitForCall();
        AssertVowel();

        void AssertVowel() => Assert.All(Fields(game), field => Assert.Equal('o', field.txt_SightWord.Value[1]));
    }

    [Fact]
    public void A_second_child_of_the_same_run_is_led_as_the_first_was()
    {
        var game = Playing(isNewChild: true);
        game.WinBingo();
        game.PressNext();
        game.LeaveGame();
        // Going on to the next card had set the flag, so it is cleared to make the child new. Four
        // stamps then show the guided row again, with nothing carried over from the first round.
        game.Child[ChildPreference.KnowsBingo] = false;
        game.WaitForGate();
        game.Press("Btn_Bingo");
        game.WaitUntil(() => game.IsInGame);
        Assert.Equal(4, game.WinBingo());
    }

    [Fact]
    public void A_wrong_field_shows_a_ring_and_the_word_stays_called()
    {
        var game = Playing();
        var word = game.Bingo.Word;
        var wrong = Fields(game).First(field => field != game.Bingo.CalledField);
        game.Stamp(wrong);
        Assert.Equal("Saying_No", game.LionMove);
        game.Wait(1);
        Assert.True(wrong.WrongRing.IsOn && !IsStamped(wrong));
        Assert.Equal((true, false), (game.HasHeard("card-shakes"), game.HasHeard("stamp")));
        // The ring is on one second after the press and must be gone 0.3 seconds after the game is
        // ready for the same word again.
        game.WaitForCall();
        game.Wait(0.3);
        Assert.Equal((word, false), (game.Bingo.Word, wrong.WrongRing.IsOn));
    }

    [Fact]
    public void From_a_right_field_until_the_next_word_no_tap_counts()
    {
        var game = Playing();
        var right = game.Bingo.CalledField;
        game.Stamp(right);
        // Taps a wrong field every tenth of a second through the whole pause, so a gap in the lock
        // at any point of it would be met.
        while (!game.Bingo.IsPlayable)
        {
            game.PressAt(Fields(game).First(field => field != right).Object.StagePlace);
            game.Wait(0.1);
        }
        Assert.DoesNotContain("Saying_No", game.LionMove);
        Assert.Equal([right], Fields(game).Where(IsStamped));
        // The stamped field no longer answers, which leaves 15 of the 16.
        Assert.Equal(15, Answering(game).Length);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_child_who_hesitates_is_shown_the_field_again_and_again(bool hasSound)
    {
        var game = Playing();
        game.Child[ChildSetting.LetterSound] = hasSound;
        var field = game.Bingo.CalledField.Object.Need<Animator>();
        for (var hint = 0; hint < 2; hint++)
        {
            // During a hint the called field wiggles and no button answers; afterwards all 16 do.
            // Going through this twice shows that the hint repeats, with the letter sound on or
            // off.
            game.WaitUntil(() => field.StateName == "Wiggle" && Answering(game) is [], atMost: 60);
            game.WaitUntil(() => Answering(game).Length == 16);
        }
        Assert.False(game.HasHeard("i-believe-in-you"));
    }
}
