/*
 * Plays through the question that keeps children out of the grown-ups' part of the game, with
 * clicks and keys as a player would. AtGate opens it with a four-digit number written in words,
 * while the sums test picks the kind of question through a preference. The callback given to
 * ParentSectionScript.Open raises passes, so that field tells whether and how often the gate has
 * acted. The gate reacts with a delay, so the tests let game time run between an entry and its
 * check.
 */
namespace Orlenta.Tests;

public class GrownUpGateTests
{
    const string Gate = ParentSectionScript.Screen;

    int passes;

    [Theory, InlineData(false), InlineData(true)]
    public void A_wrong_answer_shakes_and_clears_and_the_right_one_acts_once(bool byKeyboard)
    {
        var game = AtGate();
        Assert.False(game.Shows("InputBack"));
        game.EnterDigits(Wrong(game) + "7", byKeyboard);
        Assert.Equal(Wrong(game), game.Keypad.Entered);
        game.WaitUntil(() => game["InputBg/Text-1/Box"].StageBounds.Middle != game["InputBg/Text-1"].StageBounds.Middle, 0.3);
        // Emptied here so that the taps of typing don't count; the four heard from now on go with
        // the clearing of four digits.
        game.Heard.Clear();
        Assert.InRange(game.WaitUntil(() => game.Keypad.Entered == ""), 0.8, 1.3);
        Assert.Equal(4, game.Heard.Count(clip => clip == "Sound/touch/tap-soft"));
        Assert.Equal((0, Gate), (passes, game.TopScreen));

        game.EnterDigits(ReadWords(game.TextOf("RandomPassword")), byKeyboard);
        Assert.Equal(0, passes);
        game.Wait(2);
        Assert.Equal((1, StackManager.HomeScreen), (passes, game.TopScreen));
    }

    [Fact]
    public void A_digit_that_is_wrong_or_out_of_place_fails_and_the_next_try_begins_while_it_clears()
    {
        var game = AtGate();
        var answer = game.Keypad.Question.Answer;
        // For the answer 4071 this tries 0071, 4171, 4001 and 4070, and then 0714, which has the
        // right digits in the wrong places.
        foreach (var digits in WrongInOneDigit(answer).Append(answer[1..] + answer[0]))
        {
            game.EnterDigits(digits);
            game.Wait(0.5);
            Assert.True(passes == 0, $"\"{digits}\" passes for \"{answer}\".");
            // Goes on as soon as the entry gets shorter, so that 12 is typed while the clearing is
            // still under way and must outlast it. The two Backspaces below empty the entry for
            // the next try.
            game.WaitUntil(() => game.Keypad.Entered.Length < answer.Length, atMost: 1);
            game.EnterDigits("12");
            game.Wait(1);
            Assert.Equal("12", game.Keypad.Entered);
            game.Press(Key.Backspace);
            game.Press(Key.Backspace);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Arrows_or_Tab_and_Enter_reach_every_digit(bool byTab)
    {
        var game = AtGate();
        game.Press(Key.Tab);
        foreach (var key in game.Keypad.Question.Answer.Select(digit => game[$"Digits/{digit}"]))
        {
            for (var steps = 0; steps < 12 && game.World.Interface.Focus.Selected!.Object is var at && at != key; steps++)
            {
                // Stage heights grow upwards, so a negative Y means that the key lies below. The
                // row is settled first, with a tolerance of 1, and then the column: a key at (40,
                // -60) from here takes Down until Y is within 1, then Right.
                var way = key.StagePlace - at.StagePlace;
                game.Press(byTab ? Key.Tab : way.Y < -1 ? Key.Down : way.Y > 1 ? Key.Up : way.X < 0 ? Key.Left : Key.Right);
            }
            game.Press(Key.Enter);
        }
        game.Wait(0.3);
        Assert.Equal(1, passes);
    }

    [Fact]
    public void Taking_a_digit_back_calls_off_what_waited_for_the_full_entry()
    {
        var game = AtGate();
        var answer = game.Keypad.Question.Answer;
        game.EnterDigits(answer);
        game.Press(Key.Backspace);
        game.Wait(1);
        Assert.Equal((0, answer[..3]), (passes, game.Keypad.Entered));

        // The fourth digit of the wrong answer fills the entry again, so 407 becomes 4070. Taking
        // it back must stop the clearing too and leave 407.
        game.EnterDigits(Wrong(game)[3..]);
        game.Press("InputBack");
        game.Wait(2);
        Assert.Equal(answer[..3], game.Keypad.Entered);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Once_its_closing_has_begun_it_performs_nothing(bool byKeyboard)
    {
        var game = AtGate();
        game.EnterDigits(game.Keypad.Question.Answer);
        if (byKeyboard) game.Press(Key.Escape);
        else game.Press("Close");
        GameController.Instance.EnableInput();
        game.Wait(2);
        Assert.Equal((0, StackManager.HomeScreen), (passes, game.TopScreen));
    }

    [Theory]
    [InlineData(2, ScreenToOpen.certificate, "+", 6, 13)]
    [InlineData(3, ScreenToOpen.certificate, "-", 1, 8)]
    [InlineData(4, ScreenToOpen.WoodenToyStore, "x", 6, 20)]
    [InlineData(1, ScreenToOpen.WoodenToyStore, "+", 6, 13)]
    public void Sums_have_a_box_for_each_digit_of_their_answer(int type, ScreenToOpen purpose, string sign, int least, int most)
    {
        var game = GameDriver.AtHome(null, ("GrownUpNumtype", type));
        for (var round = 1; round <= 12; round++)
        {
            ParentSectionScript.Open(purpose, () => passes++);
            var parts = game.TextOf("Sum/Text").Split(' ');
            var (a, b) = (int.Parse(parts[0]), int.Parse(parts[2]));
            var result = sign == "+" ? a + b : sign == "-" ? a - b : a * b;
            Assert.Equal(sign, parts[1]);
            Assert.InRange(result, least, most);
            Assert.Equal(result > 9, game.Shows("Sum/Text-2"));
            game.Wait(0.5);
            // For 13 these are 03 and 10, for 6 it is just 0.
            foreach (var wrong in WrongInOneDigit($"{result}"))
            {
                game.EnterDigits(wrong);
                game.Wait(1.3);
                Assert.Equal((round - 1, ""), (passes, game.Keypad.Entered));
            }
            game.EnterDigits($"{result}");
            game.Wait(0.3);
            Assert.Equal(round, passes);
        }
    }

    [Fact]
    public void The_voice_ends_at_the_first_touch_and_the_parents_wave_every_ten_seconds()
    {
        var game = AtGate();
        Assert.True(game[Gate].Need<Source>().IsPlaying);
        game.EnterDigits("1");
        Assert.False(game[Gate].Need<Source>().IsPlaying);

        var mother = game["Mom"].Need<Character>();
        // Lines the clock up with a wave. WaitUntil returns the seconds it took, so resting is the
        // length of that wave, and the pause up to the next one makes up the ten seconds.
        game.WaitUntil(() => mother.Current!.Name == "Hi/Hi_Loop");
        var resting = game.WaitUntil(() => mother.Current!.Name == "Idle");
        Assert.Equal(10, resting + game.WaitUntil(() => mother.Current!.Name == "Hi/Hi_Loop"), 0.1);
    }

    [Fact]
    public void It_opens_once_and_in_front_of_a_screen_on_the_upper_canvas()
    {
        var game = GameDriver.AtHome();
        game.Open("SpellingMode");
        for (var press = 0; press < 2; press++) ParentSectionScript.Open(ScreenToOpen.certificate, () => passes++);
        game.AnswerGate();
        Assert.Equal((1, "SpellingMode"), (passes, game.TopScreen));
    }

    [Fact]
    public void Some_passes_to_the_settings_ask_the_family_to_tell_a_friend()
    {
        GameDriver.AtHome();
        // The filter works by its side effects: it lowers the flag, counts one pass and reads the
        // flag again. ToArray runs it once per number, so number n stands for the nth pass.
        Assert.Equal([2, 5, 8, 12, 24], Enumerable.Range(1, 25).Where(_ =>
        {
            Constants.isShareKidsPopupOn = false;
            ParentMenu.CountPass();
            return Constants.isShareKidsPopupOn;
        }).ToArray());
    }

    static string Wrong(GameDriver game) => WrongInOneDigit(game.Keypad.Question.Answer).Last();

    /// <summary>
    /// Turns one digit at a time to 0, or to 1 where it was 0 already, so no variant equals the
    /// answer.
    /// </summary>
    static IEnumerable<string> WrongInOneDigit(string answer) =>
        answer.Select((digit, i) => answer[..i] + (digit == '0' ? '1' : '0') + answer[(i + 1)..]);

    /// <summary>
    /// The place of a word in the list is its digit, so "Four, Zero, Seven, One" gives 4071.
    /// </summary>
    static string ReadWords(string words) => string.Concat(words.Split(", ")
        .Select(word => Array.IndexOf("Zero One Two Three Four Five Six Seven Eight Nine".Split(' '), word)));

    GameDriver AtGate()
    {
        // With this preference at 1 the card about the keys stays away; otherwise the first key
        // press would bring it up.
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        ParentSectionScript.Open(ScreenToOpen.certificate, () => passes++);
        game.Wait(0.7);
        return game;
    }
}
