/*
 * Tests the button that opens the vowel chooser when it is held down, by finger or by key.
 * WithButton brings a game to the point where the button can be used, and Hold presses it until
 * the test lets go. The countdown shows 3, 2 and 1, and the chooser opens about 3.5 s after the
 * press. The waits in the other tests are chosen around that time, so they have to move along with
 * it.
 */
using static Orlenta.Tests.HomeSteps;
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

public class VowelButtonTests
{
    const string Chooser = "SelectVowelsPopUp", Countdown = "BgBlackMoreApps";

    static GameDriver WithButton(string mode = Easy)
    {
        var game = Playing(mode);
        game.Wait(0.6);
        return game;
    }

    /// <summary>
    /// Leaves the finger down: a test that needs the release calls LetGo itself.
    /// </summary>
    static void Hold(GameDriver game) => game.Hold(game["btn_Vowels"].StageBounds.Middle);

    [Theory, InlineData(Easy), InlineData(Medium)]
    public void Held_it_counts_down_and_opens_the_chooser_over_a_silent_game(string mode)
    {
        var game = WithButton(mode);
        Hold(game);
        foreach (var number in (string[])["3", "2", "1"])
        {
            // Looks at 0.7, 1.7 and 2.7 s after the press, while each number is standing. The 0.8
            // s that follow make 3.5 s in all.
            game.Wait(number == "3" ? 0.7 : 1);
            Assert.Equal(number, game.TextOf("Loading1"));
        }
        Assert.False(game.Shows("handhelp"));
        About(0.8, game.WaitFor(Chooser));
        game.LetGo();
        game.Heard.Clear();
        // In an open game the word would be repeated within a minute, so this long silence shows
        // that the game below is paused.
        game.Wait(60);
        Assert.Equal((Chooser, false), (game.TopScreen, game.Shows(Countdown)));
        Assert.DoesNotContain(game.Heard, clip => clip.StartsWith("Voice/") || clip.Contains("/WordSound/"));
    }

    /// <summary>
    /// A release after about 2 s no longer stops the countdown: at 2.1 s the chooser still opens,
    /// at 1.9 s it does not.
    /// </summary>
    [Theory, InlineData(1, false), InlineData(1.9, false), InlineData(2.1, true)]
    public void Let_go_too_early_it_opens_nothing_and_the_game_goes_on(double seconds, bool opens)
    {
        var game = WithButton();
        Hold(game);
        game.Wait(seconds);
        game.LetGo();
        // Dropped right after the release, the tile must not be taken, so the row keeps its guide
        // letters in brackets.
        game.Drop("b", 0);
        Assert.Equal("(b)(a)(t)", game.Row());
        game.Wait(4);
        Assert.Equal((opens, false), (game.Shows(Chooser), game.Shows(Countdown)));
        if (opens) return;
        Assert.True(game.Shows("handhelp"));
        Assert.Equal("bat", game.Spell());
    }

    [Fact]
    public void While_a_finger_holds_the_close_handle_another_opens_no_chooser_over_it()
    {
        var game = WithButton();
        var slider = Gameplay.Instance.CloseButton;
        game.World.Touches.Press(1, game.World.ToWindow(slider.Handle.StagePlace));
        // Lets the game notice the first finger on the handle before the second one reaches the
        // button.
        game.World.Step();
        Hold(game);
        game.Wait(4);
        Assert.False(game.Shows(Chooser));
        // The first finger must still have hold of the handle: pulled just past the end, it closes
        // the game.
        game.World.Touches.Move(1, game.World.ToWindow(slider.End.StagePlace + Vector2.UnitX));
        game.WaitUntil(() => !game.IsInGame, atMost: 2);
    }

    [Fact]
    public void Pressing_again_and_again_is_no_hold()
    {
        var game = WithButton();
        // The presses stretch over more than 6 s, so a count that added them up would have opened
        // the chooser.
        for (var press = 0; press < 30; press++)
        {
            game.Press("btn_Vowels");
            game.Wait(0.2);
        }
        game.Wait(4);
        Assert.False(game.Shows(Chooser));
    }

    [Theory, InlineData(Key.Enter, 3.6, true), InlineData(Key.Space, 3.6, true), InlineData(Key.Enter, 1, false)]
    public void A_key_held_down_is_the_same_hold(Key key, double seconds, bool opens)
    {
        var game = WithButton();
        game.Press(Key.Tab);
        // Tab may select another button first, and the key acts on the selected one.
        if (!game["btn_Vowels"].Need<Button>().IsSelected) game.Press(Key.Left);
        game.World.Keys.Press(key);
        game.Wait(seconds);
        game.World.Keys.Release(key);
        // After the one-second hold this reaches 4 s, when a countdown that had not been stopped
        // would have ended.
        game.Wait(3);
        Assert.Equal(opens, game.Shows(Chooser));
        if (!opens) return;

        game.Press(Key.Escape);
        game.Wait(1.5);
        Assert.Equal(0, game.Child[ChildScore.LearnToSpellHelpShow]);
        // Closing the chooser must give the selection back, or a child using keys would lose their
        // place.
        Assert.True(game["btn_Vowels"].Need<Button>().IsSelected);
    }

    [Fact]
    public void Leaving_the_game_in_the_middle_of_a_hold_opens_no_chooser()
    {
        var game = WithButton();
        Hold(game);
        // By now a release would no longer stop the countdown, so leaving the game has to do it.
        game.Wait(3);
        game.LeaveGame();
        game.Wait(2);
        Assert.Equal(("CVCWordsMode", false), (game.TopScreen, game.Shows(Chooser)));
    }
}
