/*
 * Walks through the parents' menu: its back key, pointing hands, request for stars, spoken
 * messages, settings tabs, banner and waving characters. A test starts at home, opens the menu and
 * judges by the top screen and by what shows. Things that depend on the number of launches are
 * reached with preset preferences or by restarting the driver, which yields a new driver to go on
 * with. AtSettings and Open bring a run to the settings in a chosen country.
 */
namespace Orlenta.Tests;

public class ParentMenuTests
{
    /// <summary>
    /// Not readonly, because a restart hands back another driver that takes the place of this one.
    /// </summary>
    GameDriver game = GameDriver.AtHome();

    [Fact]
    public void Escape_leads_home_first_and_out_of_the_menu_then()
    {
        game.Use("Btn_Setting");
        game.AnswerGate();
        game.Use("Btn_Settings");
        Assert.True(game.Shows("SettingScreen"));
        game.WaitForGate();
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal((ParentMenu.Screen, false), (game.TopScreen, game.Shows("SettingScreen")));
        game.Press(Key.Escape);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
    }

    /// <summary>
    /// One launch before makes this the second, which shows the hand; two before make it the third,
    /// which doesn't.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_hand_points_at_the_settings_on_every_second_launch_until_something_opens(int launchesBefore, bool points)
    {
        var run = GameDriver.AtHome(null, ("CurrentLaunchCountForInitalHelp", launchesBefore));
        run.Wait(9);
        Assert.Equal(points, run.Shows("Btn_Setting/handhelp"));
        // Opening any popup and leaving it again must take the hand away, even with the home
        // screen back on top.
        run.Open("QuitConformPopup");
        run.Use("No");
        run.Wait(1);
        Assert.False(run.Shows("Btn_Setting/handhelp"));
    }

    [Fact]
    public void The_second_opening_asks_for_stars_unless_something_else_has_been_opened()
    {
        game.Open(ParentMenu.Screen);
        game.Wait(2);
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
        // Due ever since a grown-up read about us, but here is no store to ask.
        Device.IsReviewDue.Value = true;
        game = game.Restart();
        game.Wait(9);
        game.Open(ParentMenu.Screen);
        // The question has to come between 0.7 and 1 second after the menu opens, so the first
        // look must still find the menu.
        game.Wait(0.7);
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
        game.Wait(0.3);
        Assert.Equal("StarForGame", game.TopScreen);
        // One asking is enough: after another restart the menu stays on top for two seconds, twice
        // the time the question needed.
        game = game.Restart();
        game.Open(ParentMenu.Screen);
        game.Wait(2);
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
    }

    [Fact]
    public void The_hand_shows_the_way_to_the_videos_until_someone_has_gone_there()
    {
        game.Open(ParentMenu.Screen);
        game.Wait(2);
        Assert.NotEmpty(game.World.All<PointingHand>());
        game.Use("More/Channel");
        game.Use("Btn_ParentApps");
        // As a button on a page over the menu asks.
        ParentSectionScript.Open(ScreenToOpen.HomeYoutube, () => { });
        game.AnswerGate();
        game.Use("Btn_Home");
        // The hand gets the same two seconds in which it was there at the start, so its absence
        // isn't merely a matter of looking too early.
        game.Wait(2);
        Assert.Empty(game.World.All<PointingHand>());
    }

    [Fact]
    public void One_message_speaks_at_a_time_and_the_music_comes_back_when_the_page_goes()
    {
        game.Wait(5);
        game.Open(ParentMenu.Screen);
        game.Use("Sound_0");
        game.Use("Sound_2");
        game.Wait(2);
        // Assert.Single hands back the one voice it finds, so this checks at once that there is no
        // second voice and which one is speaking.
        Assert.Equal(("Voice/parents/Speech_2", false), (Assert.Single(Voices), game.World.Sound.IsOn(Bus.Music)));
        Assert.Equal("00:02", game.TextOf("Sound_2/PlayMode/progressBarContainer/CurrentTimeTxt"));
        // A popup over the menu silences the message; after Escape it can be started again.
        game.Open("SharePopup");
        Assert.Empty(Voices);
        game.Press(Key.Escape);
        game.Use("Sound_2");
        Assert.Single(Voices);
        game.Use("Btn_Settings");
        Assert.True(game.World.Sound.IsOn(Bus.Music));
        Assert.Empty(Voices);
        // The music rested without its stored setting being touched. If it had been stored as off,
        // the child would find it silent later.
        Assert.True(ChildSetting.BackgroundSound.Value);
    }

    /// <summary>
    /// Evaluated anew at every use, so it tells what can be heard at that moment. The path keeps
    /// music and effects out.
    /// </summary>
    IEnumerable<string> Voices => game.World.Sound.Audible.Select(clip => clip.Path).Where(path => path.StartsWith("Voice/"));

    /// <summary>
    /// Where the shop has no tab, as in DE, a wish for the shop falls back to the first settings
    /// page; in US the same wish opens the shop.
    /// </summary>
    [Theory]
    [InlineData("DE", ScreenToOpen.Home, "SettingScreen")]
    [InlineData("DE", ScreenToOpen.MoreApps, "KidsApps")]
    [InlineData("DE", ScreenToOpen.ShopScreen, "SettingScreen")]
    [InlineData("US", ScreenToOpen.ShopScreen, "Settings/Shop")]
    public void The_settings_open_on_the_tab_that_was_asked_for(string country, ScreenToOpen purpose, string page)
    {
        var run = AtSettings(country, purpose);
        Assert.True(run.Shows(page));
        Assert.Equal(country == "US", run.Shows("Btn-ShopScreen"));
    }

    [Fact]
    public void A_visited_tab_loses_its_dot_and_the_shop_gets_it_back_at_the_third_launch_after()
    {
        var run = AtSettings("US");
        foreach (var tab in (string[])["Btn-KidsGames", "Btn-ShopScreen"])
        {
            Assert.True(run.Shows($"{tab}/New"));
            run.Use(tab);
            run.Wait(0.3);
            Assert.False(run.Shows($"{tab}/New"));
        }
        // The shop's dot is missing at launches 1 and 2 and back at 3, while the one of KidsGames
        // stays away throughout.
        for (var launch = 1; launch <= 3; launch++)
        {
            run = run.Restart();
            run.Wait(9);
            Open(run);
            Assert.Equal((false, launch == 3), (run.Shows("Btn-KidsGames/New"), run.Shows("Btn-ShopScreen/New")));
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_game_has_a_banner_that_leads_back_home_once_its_pack_has_come(bool hasPack)
    {
        var setup = new WorldSetup();
        var run = GameDriver.AtHome(hasPack ? setup : setup with { PackDelivery = "nowhere" });
        run.Open(ParentMenu.Screen);
        run.Use("Btn_ParentApps");
        Assert.Equal((hasPack, !hasPack), (run.Pictures.Contains("orlenta"), run.Shows("NoInternet")));
        // Without the pack there is no banner to press, so that case ends with the NoInternet
        // notice.
        if (!hasPack) return;
        run.Use("btnDownload");
        Assert.Equal(StackManager.HomeScreen, run.TopScreen);
    }

    [Theory]
    [InlineData("SettingMenuNew")]
    [InlineData("SettingMenuNew", "Btn_Settings")]
    [InlineData("AboutUs_Popup", "Btn_ForParents")]
    [InlineData("ModifyGrownUpScreen")]
    [InlineData("KeyBoardIntialHelp")]
    public void Whoever_waves_keeps_ears_and_paws_in_the_window(string page, string? tab = null)
    {
        // One window is 4:3 and the other 16:9, since a character may fit into one and be cut off
        // in the other.
        foreach (var size in (Vector2[])[new(1024, 768), new(1280, 720)])
        {
            var run = GameDriver.AtHome(new() { ScreenSize = size });
            var screen = run.Open(page);
            if (tab != null) run.Use(tab);
            run.Wait(1);
            var list = new DrawList();
            // Thirty looks, 0.2 seconds apart, follow the movement for six seconds; a single look
            // could miss the moment when a paw reaches furthest.
            for (var look = 0; look < 30; look++, run.Wait(0.2))
                foreach (var part in list.Of(run.World, graphic => graphic is Character && graphic.Object.IsInside(screen)))
                {
                    // The whole picture is carried into window coordinates and compared with the
                    // area that is really drawn. Both sides and the Max.Y edge may stick out by
                    // one unit at most; the opposite vertical edge isn't checked, so a character
                    // may be cut off there.
                    var whole = part.Source.Transformed(part.ToWindow);
                    Assert.InRange(whole.X, part.Clip.X - 1, part.Clip.Max.X);
                    Assert.InRange(whole.Max.X, part.Clip.X, part.Clip.Max.X + 1);
                    Assert.InRange(whole.Max.Y, part.Clip.Y, part.Clip.Max.Y + 1);
                }
        }
    }

    static GameDriver AtSettings(string country, ScreenToOpen purpose = ScreenToOpen.Home)
    {
        var run = GameDriver.AtHome(new() { Platform = new RememberingPlatform { Region = country } });
        // The purpose is static and would outlast a test, so it is set every time, the default
        // included, and before the menu opens.
        Constants._ScreenToOpen = purpose;
        Open(run);
        return run;
    }

    static void Open(GameDriver run)
    {
        run.Open(ParentMenu.Screen);
        run.Use("Btn_Settings");
    }
}
