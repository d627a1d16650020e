/*
 * Checks the toy, sticker and certificate tabs of the collection: which items come first, how
 * pages turn, how items react and when badges show. Most tests start with HomeWith, add toys or
 * stickers to the child and then open a tab. InView turns the items inside the window into names,
 * from which order and paging are judged. The paging test runs the same steps once by dragging and
 * once by keyboard.
 */
using static Orlenta.Tests.CertificateSteps;

namespace Orlenta.Tests;

public class CollectionTests
{
    const string Cork = "Sound/touch/cork", Squeak = "Sound/touch/squeak-bounce";

    [Fact]
    public void What_the_child_has_comes_first_and_once()
    {
        var game = HomeWith([]);
        // The second 5 adds no second item, and neither 999 nor toy 0 takes a place at the front.
        // Toys show the latest first, 44 before 3, stickers the order in which they came; after
        // them the rest begins at 1.
        foreach (var sticker in new[] { 5, 7, 999, 5 }) game.Child.AddSticker(new(sticker, "Slot-1"), default);
        foreach (var toy in new[] { 3, 0, 44 }) game.Child.AddToy(toy);
        game.OpenTab("Toy");
        Assert.Contains("Voice/child/my-collection", game.Heard);
        Assert.Equal(["Toy-44", "Toy-3", "Toy-1"], InView(game).Take(3));
        game.OpenTab("Sticker");
        Assert.Equal(["Sticker-5", "Sticker-7", "Sticker-1", "Sticker-2"], InView(game).Take(4));
        Assert.Equal(2, game.Pictures.Count(picture => picture == "album-cell-full"));
    }

    [Theory]
    [InlineData("Sticker", 8, 113, false), InlineData("Toy", 4, 45, false)]
    [InlineData("Sticker", 8, 113, true), InlineData("Toy", 4, 45, true)]
    public void Paging_reaches_every_item_and_stops_at_both_ends(string tab, int pages, int items, bool byKeyboard)
    {
        var game = HomeWith([]);
        game.OpenTab(tab);
        if (byKeyboard) Assert.Equal("Window", game.Keys(Key.Tab, Key.Down));
        var seen = new HashSet<string>();
        // Turning back on the first page must leave the first page in place.
        Turn(-1);
        // Runs one page too far on purpose: with 8 pages the ninth round must still show Dot-8.
        for (var page = 1; page <= pages + 1; page++)
        {
            Assert.Equal($"Dot-{Math.Min(page, pages)}", game["Selected"].Parent!.Name);
            seen.UnionWith(InView(game));
            // As many items touch the window as lie inside it, so none is cut off at an edge.
            Assert.Equal(InView(game).Count(), game["Items"].Below<CollectionItem>()
                .Count(item => item.Body.StageBounds.Overlaps(game["Window"].StageBounds)));
            Turn(1);
        }
        Assert.Equal(items, seen.Count);
        // One step back from the end gives the last page but one, so the surplus turns were not
        // saved up.
        Turn(-1);
        Assert.Equal($"Dot-{pages - 1}", game["Selected"].Parent!.Name);

        // Choosing the tab that is already open returns to its first page.
        game.OpenTab(tab);
        Assert.Equal($"{tab}-1", InView(game).First());

        void Turn(int by)
        {
            // Going forward means dragging to the left, hence the minus sign.
            if (byKeyboard) game.Press(by > 0 ? Key.Right : Key.Left);
            else game.Drag(game["Window"], new Vector2(-300 * by, 0));
            game.WaitForGate();
        }
    }

    [Fact]
    public void A_swipe_on_the_certificates_pages_nothing()
    {
        var game = HomeWith([]);
        game.OpenTab("Certificate");
        var place = game["Certificate_1"].StagePlace;
        game.Drag(game["Window"], game["Window"].StagePlace - new Vector2(300, 0));
        // Checked before any waiting: input that is still free shows that no page turn has begun.
        Assert.True(GameController.canInput);
        game.Wait(1);
        Assert.Equal(place, game["Certificate_1"].StagePlace);
        Assert.False(game.Shows("Dot-1"));
    }

    [Fact]
    public void Items_pop_in_once_and_only_a_collected_one_bounces()
    {
        var game = HomeWith([]);
        game.Child.AddToy(9);
        game.Open(Collection);
        // Right after opening, this toy has not popped in yet. The tabs are then changed at once,
        // to see that coming back neither repeats the sound nor leaves an item small.
        Assert.Equal(Vector2.Zero, game["Toy-20/Body"].Scale);
        game.OpenTab("Certificate");
        game.OpenTab("Toy");
        Assert.Equal(16, game.Heard.Count(clip => clip == Cork));
        Assert.All(game["Items"].Below<CollectionItem>(), item => Assert.Equal(Vector2.One, item.Body.Scale));

        // Toy 1 was not collected: its picture grows, but without the squeak that toy 9 makes.
        game.Use("Toy-1");
        Assert.DoesNotContain(Squeak, game.Heard);
        Assert.True(game["Toy-1/Body/Picture"].Scale.X > 1);
        game.WaitForGate();
        var width = game["Toy-9/Body"].StageBounds.Width;
        game.Press("Toy-9");
        game.Wait(0.2);
        Assert.Contains(Squeak, game.Heard);
        Assert.True(game["Toy-9/Body"].StageBounds.Width > 1.1f * width);
        // Pressing another toy puts the picture of the first one back to its normal size.
        Assert.Equal(Vector2.One, game["Toy-1/Body/Picture"].Scale);
        game.Wait(3);
        Assert.False(game.Shows("particleEffect"));
    }

    [Fact]
    public void The_gift_button_wears_its_badge_until_both_tabs_were_seen_and_again_for_a_new_certificate()
    {
        var game = HomeWith([]);
        game.World.Preferences.SetInt("Sticker_Event", 0);
        // Lists which of the three carry a badge, in this fixed order. Opening the toys clears
        // nothing, and the gift button keeps its badge until both other tabs are seen.
        string Badges() => string.Join(' ', new[] { "Btn_GiftCollection", "Sticker", "Certificate" }
            .Where(owner => game.Shows($"{owner}/badge_animation")));
        game.OpenTab("Toy");
        Assert.Equal("Btn_GiftCollection Sticker Certificate", Badges());
        game.OpenTab("Certificate");
        Assert.Equal("Btn_GiftCollection Sticker", Badges());
        game.OpenTab("Sticker");
        Assert.Equal("", Badges());

        game.Use("btnClose");
        // Lets a single word earn a certificate, which is enough to bring the gift button's badge
        // back.
        CertificatesManager.Instance.isDirectUnlockCertificate = true;
        game.Play(Mode.Learning);
        game.Spell();
        game.LeaveGame();
        Assert.Equal("Btn_GiftCollection", Badges());
    }

    /// <summary>
    /// An item counts if its upper or lower starting corner and its right edge lie within the
    /// window. Names come in tree order, which the tests on order rely on.
    /// </summary>
    static IEnumerable<string> InView(GameDriver game)
    {
        var window = game["Window"].StageBounds;
        return game["Items"].Below<CollectionItem>()
            .Where(item => window.Contains(item.Body.StageBounds.Min) && item.Body.StageBounds.Max.X <= window.Max.X)
            .Select(item => item.Object.Name);
    }
}
