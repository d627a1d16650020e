/*
 * Follows a choice of stars from the first touch to its end: five stars give thanks and open the
 * rating page, fewer lead to a feedback form whose letter is posted. A choice counts only about
 * two seconds after the finger has gone, and many of the waits below are set just under or over
 * that time. Results are read from the values stored in Device and from what game.Machine has
 * recorded. The game is a field, which xUnit creates anew for each test case.
 */
namespace Orlenta.Tests;

public class RatingTests
{
    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void Five_stars_are_thanked_for_and_lead_to_the_rating_page()
    {
        game.Open("StarForGame");
        // Nothing is chosen while a finger rests on its way, or is about to choose anew.
        game.Hold(game["star_1"].StagePlace);
        game.MoveTo(game["star_3"].StagePlace);
        // Longer than the two seconds after which a released choice counts, so a finger that still
        // rests must be what holds it back.
        game.Wait(2.5);
        game.LetGo();
        game.Wait(1.9);
        game.Hold(game["star_5"].StagePlace);
        game.Wait(0.3);
        game.LetGo();
        // Nothing may show 1.9 seconds after the release, yet the thanks must come within another
        // 0.3. The time is thus counted from the last release, not from the first star touched.
        game.Wait(1.9);
        Assert.False(game.Shows("Thanks"));
        game.WaitFor("Thanks", atMost: 0.3);
        Assert.True(game.Shows("confetti"));
        // A press during the thanks comes too late to count: the values at the end must still be
        // five stars and no dislike.
        game.Press("star_2");
        // The thanks go by themselves, perhaps under a hand that was about to close them.
        game.WaitUntil(() => game.TopScreen == StackManager.HomeScreen, atMost: 3);
        game.Press("Btn_CVCMode/Boggi");
        game.Wait(1.5);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
        Assert.Equal([Addresses.Of("RateUs")], game.Machine.OpenedLinks);
        Assert.Equal((5, 0, true), (Device.GivenStars.Value, Device.Dislikes.Value, Device.HasReviewed.Value));
    }

    [Fact]
    public void A_press_that_slips_off_its_star_just_then_only_puts_the_choice_off()
    {
        game.Open("StarForGame");
        // A point still on the star, 44 to the right of its place. Six more leave it, so the press
        // begins on the star and ends beside it.
        var edge = game["star_4"].StagePlace + new Vector2(44, 0);
        game.Press("star_4");
        game.Wait(1.9);
        // Begins 1.9 seconds after the choice, just before it would count. Four stars must still
        // reach the feedback form, only later.
        game.Hold(edge);
        game.Wait(0.2);
        game.MoveTo(edge + new Vector2(6, 0));
        game.LetGo();
        game.WaitUntil(() => game.TopScreen == FeedbackForm.Screen, atMost: 2);
    }

    [Fact]
    public void Fewer_stars_ask_for_feedback_which_is_thanked_for_only_when_it_has_arrived()
    {
        // All four rounds run in one game, so the dislikes add up: after the round with three
        // stars there are three. The hint shows at every second opening, here the first and the
        // third.
        for (var stars = 1; stars <= 4; stars++)
        {
            game.Open("StarForGame");
            Assert.Equal(stars % 2 == 1, game.Shows("Panel/Hint"));
            // One and two stars are given by a press, three and four by a drag from the first
            // star, so both ways are covered.
            if (stars < 3) game.Press($"star_{stars}");
            else game.Drag(game["star_1"], game[$"star_{stars}"].StagePlace);
            game.WaitUntil(() => game.TopScreen == FeedbackForm.Screen, atMost: 2.1);
            game.Wait(1);
            Assert.Equal((stars, stars, 6), (Device.GivenStars.Value, Device.Dislikes.Value, Device.NextAutomaticStars.Value));
            // The form of the fourth round stays open, because the letter is written into it
            // below.
            if (stars < 4) game.Use("FeedbackForm/Panel/Close");
        }
        Assert.Empty(game.Machine.OpenedLinks);
        game.Press("InputField");
        game.Type("  ");
        Assert.False(game["Panel/Go"].Need<Button>().Answers);
        game.Type("Fish & hats!");
        // Without a connection and with a refused post, a different notice appears each time, and
        // the text must still be in the field after both.
        foreach (var (isOnline, reason) in new[] { (false, PackGate.NoConnection), (true, NotNow.Screen) })
        {
            (game.Machine.IsOnline, game.Machine.RefusesPosts) = (isOnline, true);
            game.Press("Panel/Go");
            game.Wait(1);
            Assert.Equal(reason, game.TopScreen);
            game.Press("OK");
            game.Wait(1);
            Assert.Contains("Fish & hats!", game["InputField"].Need<InputField>().Value);
        }
        game.Machine.RefusesPosts = false;
        game.Press("Panel/Go");
        game.Wait(1);
        Assert.Equal("FeedbackThanks", game.TopScreen);
        // Only the attempt that went through is among the posts. Two blanks were typed before the
        // words, but the text sent has none in front.
        var (address, fields) = Assert.Single(game.Machine.Posts);
        Assert.Equal("https://example.com/feedback_api/userfeedback_api.php", address);
        Assert.Equal(["feedback", "appname", "language", "appversion", "platform"], fields.Keys);
        Assert.Equal(("Fish & hats!", "Test"), (fields["feedback"], fields["platform"]));
    }

    [Theory, InlineData(true, NotNow.Screen), InlineData(false, StackManager.HomeScreen)]
    public void Who_closes_the_letter_while_it_is_sent_hears_of_a_failure_unless_a_child_has_the_game(bool staysInMenu, string top)
    {
        // The unfinished task holds the post open until SetResult, so the form is closed while the
        // letter is still on its way. The failure may then be told only if the parents' menu is
        // still open.
        var answer = new TaskCompletionSource();
        (game.Machine.RefusesPosts, game.Machine.Pause) = (true, answer.Task);
        game.Open(ParentMenu.Screen);
        game.Open(FeedbackForm.Screen);
        game.Type("Hats!");
        game.Use("FeedbackForm/Panel/Go");
        game.Use("FeedbackForm/Panel/Close");
        if (!staysInMenu) game.Use("SettingMenuNew/Header/Close");
        answer.SetResult();
        game.Wait(1);
        Assert.Equal(top, game.TopScreen);
    }

    [Fact]
    public void Leaving_keeps_the_stars_without_a_celebration_and_a_mouse_that_only_passes_gives_none()
    {
        game.Open("StarForGame");
        // Moves the pointer over the star without holding it down, which must choose nothing
        // however long it waits.
        foreach (var x in (int[])[-200, 0, 200]) game.MoveTo(game["star_3"].StageBounds.Middle + new Vector2(x, 0));
        game.Wait(3);
        Assert.Equal(0, World.Current.First<StarForRateUs>()!.curr_Star);
        game.Press("star_4");
        // Comes well before the two seconds are over: the four stars are stored all the same, but
        // no form and no confetti may follow.
        game.Press(Key.Escape);
        game.Wait(3);
        Assert.Equal((StackManager.HomeScreen, 4, false), (game.TopScreen, Device.GivenStars.Value, game.Shows("confetti")));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_rating_popup_asks_the_gate_unless_the_family_is_behind_it(bool isInMenu)
    {
        if (isInMenu) game.Open(ParentMenu.Screen);
        game.Open("RateForGame");
        game.Press("Panel/Go");
        game.Wait(1);
        // Inside the parents' menu the link is open already; elsewhere it has to wait for the
        // answer at the gate.
        Assert.Equal(isInMenu ? 1 : 0, game.Machine.OpenedLinks.Count);
        if (!isInMenu) game.AnswerGate();
        game.Wait(1);
        Assert.Equal([Addresses.Of("RateUs")], game.Machine.OpenedLinks);
        Assert.True(Device.HasRated.Value);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Without_a_store_window_five_stars_bring_the_small_popup_once_more_unless_there_were_fewer(bool hadFewer)
    {
        game.Machine.Region = "IN";
        (Device.HasReviewed.Value, Device.HasGivenFewStars.Value) = (true, hadFewer);
        Device.NextAutomaticStars.Value = 6;
        game.Open("StarForGame");
        game.Press("star_5");
        // Covers the two seconds of the choice and the thanks, after which the small popup would
        // have come.
        game.Wait(7);
        Assert.Equal(hadFewer ? StackManager.HomeScreen : "RateForGame", game.TopScreen);
    }
}
