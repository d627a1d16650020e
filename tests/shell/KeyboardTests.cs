/*
 * Walks through the game with arrows, Tab, Enter, Space and Escape and checks where the highlight
 * frame goes, and also covers the offline sign at home. AtHome starts a game and lets the launch
 * intro pass, and Framed tells which control wears the frame. Press and Keys send input to the
 * game, after which Wait gives its screens time to open or close; a look taken too early would
 * still find the old one. The tests share no state, for each starts its own game.
 */
namespace Orlenta.Tests;

public class KeyboardTests
{
    const float LaunchIntroLength = 12;

    static GameDriver AtHome(bool knowsTheKeys = true)
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", knowsTheKeys ? 1 : 0));
        game.Wait(LaunchIntroLength);
        return game;
    }

    /// <summary>
    /// Asks for the frame first, because what matters is the selection a player can see. The result
    /// is a full path, which is why the tests compare its end.
    /// </summary>
    static string Framed(Driver game) =>
        game.Shows("HighlightImage") ? game.World.Interface.Focus.Selected!.Object.Path : "nothing";

    [Fact]
    public void Arrows_and_tab_move_the_frame_past_hidden_controls_and_the_mouse_hides_it()
    {
        var game = AtHome();
        Assert.Equal("nothing", Framed(game));
        game.Press(Key.Right);
        Assert.EndsWith("Btn_Spelling/Boggi", Framed(game));

        // With the rocket switched off, Tab has to go from Spelling straight to CVCMode, and Shift
        // with Tab has to skip it on the way back too.
        game["Btn_DiagraphsRocket"].On = false;
        game.Press(Key.Tab);
        Assert.EndsWith("Btn_CVCMode/Boggi", Framed(game));
        Assert.True(game["HighlightImage"].Covers(game["Btn_CVCMode/Boggi"].StageBounds.Max));

        game.World.Keys.Press(Key.LeftShift);
        game.Press(Key.Tab);
        Assert.EndsWith("Btn_Spelling/Boggi", Framed(game));

        // A press of the pointer ends key navigation: the frame goes and the flag falls with it.
        game.Hold(game["Btn_Spelling/Boggi"].StageBounds.Middle);
        Assert.Equal("nothing", Framed(game));
        Assert.False(KeyboardNavigationController.isKeyBoardNavigation);
    }

    [Fact]
    public void Before_the_coaches_answer_the_keys_begin_at_the_collection_and_not_at_the_shop()
    {
        var game = GameDriver.AtLoading(null, ("IsKeyboardHelpShown", 1));
        game.WaitFor("ZibboFriendsButton", atMost: 60);
        game.Wait(1);
        // Pins down the moment that the test is about: the shop button shows already, but the mode
        // buttons don't answer yet, so the first key must pass both over and land on the
        // collection.
        Assert.False(game["Btn_Spelling/Boggi"].Need<Button>().Answers);
        game.Press(Key.Right);
        game.Wait(1);
        Assert.EndsWith("Btn_GiftCollection", Framed(game));
    }

    /// <summary>
    /// The first word of page is the screen to open, and words after it are tabs to press there.
    /// From is a path that must find one control, while to is the bare name that Keys returns.
    /// </summary>
    [Theory]
    [InlineData("FeedbackForm", "InputField", Key.Tab, "Go")]
    [InlineData("FeedbackForm", "Go", Key.Tab, "Close")]
    [InlineData("EditUserDetails", "InputField", Key.Tab, "Confirm")]
    [InlineData("ParentSectionPopUp", "Digits/5", Key.Tab, "6")]
    [InlineData("StarForGame", "star_5", Key.Tab, "Close")]
    [InlineData("SettingMenuNew", "Btn_Worksheets", Key.Tab, "Window")]
    [InlineData("SettingMenuNew Btn_Settings", "Btn_Settings", Key.Down, "Btn-KidsGames")]
    [InlineData("SettingMenuNew Btn_Settings", "Btn-KidsGames", Key.Down, "Door")]
    [InlineData("SettingMenuNew Btn_Settings", "Btn-KidsGames", Key.Tab, "Btn-ParentGames")]
    [InlineData("SettingMenuNew Btn_Settings", "Header/Close", Key.Down, "Btn-ShopScreen")]
    [InlineData("SettingMenuNew Btn_Settings", "LetterSound/CheckMark-Toggle", Key.Left, "CheckMark-Toggle")]
    [InlineData("SettingMenuNew Btn_Settings", "GateQuestion/Door", Key.Down, "Rate_Us")]
    [InlineData("NewZibboFriendsmainscreen", "Content/NextButton", Key.Left, "Go")]
    [InlineData("NewZibboFriendsmainscreen", "Orlenta/Go", Key.Right, "NextButton")]
    [InlineData("CVCWordsMode", "Btn_Vowels", Key.Tab, "Btn_Bingo")]
    public void In_any_window_a_key_leads_where_a_reader_expects(string page, string from, Key key, string to)
    {
        // The shapes are 4:3, 16:9 and 21:9, since a layout that moves with the window could
        // change which neighbour an arrow finds.
        foreach (var size in new Vector2[] { new(1024, 768), new(1280, 720), new(1680, 720) })
        {
            var game = GameDriver.AtHome(new() { ScreenSize = size }, ("IsKeyboardHelpShown", 1));
            game.Open(page.Split(' ')[0]);
            foreach (var tab in page.Split(' ')[1..]) game.Use(tab);
            game.Wait(0.5);
            game.Type("Mia");
            // A real key press turns key navigation on. The frame is then put on the starting
            // control by hand, so the step under test doesn't depend on where this Tab landed.
            game.Keys(Key.Tab);
            KeyboardNavigationController.Instance.SetHighlightImageForSelectedUI(game[from]);
            game.Wait(0.5);
            Assert.Equal(to, game.Keys(key));
        }
    }

    [Fact]
    public void The_keys_alone_lead_a_grown_up_through_the_gate_to_a_letter_that_is_sent()
    {
        var game = AtHome();
        game.Press(Key.Right);
        while (!Framed(game).EndsWith("Btn_Setting")) game.Keys(Key.Tab);
        game.Keys(Key.Enter);
        game.AnswerGate(byKeyboard: true);
        game.Wait(2);
        Assert.Equal("Btn_Settings", game.Keys(Key.Tab));
        game.Keys(Key.Enter);
        while (!Framed(game).EndsWith("Rate_Us")) game.Keys(Key.Tab);
        // Enter opens the rating, and Left moves the frame to star_4. Choosing that star leads on
        // to the feedback form, where Tab goes from the text to the button that sends it.
        Assert.Equal("star_4", game.Keys(Key.Enter, Key.Left));
        game.Keys(Key.Enter);
        game.WaitFor(FeedbackForm.Screen);
        game.Wait(1);
        game.Type("Hats!");
        game.Keys(Key.Tab, Key.Enter);
        Assert.Equal("Hats!", Assert.Single(game.Machine.Posts).Fields["feedback"]);
    }

    [Theory, InlineData(Key.Enter), InlineData(Key.Space)]
    public void A_popup_keeps_the_focus_to_itself_and_gives_it_back(Key submit)
    {
        var game = AtHome();
        game.Press(Key.Right);
        // The second Right puts the frame on the rocket, not on the control where keys begin, so a
        // focus that was merely reset would be told from one given back.
        game.Press(Key.Right);
        game.Press(Key.Escape);
        game.Wait(0.8);
        Assert.EndsWith("Panel/No", Framed(game));
        // Neither key may carry the frame out of the popup to a button behind it.
        game.Press(Key.Down);
        game.Press(Key.Left);
        Assert.EndsWith("Panel/No", Framed(game));

        game.Heard.Clear();
        game.Press(submit);
        game.Wait(1);
        Assert.Contains("Sound/touch/tap-soft", game.Heard);
        Assert.EndsWith("Btn_DiagraphsRocket/Boggi", Framed(game));
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.Enter), InlineData(Key.Other)]
    public void The_help_card_shows_once_and_the_key_that_closes_it_reaches_nothing_else(Key key)
    {
        var game = AtHome(knowsTheKeys: false);
        // The first key only brings up the card. The next one closes it and must do no more: an
        // Escape passed on would ask about quitting, and an Enter could press a button at home.
        // The Right at the end must not bring the card back.
        game.Press(Key.Down);
        game.Wait(1);
        Assert.Equal("KeyBoardIntialHelp", game.TopScreen);
        game.Press(key);
        game.Wait(2);
        game.Press(Key.Right);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
    }

    [Fact]
    public void The_keys_alone_lead_into_a_game_where_Next_takes_the_focus()
    {
        var game = AtHome();
        game.Press(Key.Right);
        // Enter is repeated until the game has started, because screens may lie between; the limit
        // on RealTime ends the loop if it doesn't start.
        while (!game.Shows("Gameplay") && game.World.RealTime < 40)
        {
            game.Press(Key.Enter);
            game.Wait(3);
        }
        game.Wait(3);
        Assert.Equal("nothing", Framed(game));
        game["Gameplay/Buttons"].Need<NextButtons>().Raise(true);
        game.Wait(2);
        Assert.EndsWith("Btn_Next", Framed(game));
    }

    [Fact]
    public void The_offline_sign_follows_the_connection_and_opens_and_closes_the_popup_about_it()
    {
        var game = AtHome();
        game.Machine.IsOnline = false;
        game.WaitFor("Offline/Mark", atMost: 15.1);
        // The second press falls on the sign while the popup is open. It must neither close the
        // popup nor tap, so just one tap is heard.
        for (var press = 0; press < 2; press++, game.Wait(0.6)) game.PressAt(game["Offline"].StagePlace);
        Assert.Equal(PackGate.NoConnection, game.TopScreen);
        Assert.Single(game.Heard, clip => clip.EndsWith("tap-soft"));
        game.Machine.IsOnline = true;
        game.WaitUntil(() => !game.Shows("Offline/Mark"), atMost: 15.1);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
        // Meant for the popup, which has just gone.
        game.PressAt(game["Btn_CVCMode/Boggi"].StagePlace);
        // The mark goes as soon as the connection is noticed, but the sign itself stays for three
        // more seconds.
        Assert.Equal(3, game.WaitUntil(() => !game.Shows("Offline")), 0.1);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);

        game.Machine.IsOnline = false;
        game.WaitFor("Offline/Mark", atMost: 15.1);
        game.Machine.IsOnline = true;
        // Pressing the sign looks at the connection at once. The mark is gone within a second,
        // without the wait of up to 15, and no popup opens.
        game.PressAt(game["Offline"].StagePlace);
        game.Wait(1);
        Assert.Equal((StackManager.HomeScreen, false), (game.TopScreen, game.Shows("Offline/Mark")));

        // Lost again before the sign has gone.
        game.Machine.IsOnline = false;
        game.PressAt(game["Offline"].StagePlace);
        // Four seconds outlast the three after which the sign would have gone, so a mark that
        // still shows proves that the new loss called off its leaving.
        game.Wait(4);
        Assert.True(game.Shows("Offline/Mark"));
    }

    [Fact]
    public void The_offline_sign_makes_way_for_a_close_button()
    {
        var game = AtHome();
        game.Machine.IsOnline = false;
        game.WaitFor("Offline", atMost: 15.1);
        foreach (var screen in (string[])["VisibleMode", "StickerScreen"])
        {
            game.Open(screen);
            game.Wait(0.5);
            Assert.DoesNotContain("offline", game.Pictures);
            game.WaitForGate();
            game.Press(Key.Escape);
            game.Wait(1);
            Assert.Contains("offline", game.Pictures);
        }
    }
}
