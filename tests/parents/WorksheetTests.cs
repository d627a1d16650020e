/*
 * Follows worksheet pages from their fetching to the printed sheet, both in the parents' menu and
 * in the list on its own. A card is fetched once, opens at full size by itself and is remembered
 * in a preference that survives a restart. AtSlowFetch starts from a delivery folder that makes
 * the fetch last, so that a test can act meanwhile; ToFetch and Opened then tell which cards still
 * need fetching and which page is open. Prints and links are read from the simulated machine.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public sealed class WorksheetTests : IDisposable
{
    /// <summary>
    /// The preference under FetchedKey lists page numbers parted by commas, as in "1,3,8".
    /// </summary>
    const string Alone = "workSheetPopup", Zoom = "worksheetZoomPopup", FetchedKey = "WorksheetBundleDownloadDataDetails";

    readonly ScratchFolder delivery = new(), data = new();

    /// <summary>
    /// xUnit calls this after each test, so the scratch folders of one test don't reach the next.
    /// </summary>
    public void Dispose()
    {
        data.Dispose();
        delivery.Dispose();
    }

    [Fact]
    public void A_page_is_fetched_once_opens_by_itself_and_is_there_after_a_restart()
    {
        var game = GameDriver.AtHome();
        game.Use("worksheetBtn");
        game.AnswerGate();
        game.Wait(1);
        game.Use("WorkSheet_3/worksheetImage/Btn_Download");
        game.WaitUntil(() => game.TopScreen == Zoom, atMost: 2);
        Assert.Equal("worksheet_3", Opened(game));
        // The hand was about to press another card.
        game.Wait(0.3);
        game.Press("btnPrint");
        game.Use("btnClose");
        game.Wait(1);
        // The page opened by itself just before btnPrint was pressed, so that press was meant for
        // something else and must not print.
        Assert.Empty(game.Machine.Prints);
        game.Use("ColoringPage");
        game.Use("ColoringPage_8/worksheetImage");
        game.WaitUntil(() => game.TopScreen == Zoom, atMost: 1);
        Assert.Equal("worksheet_8", Opened(game));

        // Going offline before the restart makes sure that the pages come from what was kept and
        // not from a new fetch.
        game.Machine.IsOnline = false;
        game = game.Restart();
        game.WaitForGate();
        // Page 1 is listed although nobody fetched it here: it needs no fetch and enters the list
        // together with the first page that does.
        Assert.Equal("1,3,8", game.World.Preferences.GetString(FetchedKey, ""));
        OpenInMenu(game);
        Assert.Equal(["WorkSheet_2", "WorkSheet_4", "WorkSheet_5"], ToFetch(game));
        game.Use("WorkSheet_3/worksheetImage");
        Assert.Equal("worksheet_3", Opened(game));
    }

    [Fact]
    public void A_fetch_goes_on_while_another_page_of_the_menu_shows_and_lets_no_second_one_begin()
    {
        var game = AtSlowFetch();
        // Pressed while page 3 is on its way. It must begin nothing, which is why 4 is missing
        // from the list at the end.
        game.Use("WorkSheet_4/worksheetImage/Btn_Download");
        game.Use("Btn_Home");
        game.Use("Btn_Worksheets");
        // A value between 1 and 99, such as "40%" read as 40, shows that the fetch neither stopped
        // nor started over unseen while another tab was open.
        Assert.InRange(int.Parse(game.TextOf("WorkSheet_3/DownlodingProgress").TrimEnd('%')), 1, 99);
        Assert.Equal(["WorkSheet_2", "WorkSheet_4", "WorkSheet_5"], ToFetch(game));
        game.WaitUntil(() => game.TopScreen == Zoom, atMost: 5);
        Assert.Equal("1,3", game.World.Preferences.GetString(FetchedKey, ""));
    }

    [Fact]
    public void The_pin_board_asks_first_and_no_page_opens_over_the_question()
    {
        var game = AtSlowFetch();
        game.Use("PinBoard");
        // The pack needs four seconds, so after six it has arrived beneath the question, which
        // must still be on top.
        game.Wait(6);
        Assert.Equal("PintrestConformationPopup", game.TopScreen);
        game.Use("Later");
        Assert.Empty(game.Machine.OpenedLinks);
        game.Use("PinBoard");
        game.Use("PintrestConformationPopup/Panel/Open");
        Assert.Equal("https://example.com/orlenta/pins", Assert.Single(game.Machine.OpenedLinks));
        Assert.Equal(ParentMenu.Screen, game.TopScreen);
        // The page came in the background all the same: its button is gone, though it never opened
        // over the question.
        Assert.DoesNotContain("WorkSheet_3", ToFetch(game));
    }

    [Fact]
    public void A_pack_that_cannot_come_brings_the_button_back()
    {
        // Nothing has been put into the delivery folder, so the fetch is bound to fail.
        var game = InMenu(FromDelivery);
        game.Use("WorkSheet_3/worksheetImage/Btn_Download");
        game.Wait(1);
        Assert.Equal(NotNow.Screen, game.TopScreen);
        Assert.Contains("WorkSheet_3", ToFetch(game));
        // A failed fetch writes nothing, not even the page that needs no fetching.
        Assert.False(game.World.Preferences.Has(FetchedKey));
    }

    [Fact]
    public void Two_quick_presses_print_one_whole_upright_sheet_that_is_the_same_from_any_window()
    {
        var sheets = new List<byte[]>();
        foreach (var window in (Vector2[])[new(1024, 768), new(1680, 720)])
        {
            var game = GameDriver.AtHome(new WorldSetup { ScreenSize = window });
            game.Open(Alone);
            game.Use("WorkSheet_1/worksheetImage");
            game.Press("btnPrint");
            // The second press falls into the printing of the first and must not produce another
            // sheet.
            game.Press("btnPrint");
            game.Wait(8);
            var (file, title, isLandscape) = Assert.Single(game.Machine.Prints);
            Assert.Equal(("Orlenta Worksheet", false), (title, isLandscape));
            sheets.Add(game.World.Files.Read(file)!);
            game.Use("btnShare");
            game.WaitFor(SharePopup.Screen);
        }
        // The bytes must be equal, so neither the size nor the shape of the window may find its
        // way onto the paper.
        Assert.Equal(sheets[0], sheets[1]);
        using var paper = SKBitmap.Decode(sheets[0]);
        // This is upright A4 at 300 dots per inch: 210 mm / 25.4 x 300 is about 2480, and 297 mm
        // gives 3508.
        Assert.Equal((2480, 3508), (paper.Width, paper.Height));
        // Ink in the rightmost 280 columns and in the lowest 508 rows shows that the page fills
        // the sheet and isn't cut off or squeezed into a corner.
        Assert.True(HasInk(paper, fromX: 2200, fromY: 0) && HasInk(paper, fromX: 0, fromY: 3000));
    }

    [Fact]
    public void The_keyboard_alone_fetches_and_prints_a_page_and_finds_back()
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        game.Open(Alone);
        game["WorkSheet_1/worksheetImage"].Need<Button>().Select();
        // Two steps to the right lead from page 1 to page 3, and Enter fetches it.
        game.Keys(Key.Right, Key.Right, Key.Enter);
        game.WaitUntil(() => game.TopScreen == Zoom, atMost: 2);
        game.Wait(0.5);
        // The open page has its print button selected, so Enter alone prints.
        game.Keys(Key.Enter);
        game.WaitUntil(() => game.Machine.Prints.Count == 1);
        game.Keys(Key.Escape);
        // Up leads from the card to its tab, which works if Escape gave the selection back to the
        // list.
        Assert.Equal("WorkSheet", game.Keys(Key.Up));
        Assert.Equal((Alone, "1,3"), (game.TopScreen, game.World.Preferences.GetString(FetchedKey, "")));
    }

    [Fact]
    public void The_pages_stand_in_two_rows_where_there_is_room_and_return_to_one()
    {
        (float, float, int)[] windows = [(1280, 720, 1), (1024, 768, 2), (1050, 700, 1), (1280, 720, 1)];
        var game = InMenu(new WorldSetup { ScreenSize = new(1280, 720) });
        foreach (var tab in (string[])["WorkSheet", "ColoringPage"])
        {
            game.Use($"Top_Panel/Words/{tab}");
            // The same driver is resized from one window to the next, and the last repeats the
            // first, so the cards must also find back from two rows to one.
            foreach (var (width, height, rows) in windows)
            {
                game.Resize(width, height);
                game.Wait(1);
                var cards = game[$"Sheets/{tab}"].Children;
                // Cards in one row share a height, so the number of different rounded heights is
                // the number of rows.
                Assert.Equal(rows, cards.Select(card => MathF.Round(card.StagePlace.Y)).Distinct().Count());
                var buttons = cards.Select(card => card["worksheetImage/Btn_Download"]);
                var facts = game["Facts/Card"];
                // The lower edge of the lowest button must lie above the upper edge of the facts
                // card. Places are centres, hence the halves.
                Assert.True(buttons.Min(button => button.StagePlace.Y - button.Size.Y / 2) > facts.StagePlace.Y + facts.Size.Y / 2);
            }
        }
    }

    /// <summary>
    /// With no launch before, the list stays on top; from the second run, the video screen comes
    /// over it within a second.
    /// </summary>
    [Theory, InlineData(0, Alone), InlineData(1, "YoutubeWatchVideoScreen")]
    public void The_list_on_its_own_tells_of_the_videos_but_not_in_the_first_run(int launchesBefore, string top)
    {
        var game = GameDriver.AtHome(null, ("CurrentLaunchCountForInitalHelp", launchesBefore));
        game.Open(Alone);
        game.Wait(1);
        Assert.Equal(top, game.TopScreen);
    }

    WorldSetup FromDelivery => new() { PackDelivery = delivery.Location, Files = data.Files };

    /// <summary>
    /// Returns while page 3 is still on its way; the caller has about four seconds to act before it
    /// arrives.
    /// </summary>
    GameDriver AtSlowFetch()
    {
        delivery.PutPack("worksheet_all", "art/worksheets/worksheet_3.svg", seconds: 4);
        var game = InMenu(FromDelivery);
        game.Use("WorkSheet_3/worksheetImage/Btn_Download");
        return game;
    }

    static GameDriver InMenu(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        OpenInMenu(game);
        return game;
    }

    static void OpenInMenu(GameDriver game)
    {
        game.Open(ParentMenu.Screen);
        game.Use("Btn_Worksheets");
    }

    /// <summary>The page that shows at full size.</summary>
    static string Opened(GameDriver game) => game[$"{Zoom}/Fitted/Content/Paper/worksheet_Image"].Need<Image>().Picture!.Name;

    /// <summary>
    /// Searches from the given corner to the right and lower edges. A green value below 200 counts
    /// as ink, so white at 255 and very pale tints are passed over.
    /// </summary>
    static bool HasInk(SKBitmap paper, int fromX, int fromY)
    {
        for (var y = fromY; y < paper.Height; y++)
            for (var x = fromX; x < paper.Width; x++)
                if (paper.GetPixel(x, y).Green < 200) return true;
        return false;
    }

    /// <summary>
    /// A card whose download button is on hasn't been fetched. The query runs when it is compared,
    /// so it shows the state at that moment.
    /// </summary>
    static IEnumerable<string> ToFetch(GameDriver game) =>
        game["Sheets/WorkSheet"].Children.Where(card => card["worksheetImage/Btn_Download"].On).Select(card => card.Name);
}
