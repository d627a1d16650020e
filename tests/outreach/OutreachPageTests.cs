/*
 * Checks the buttons that lead out of the game: which of them show for a region and a list of
 * addresses, where they lead, and what stands between a press and the opened page. Most tests
 * start a game through AtHome or AtHomeWith, press and wait in the game's own time, and then read
 * the links and deeds that RememberingPlatform has recorded. AtHomeWith lays another Addresses.xml
 * over the shipped assets, so a test can add or empty addresses. Tests that call GameDriver.AtHome
 * with null instead don't use the shared platform, so they must not look for results in it.
 */
using System.Xml.Linq;

namespace Orlenta.Tests;

public sealed class OutreachPageTests : IDisposable
{
    /// <summary>
    /// Maps the name of a picture to the last part of the address it promises: a button with the
    /// picture "pin" must open a link that ends in "/pins". A picture that is missing here makes
    /// PageShownBy return null, and its button is then skipped without a failure.
    /// </summary>
    static readonly Dictionary<string, string> pagesByPicture = new()
    {
        ["photos"] = "photos", ["news"] = "news", ["community"] = "community", ["pin"] = "pins", ["film"] = "videos",
        ["book"] = "books", ["shirt"] = "shirts", ["toys"] = "toys", ["colouring"] = "printables",
    };

    /// <summary>
    /// xUnit creates the class anew for each row of a theory, so links recorded in one case, or a
    /// region set there, don't reach the next.
    /// </summary>
    readonly RememberingPlatform machine = new();
    readonly ScratchFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("US", "Btn_Apps Btn_Youtube Btn_Books Btn_WoodenToys")]
    [InlineData("DE", "Btn_Apps Btn_Youtube")]
    public void The_shop_has_a_tab_for_each_kind_that_is_served(string country, string tabs)
    {
        machine.Region = country;
        // Replace changes nothing when the empty Books element isn't spelled exactly like this in
        // the shipped file, and the game would then start without the added book.
        var game = AtHomeWith(Assets.Shipped.Text("Addresses")!
            .Replace("<Books />", "<Books><Book name='Pond'>https://example.com</Book></Books>"));
        game.Press("ZibboFriendsButton");
        game.Wait(1);
        // Plate is a child of the same object but no tab, so it is left out by name. The rest is
        // joined in the order of the children, which makes that order part of what is expected.
        var shown = game["Tabs/Words"].Children.Where(tab => tab.On && tab.Name != "Plate").Select(tab => tab.Name);
        Assert.Equal(tabs, string.Join(' ', shown));
        Assert.Equal(country == "US", Main_menu.Instance.MainScreen["TopButtons/Shirts"].On);
    }

    [Theory, InlineData(4, true), InlineData(5, false), InlineData(14, true), InlineData(16, false)]
    public void The_shop_is_news_on_some_launches_until_it_was_pressed(int launchesBefore, bool isNews)
    {
        var game = GameDriver.AtHome(null, ("ZibboFriendBtnShopIconLaunchCount", launchesBefore));
        Assert.Equal(isNews, game.Shows("ZibboFriendsButton/New"));
        game.Press("ZibboFriendsButton");
        game.Wait(1);
        game.Open("HideScreenButtons");
        // The press doesn't take the mark away within the same run: where the case is news, this
        // other screen still shows it.
        Assert.Equal(isNews, game.Shows("IsZibboFriendsBtn/Icon/New"));
        // Sets the count back to the 4 that brings the mark in the first case, so that after the
        // restart only the earlier press can be what keeps it away.
        Device.ShopButtonLaunches.Value = 4;
        Assert.False(game.Restart().Shows("ZibboFriendsButton/New"));
    }

    [Theory]
    [InlineData("Btn_Youtube", "btn_letter_a", "https://example.com/orlenta/videos/a")]
    [InlineData("Btn_Youtube", "Btn_Visit", "https://example.com/orlenta/videos")]
    [InlineData("Btn_Books", "btn_ShopBooks", "https://example.com/orlenta/books")]
    [InlineData("Btn_Books", "btn_ShopTShirt", "https://example.com/orlenta/shirts")]
    [InlineData("Btn_WoodenToys", "btn_ShopWoodenToys", "https://example.com/orlenta/toys")]
    public void What_the_shop_offers_opens_after_a_right_answer_once(string tab, string button, string address)
    {
        var game = AtHome();
        game.Press("ZibboFriendsButton");
        game.Wait(2);
        game.Press(tab);
        game.Wait(1);
        game.Press(button);
        // The second press comes at once, before the gate had time to appear. Both are then given
        // up by Escape, and neither may open a link, not even during the wait that follows.
        game.Press(button);
        game.Wait(0.6);
        game.Press(Key.Escape);
        game.Wait(1.5);
        Assert.Empty(machine.OpenedLinks);

        game.Press(button);
        game.Wait(0.6);
        // The toys ask for an addition and the other tabs for number words, so the kind of
        // question has to be read before AnswerGate replies to it.
        Assert.Equal(tab == "Btn_WoodenToys" ? GrownUpNumType.Addition : GrownUpNumType.NumberWords, game.Keypad.Question.Type);
        game.AnswerGate();
        game.Wait(1.5);
        // Compares the whole list, so it also fails if one of the two presses given up before is
        // carried out together with this one.
        Assert.Equal([address], machine.OpenedLinks);
    }

    [Theory]
    [InlineData(ParentMenu.Screen, "Btn_Home", "Btn_Settings", "Btn-ShopScreen", "Btn_ParentApps")]
    [InlineData("ShopPopUp", "Btn_Youtube", "Btn_Books", "Btn_WoodenToys")]
    [InlineData("ShopInMainScreenPopup")]
    [InlineData("NewZibboFriendsmainscreen")]
    public void A_button_leads_to_what_its_picture_shows(string screen, params string[] tabs)
    {
        var game = AtHome();
        game.Open(screen);
        // Tries the screen as it opens; the loop then repeats this under each tab of the row. A
        // row without tabs gets only this first round.
        PressAll();
        foreach (var tab in tabs)
        {
            game.Use(tab);
            PressAll();
        }
        // PressAll skips buttons whose picture it doesn't know, so a screen where it skips them
        // all would pass unseen without this line. As the list is cleared before each press, what
        // is left here comes from the last one.
        Assert.NotEmpty(machine.OpenedLinks);

        void PressAll()
        {
            // ToArray fixes the list before the first press, because the presses open and close
            // things while the loop is still running.
            foreach (var button in game[screen].Below<LeadsOut>().Select(way => way.Get<Button>()!).ToArray())
            {
                if (PageShownBy(button.Object) is not { } page) continue;
                game.WaitForGate();
                machine.OpenedLinks.Clear();
                // Goes through the focus, as the keys do, so it doesn't matter where on the screen
                // the button lies.
                button.Select();
                game.World.Interface.Focus.Submit();
                game.Wait(0.6);
                // Some of these screens ask at the gate and others open the link directly, so it
                // is answered only if it is on top.
                if (game.TopScreen == ParentSectionScript.Screen) game.AnswerGate();
                game.Wait(0.6);
                // SingleOrDefault throws if one press opened two links, and gives null if it
                // opened none, which Assert.True rejects as well. The slash before the page makes
                // the whole last part count: "/videos/a" doesn't pass for "videos".
                var link = machine.OpenedLinks.SingleOrDefault();
                Assert.True(link?.EndsWith($"/{page}"), $"\"{button.Object}\" leads to \"{link}\".");
            }
        }
    }

    [Theory, InlineData("US", 3), InlineData("DE", 2)]
    public void The_family_has_a_page_for_its_shop_where_that_serves(string country, int pages)
    {
        machine.Region = country;
        var game = AtHome();
        game.Open("NewZibboFriendsmainscreen");
        Assert.Equal(pages, game["Content/Dots"].Children.Count);
        Assert.False(game["PrevButton"].Need<Button>().Answers);
        Assert.True(game.Shows("Videos/List/btn_friends_1"));
        // Goes to the last page with one press fewer than there are pages: two in the US, one in
        // Germany. There the next button must have stopped answering.
        for (var page = 1; page < pages; page++)
        {
            game.Press("NextButton");
            game.Wait(1.5);
        }
        Assert.False(game["NextButton"].Need<Button>().Answers);
        // The text about the shop belongs to the third page only, so it must be missing with two
        // pages. Dots are numbered from 1, so the last one is Dot-3 or Dot-2.
        Assert.Equal((pages == 3, true), (game.Texts.Contains("To the shop"), game.Shows($"Content/Dots/Dot-{pages}/Selected")));
    }

    [Fact]
    public void More_apps_than_fit_scroll_and_each_opens_its_own_page()
    {
        var lines = Enumerable.Range(1, 8).Select(app => $"""<App name="App{app}" title="App {app}">https://example.com/{app}</App>""");
        var game = AtHomeWith($"<Addresses><Apps><App name='Orlenta' /></Apps>"
            + $"<AppsForParents>{string.Concat(lines)}</AppsForParents></Addresses>");
        game.Open(ParentMenu.Screen);
        game.Use("Btn_Settings");
        game.Use("Btn-ParentGames");
        // App1 is chosen first so that the end of the test can tell whether the download button
        // follows the later choice: the link must end in 8, not in 1.
        game.Use("App1");
        Assert.Equal(1, game["Tiles/ScrollBar"].Need<Group>().Alpha);
        game.TurnWheel("Tiles", -20);
        game.Use("App8");
        game.Use("btnDownload");
        Assert.Equal(["https://example.com/8"], machine.OpenedLinks);
    }

    /// <summary>
    /// Each row names the address elements behind one door, separated by spaces, then the door,
    /// and, where needed, the screen and the tab on which it is found.
    /// </summary>
    [Theory]
    [InlineData("VideoChannel", "YouTube_btn-main")]
    [InlineData("BookShop ShirtShop", "TopButtons/Shirts")]
    [InlineData("RateUs", "Btn_Rate", "AboutUs_Popup")]
    [InlineData("BookShop", "ShopContent/Page1", "NewZibboFriendsmainscreen")]
    [InlineData("FamilyVideos", "Strip/Videos", "NewZibboFriendsmainscreen")]
    [InlineData("Photos", "Strip/Photos", ParentMenu.Screen)]
    [InlineData("Photos PinBoard", "Home/Follow", ParentMenu.Screen)]
    [InlineData("AnimatedPictures FriendsPictures", "More/Animations", ParentMenu.Screen)]
    [InlineData("RateUs", "More/RateUs", ParentMenu.Screen)]
    [InlineData("RateUs", "BottomPanel/Rate_Us", ParentMenu.Screen, "Btn_Settings")]
    [InlineData("Photos News VideoChannel Community", "BottomPanel/SocialPanel", ParentMenu.Screen, "Btn_Settings")]
    [InlineData("Apps", "Btn-KidsGames", ParentMenu.Screen, "Btn_Settings")]
    [InlineData("AppsForParents", "Btn-ParentGames", ParentMenu.Screen, "Btn_Settings")]
    [InlineData("BookShop ShirtShop", "Btn-ShopScreen", ParentMenu.Screen, "Btn_Settings")]
    [InlineData("Apps", "GamesTab", ParentMenu.Screen, "Btn_ParentApps")]
    [InlineData("Videos", "VideosTab", ParentMenu.Screen, "Btn_ParentApps")]
    [InlineData("FamilyVideos Apps Videos BookShop ShirtShop", "Board/SeeEverything", ParentMenu.Screen, "Btn_ParentApps")]
    [InlineData("PinBoard", "Worksheets/PinBoard", ParentMenu.Screen, "Btn_Worksheets")]
    public void A_door_goes_with_the_last_address_behind_it(
        string addresses, string door, string? screen = null, string? tab = null)
    {
        var names = addresses.Split(' ');
        // First all names but the first are emptied and the door must stay, then all of them and
        // it must go. For "BookShop ShirtShop" that means without ShirtShop, then without both.
        // With a single name the first check empties nothing.
        Assert.Equal((true, false), (IsShownWithout(names[1..]), IsShownWithout(names)));

        bool IsShownWithout(string[] emptied)
        {
            var file = XElement.Parse(Assets.Shipped.Text("Addresses")!);
            // RemoveNodes leaves the element itself in place, only without content. A name that
            // isn't in the shipped file gives null and stops the test with an exception, so a
            // misspelt row can't pass by accident.
            foreach (var name in emptied) file.Element(name)!.RemoveNodes();
            var game = AtHomeWith($"{file}");
            if (screen != null) game.Open(screen);
            if (tab != null) game.Use(tab);
            return game.Shows(door);
        }
    }

    [Fact]
    public void A_choice_among_the_buttons_of_the_lagoon_brings_back_none_that_leads_nowhere()
    {
        var game = AtHomeWith("<Addresses />");
        game.Open("HideScreenButtons");
        Assert.False(game.Shows("IsYouTubebtn"));
        game.Use("IsOurStorybtn/CheckMark-Toggle");
        // That WhyFree is gone proves the toggle took effect. The video button was hidden for want
        // of an address and must not return when the choice is applied.
        Assert.Equal((false, false), (game.Shows("WhyFree"), game.Shows("YouTube_btn-main")));
    }

    [Fact]
    public void Without_any_address_the_pages_beyond_the_game_open_too()
    {
        var game = AtHomeWith("<Addresses />");
        game.Open("ShopPopUp");
        Assert.Contains("Nothing else here yet.", game.Texts);
        game.Press(Key.Escape);
        game.Wait(1);
        game.Open("NewZibboFriendsmainscreen");
        Assert.False(game["NextButton"].Need<Button>().Answers);
        game.Press(Key.Right);
        // Nothing is asserted after this: the test passes if the key and five seconds of running
        // on a page without addresses throw no exception.
        game.Wait(5);
    }

    [Fact]
    public void Nobody_is_asked_for_stars_or_invited_to_videos_by_a_page_that_leads_nowhere()
    {
        var game = AtHomeWith("<Addresses />");
        (Device.Launches.Value, Device.MenuOpenings.Value) = (2, 1);
        game.Open("workSheetPopup");
        game.Wait(1);
        // An invitation would lie on top of the screen just opened, so the name of the top screen
        // is enough to show that none came.
        Assert.Equal("workSheetPopup", game.TopScreen);
        game.Press(Key.Escape);
        game.Wait(1);
        game.Open(ParentMenu.Screen);
        game.Wait(2);
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
        // Where the small popup comes instead, for a review that was due before.
        machine.Region = "IN";
        Device.IsReviewDue.Value = true;
        game.Use("Btn_Settings");
        game.Wait(1);
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
    }

    [Fact]
    public void Few_stars_are_thanked_for_at_once_where_no_letter_can_be_sent()
    {
        var game = AtHomeWith("<Addresses />");
        game.Open("StarForGame");
        game.Press("star_3");
        game.Wait(3);
        // With the shipped addresses three stars open FeedbackForm.Screen, as RatingTests checks.
        // Here the thanks must come without that form in between.
        Assert.Equal(FeedbackForm.Thanks, game.TopScreen);
    }

    [Fact]
    public void This_game_among_the_apps_leads_home()
    {
        var game = AtHome();
        game.Open(ParentMenu.Screen);
        game.Open("MoreAppsNew");
        game.Press("Tiles/Row/Orlenta");
        game.Wait(1);
        game.AnswerGate();
        game.Wait(1);
        // Two screens were opened on top of each other, and both must be gone after the gate, with
        // no link opened.
        Assert.Equal((StackManager.HomeScreen, 0), (game.TopScreen, machine.OpenedLinks.Count));
    }

    [Fact]
    public void A_dot_beside_the_story_glides_to_its_section_and_the_handle_goes_with_it()
    {
        var game = AtHome();
        game.Press("WhyFree");
        game.Wait(1);
        // The upper edge of the first section while the page is at rest marks the place to which a
        // chosen section must glide.
        var first = game["Section_1"].StageBounds.Max.Y;
        game.Press("page4_dot");
        game.Wait(0.7);
        Assert.Equal(first, game["Section_4"].StageBounds.Max.Y, 0.5f);
        Assert.Equal(game["page4_dot"].StagePlace.Y, game["handle"].StagePlace.Y, 0.5f);
        game.Press("page6_dot");
        game.Wait(0.7);
        Assert.Equal(game["page6_dot"].StagePlace.Y, game["handle"].StagePlace.Y, 0.5f);
    }

    [Fact]
    public void With_the_keys_the_story_is_read_to_its_end_and_there_is_the_button_to_rate()
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        game.Open("AboutUs_Popup");
        game.Press(Key.Right);
        game.Wait(0.7);
        var keys = 0;
        // The limit of 10 ends the loop if the button is never reached, and then fails the range
        // below. Fewer than 3 presses fail too, since the focus would have jumped over parts of
        // the story.
        for (; game.World.Interface.Focus.Selected?.Object.Name != "Btn_Rate" && keys < 10; keys++)
        {
            game.Press(Key.Down);
            game.Wait(0.1);
        }
        Assert.InRange(keys, 3, 6);
    }

    [Fact]
    public void A_strip_that_turns_by_itself_waits_for_whoever_comes_to_its_page_by_the_keys()
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        game.Open("NewZibboFriendsmainscreen");
        game.Use("NextButton");
        game.Use("NextButton");
        game.Wait(1);
        game.Press(Key.Left);
        var button = game.World.Interface.Focus.Selected;
        Assert.EndsWith("Page1/Go", button!.Object.Path);
        // Gives the strip nine seconds in which it could turn by itself. If it did, the focus
        // would no longer be on the very same button.
        game.Wait(9);
        Assert.Same(button, game.World.Interface.Focus.Selected);
    }

    [Fact]
    public void The_story_is_shared_behind_the_gate_only()
    {
        var game = AtHome();
        game.Press("WhyFree");
        game.Wait(1);
        game.Press("Header/Share");
        game.Wait(1);
        Assert.Equal(ParentSectionScript.Screen, game.TopScreen);
        game.AnswerGate();
        game.Wait(1);
        Assert.Equal(SharePopup.Screen, game.TopScreen);
    }

    [Fact]
    public void Animated_pictures_need_a_connection_and_then_close_their_popup()
    {
        var game = AtHome();
        game.Open("Animatedgifs_Popup");
        machine.IsOnline = false;
        game.Press("Giphy");
        game.Wait(1);
        Assert.Equal(PackGate.NoConnection, game.TopScreen);
        machine.IsOnline = true;
        game.Press(Key.Escape);
        game.Wait(1);
        game.Press("Giphy");
        game.Wait(1);
        // One link and not two: the press made without a connection isn't kept and carried out
        // later. The home screen on top shows that the popup has closed.
        Assert.Equal((StackManager.HomeScreen, 1), (game.TopScreen, machine.OpenedLinks.Count));
    }

    [Theory]
    [InlineData("ZibboFriendsButton")]
    [InlineData("WhyFree")]
    [InlineData("btn_Shop")]
    [InlineData("Btn_Share")]
    [InlineData("YouTube_btn-main")]
    public void Without_an_answer_at_the_gate_no_button_behind_a_door_hands_anything_to_the_system(string door)
    {
        var game = AtHome();
        var pressed = new HashSet<string>();
        // Walks through whatever can be reached behind the door and presses each button once, told
        // apart by its path. The gate is left by Escape each time it comes up, so the platform
        // must have counted no deed at the end.
        while (NextButton() is { } button)
        {
            // Noted before the press, since otherwise NextButton would offer the same button again
            // and the loop would not end.
            pressed.Add(button.Path);
            game.PressAt(button.StageBounds.Middle);
            game.Wait(1.6);
            while (game.TopScreen == ParentSectionScript.Screen) Leave();
        }
        Assert.Equal(0, machine.Deeds);
        // With one button or none the walk would have proved little. Btn_Share is excepted because
        // a door that leads straight to the gate ends the search at once, before any button is
        // noted.
        Assert.True(pressed.Count > 1 || door == "Btn_Share");

        SceneObject? NextButton()
        {
            // A round that finds nothing closes one screen, and a round that begins at home opens
            // the door again. From a second popup that is used up, two rounds lead home and the
            // third looks behind the door afresh; four without a find end the walk.
            for (var tries = 0; tries < 4; tries++)
            {
                if (game.TopScreen == StackManager.HomeScreen)
                {
                    game.Press(door);
                    game.Wait(2);
                    if (game.TopScreen == ParentSectionScript.Screen) return null;
                }
                // A button counts only if it lies on the top screen, is untried, and is itself
                // what a pointer would hit at its middle. One that is covered or scrolled away
                // fails the last test, as the press would land on something else.
                var untried = game.World.All<Button>().Select(button => button.Object).FirstOrDefault(thing =>
                    thing.IsInside(StackManager.Instance.PeekScreen()!) && !pressed.Contains(thing.Path)
                    && game.World.Interface.TopAt(game.World.ToWindow(thing.StageBounds.Middle))?.IsInside(thing) == true);
                if (untried != null) return untried;
                Leave();
            }
            return null;
        }

        void Leave()
        {
            game.Press(Key.Escape);
            game.Wait(1.2);
        }
    }

    /// <summary>The picture may also stand beside the button, on a card that they share.</summary>
    static string? PageShownBy(SceneObject button)
    {
        // The parent serves as the card only if this is the single way out below it. With two or
        // more, a neighbour's picture could be taken for this button's, so only the button itself
        // is searched.
        var card = button.Parent!.Below<LeadsOut>().Count() == 1 ? button.Parent! : button;
        return card.Below<Image>().Select(image => pagesByPicture.GetValueOrDefault(image.Picture?.Name ?? ""))
            .FirstOrDefault(page => page != null);
    }

    GameDriver AtHome() => GameDriver.AtHome(new() { Platform = machine });

    GameDriver AtHomeWith(string addresses)
    {
        folder.Put("Addresses.xml", addresses);
        // The scratch folder lies in front of the shipped assets, so only Addresses.xml is
        // replaced and everything else still comes from the game.
        return GameDriver.AtHome(new() { Platform = machine, Resources = Assets.Shipped.Behind(Assets.At(folder.Location)) });
    }
}
