/*
 * Checks the ways between the game and the world outside it: links that start it, buttons that
 * open a page, and the request for a review. A RememberingPlatform takes the place of the machine;
 * tests set its region, start link or browser and afterwards read which links were opened. It is
 * handed over when the game is made, so whatever counts at the start must be set before that.
 */
namespace Orlenta.Tests;

public class LinkTests
{
    readonly RememberingPlatform machine = new();

    [Fact]
    public void Nothing_but_the_shop_controller_opens_a_browser()
    {
        // Searches the source as text, so even a comment containing the call would count as a
        // caller.
        var callers = Directory.GetFiles(SourceCode.Game, "*.cs", SearchOption.AllDirectories)
            .Where(file => File.ReadAllText(file).Contains(".OpenLink(")).Select(Path.GetFileName);
        Assert.Equal(["ShopController.cs"], callers);
    }

    /// <summary>
    /// What stands between the first and the second equals sign must match a known name exactly.
    /// "halloween&amp;from=news" therefore gives "halloween&amp;from", which is unknown, while
    /// "halloween=" still gives "halloween".
    /// </summary>
    [Theory]
    [InlineData("game://start?event=halloween", "halloween")]
    [InlineData("game://start?event=halloween&from=news", "")]
    [InlineData("game://start?event=halloween=", "halloween")]
    [InlineData("game://start?event=Halloween", "")]
    [InlineData("halloween", "")]
    public void A_link_brings_an_event_only_by_a_name_that_the_game_knows(string link, string expected)
    {
        machine.StartLink = link;
        GameDriver.InMainScene(new() { Platform = machine });
        Assert.Equal(expected, StoreEventManager.Instance.myEventName);
        StoreEventManager.Instance.onDeepLinkActivated("x=woodentoys");
        // An unknown name leaves the event from the link before in place.
        StoreEventManager.Instance.onDeepLinkActivated("x=nonsense");
        Assert.Equal("woodentoys", StoreEventManager.Instance.myEventName);
    }

    [Fact]
    public void A_button_leads_out_once_and_only_after_a_right_answer_or_says_that_it_cannot()
    {
        var game = GameDriver.AtHome(new() { Platform = machine });
        var button = ButtonTo(game, "VideoChannel", ScreenToOpen.HomeYoutube);
        game.Press(button);
        game.Wait(0.5);
        // Closes the question unanswered, which must open nothing; only the second press gets an
        // answer.
        game.Press(Key.Escape);
        game.Wait(2);
        Assert.Empty(machine.OpenedLinks);
        game.Press(button);
        game.Wait(0.5);
        game.AnswerGate();
        game.Wait(2);
        Assert.Equal([Addresses.Of("VideoChannel")], machine.OpenedLinks);

        machine.HasBrowser = false;
        game.Press(button);
        game.Wait(0.5);
        game.AnswerGate();
        game.Wait(1);
        Assert.Contains("The page can't be opened on this computer.", game.Texts);
    }

    /// <summary>
    /// An empty region counts as another country. The video button is there in each case.
    /// </summary>
    [Theory, InlineData("US", true), InlineData("DE", false), InlineData("", false)]
    public void Shops_are_offered_in_one_country(string country, bool isOffered)
    {
        machine.Region = country;
        var game = GameDriver.AtHome(new() { Platform = machine });
        Assert.Equal((isOffered, true), (ButtonTo(game, "ToyShop").IsOn, ButtonTo(game, "VideoChannel").IsOn));
    }

    [Theory]
    [InlineData("US", false, true, "window")]
    [InlineData("US", false, false, "")]
    [InlineData("US", true, false, "page")]
    [InlineData("IN", true, true, "page")]
    public void A_review_comes_by_the_store_or_by_the_rating_page(string country, bool byButton, bool hasWindow, string expected)
    {
        var shown = 0;
        machine.Region = country;
        // Null stands for a machine without a review window of its own.
        machine.Review = hasWindow ? () => { shown++; return Task.CompletedTask; } : null;
        var game = GameDriver.AtHome(new() { Platform = machine }, ("ShouldShowNativeReview", 1));
        game.Wait(3);
        // Asked twice, yet the window may come only once: a count of 2 would not give "window"
        // below.
        for (var call = 0; call < 2; call++) NativeReview_Manager.Instance.DisplayReviewConditions(1, byButton);
        game.Wait(2);
        Assert.Equal(expected, shown == 1 ? "window" : machine.OpenedLinks.Count > 0 ? "page" : "");
        // Counts as reviewed only if something was really shown.
        Assert.Equal(expected != "", Device.HasReviewed.Value);
        Assert.All(machine.OpenedLinks, link => Assert.Equal(Addresses.Of("RateUs"), link));
    }

    static SceneObject ButtonTo(GameDriver game, string page, ScreenToOpen? asks = null)
    {
        var button = game.World.Template("Prefab/Parts/MainButton", StackManager.Instance.canvas, page);
        button.Add(new LeadsOut { Page = page, Asks = asks });
        return button;
    }
}
