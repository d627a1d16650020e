/*
 * Checks that switches on the settings pages change stored values and what the child then sees. A
 * test opens a page, uses a row or card and compares the stored flag, the buttons at home, the
 * islands of a chooser or the question at the next gate. Some values belong to the current child,
 * so a newly made child brings them back to their defaults. The flags are static, while the driver
 * may be restarted to show that a value lasts.
 */
namespace Orlenta.Tests;

public class SettingsTests
{
    readonly GameDriver game = GameDriver.AtHome();

    [Theory]
    [InlineData("BackgroundMusic", "ChildSetting.BackgroundSound")]
    [InlineData("LetterSound", "ChildSetting.LetterSound")]
    [InlineData("IsPlayletsSayAgain", "ChildSetting.IsPlayLetSayAgain")]
    [InlineData("GenerateReportCard", "ChildSetting.GenerateReport")]
    [InlineData("LetterStyle", "ChildSetting.HasCapitalLetters")]
    [InlineData("WordOrder", "ChildSetting.ForceToOrder")]
    [InlineData("ShowHint", "ChildSetting.Hint")]
    [InlineData("ShowCharacterIntroatStart", "Device.ShowsIntro")]
    [InlineData("MoreApps", "ChildPreference.HidesFamily")]
    public void A_press_anywhere_on_a_row_changes_its_value_for_good(string row, string value)
    {
        // The text names the stored flag, since an attribute can hold a string but not the flag
        // itself.
        var flag = StoredFlag.FromText(value);
        // The start value is read and not assumed, because some switches begin on and others may
        // begin off.
        var first = flag.Value;
        OpenSettings(game);
        // The list is longer than its window, so the row is brought to the middle before it is
        // pressed.
        game["List"].Need<ScrollList>().ScrollToCeneter(game[row]);
        game.Use(row);
        Assert.Equal(!first, flag.Value);
        game.Restart();
        Assert.Equal(!first, flag.Value);
    }

    /// <summary>
    /// Switching phonic sounds off needs a Yes, and No leaves them on. Switching them back on takes
    /// effect without a question.
    /// </summary>
    [Fact]
    public void Letter_names_ask_first_and_sounds_come_back_at_once()
    {
        OpenSettings(game);
        game.Use("PhonicSound/Choice");
        game.Use("phonicpopup/Panel/No");
        Assert.True(game.Child[ChildSetting.PhonicSound]);
        game.Use("PhonicSound/Choice");
        game.Use("phonicpopup/Panel/Yes");
        Assert.Equal((false, ParentMenu.Screen), (game.Child[ChildSetting.PhonicSound], game.TopScreen));
        game.Use("PhonicSound/Choice");
        Assert.True(game.Child[ChildSetting.PhonicSound]);
    }

    [Fact]
    public void What_is_switched_off_is_gone_from_the_home_screen_at_once_and_after_a_restart()
    {
        game.Open("HideScreenButtons");
        string[] rows = ["IsZibboFriendsBtn", "IsYouTubebtn", "IsOurStorybtn", "IsZibboRoombtn"];
        string[] buttons = ["ZibboFriendsButton", "YouTube_btn-main", "WhyFree", "ZibboRoomBtn"];
        // Rows and buttons are paired by position, so both arrays have to keep the same order.
        foreach (var (row, button) in rows.Zip(buttons))
        {
            float Alpha() => game[$"{row}/Icon"].Need<Image>().Alpha;
            Assert.Equal((1, true), (Alpha(), game.Shows(button)));
            game.Use($"{row}/CheckMark-Toggle");
            Assert.InRange(Alpha(), 0.2, 0.5);
            Assert.False(game.Shows(button), $"\"{row}\" doesn't hide \"{button}\".");
        }
        var again = game.Restart();
        // Nine seconds give the home screen time to show its buttons. Without them, the absence of
        // the four could just mean that they hadn't come yet.
        again.Wait(9);
        Assert.DoesNotContain(buttons, button => again.Shows(button));
        // What was hidden belongs to the first child, so a new one must see all four again.
        xdocument_handling.Instance.CreateNewStudent("Sam");
        again.Wait(1);
        Assert.All(buttons, button => Assert.True(again.Shows(button)));
    }

    [Theory, InlineData("SpellingMode", Mode.SpellingChooser), InlineData("CVCMode", Mode.WordFamilyChooser)]
    public void A_game_that_is_switched_off_takes_the_island_with_its_picture_away(string tab, string chooser)
    {
        game.Open("VisibleMode");
        game.Use(tab);
        foreach (var card in game[$"{tab}-Games/Games"].Children)
        {
            var picture = card["Picture"].Need<Image>().Picture!.Name;
            var before = Islands();
            game.Use($"{card.Name}/Button");
            // Exactly one island may disappear, and it must carry the card's picture. The second
            // use has to restore the whole list in its old order.
            Assert.Equal([picture], before.Except(Islands()));
            game.Use($"{card.Name}/Button");
            Assert.Equal(before, Islands());
        }

        // Opens the chooser afresh on each call, because a screen already open might not follow a
        // changed flag. The names are copied into an array before the screen is dismissed; a lazy
        // query would look at a screen that is gone.
        string[] Islands()
        {
            var screen = StackManager.Instance.SpawnUIScreen(chooser);
            string[] shown = [.. screen.Below<ModeIsland>().Select(island => island.Get<Image>()!.Picture!.Name)];
            StackManager.Instance.Dismiss(screen);
            game.Wait(0.5);
            return shown;
        }
    }

    [Fact]
    public void The_last_game_of_a_group_stays()
    {
        game.Open("VisibleMode");
        game.Use("CVCMode");
        var others = game["CVCMode-Games/Games"].Children.Select(card => card.Name).Except(["BubbleCVCMode"]);
        // One after another the rest are switched off, which is allowed without a notice as long
        // as BubbleCVCMode remains.
        foreach (var mode in others) game.Use($"{mode}/Button");
        Assert.False(game.Shows("MiniMumModesText"));

        game.Use("BubbleCVCMode/Button");
        Assert.True(game.Shows("MiniMumModesText") && VisibleMode.BubbleCVC.Value);
        game.Use("BubbleCVCMode/Button");
        // The notice goes by itself within 1.6 seconds, even when the refused button is pressed
        // once more.
        game.Wait(1.6);
        Assert.False(game.Shows("MiniMumModesText"));

        // Any one game is enough: with SpellCVC back on, BubbleCVC may now be switched off.
        game.Use("SpellCVCMode/Button");
        game.Use("BubbleCVCMode/Button");
        Assert.Equal((true, false), (VisibleMode.SpellCVC.Value, VisibleMode.BubbleCVC.Value));
        game.Use("FunMode");
        game.Use("DiagraphsRocket/Button");
        Assert.True(game.Shows("MiniMumModesText") && VisibleMode.DigraphsRocket.Value);
        // Changing the tab clears the notice at once, without waiting for its time to run out.
        game.Use("SpellingMode");
        Assert.False(game.Shows("MiniMumModesText"));
    }

    [Fact]
    public void The_next_gate_asks_what_was_chosen_last()
    {
        game.Open("ModifyGrownUpScreen");
        Assert.Equal("One, Two, Three, Four", game.TextOf("Numbers"));
        game.Use("sub");
        Assert.Equal("3 - 1 =", game.TextOf("Numbers"));
        // Chosen after sub and followed by closing the page, so the gate has to ask the last
        // choice and not the first.
        game.Use("mul");
        game.Use("Close");
        ParentSectionScript.Open(ScreenToOpen.Home, () => { });
        Assert.Contains(" x ", game.Keypad.Question.Text);
    }

    static void OpenSettings(GameDriver game)
    {
        game.Open(ParentMenu.Screen);
        game.Use("Btn_Settings");
    }
}
