/*
 * Checks two uses of World.Coming: preparing the pictures of a screen before it opens, and holding
 * a closing page until what lies below has been painted. The first compares lists of quads from
 * before and after opening, the second plays the painter by calling Drawn itself.
 */
namespace Orlenta.Tests;

public sealed class ComingTests
{
    [Theory]
    [InlineData("StickerScreen")]
    [InlineData("SettingMenuNew")]
    [InlineData("SpellingMode")]
    [InlineData("ZibboRoomRewamp")]
    [InlineData("NewActivityCC")]
    public void What_is_prepared_is_what_the_screen_will_show(string screen)
    {
        var file = StackManager.ScreenFolder + screen;
        var game = GameDriver.AtHome(new WorldSetup { WorksInBackground = true }.WithPackOf(file));
        var list = new DrawList();
        game.World.Coming.Add(file);
        // Preparation runs in the background, so this waits in real time, up to thirty seconds,
        // and draws again at each try.
        var isKnown = SpinWait.SpinUntil(() => !list.Of(game.World).IsEmpty && Large(list.Nearby).Count > 0, TimeSpan.FromSeconds(30));
        Assert.True(isKnown);
        var foreseen = Large(list.Nearby);

        var before = Large(list.Of(game.World));
        game.Open(screen);
        // Pictures that home already showed are taken out, and each large one left must have been
        // foreseen in that size.
        Assert.Empty(Large(list.Of(game.World)).Except(before).Except(foreseen));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_page_closes_once_all_below_is_painted_or_after_half_a_second(bool isPaintedSoon)
    {
        var game = GameDriver.AtHome();
        game.Open("AboutUs_Popup");
        game.World.Coming.Drawn(isAllPainted: false);
        game.Press(Key.Escape);
        game.Wait(0.3);
        var look = game.World.First<LastLook>()!.Object;
        Assert.Equal(1, look.Get<Group>()?.Alpha ?? 1);
        if (isPaintedSoon) game.World.Coming.Drawn(isAllPainted: true);
        game.Wait(0.1);
        // After 0.4 seconds the page fades only if the painting was reported done. Otherwise it
        // stays opaque until the half second is over. A missing Group counts as not fading.
        Assert.Equal(isPaintedSoon, look.Get<Group>()?.Alpha < 1);
        Assert.InRange(game.WaitUntil(() => look.IsDestroyed), 0.1, 0.8);
    }

    // Small ones are painted in no time. Sizes are in steps of four pixels.
    static List<(string, Vector2)> Large(ReadOnlySpan<Quad> quads) =>
    [
        .. quads.ToArray().Select(quad => (quad.Picture.Name, Size: Vector2.Round(quad.Picture.Size * quad.ToWindow.Stretch() / 4)))
            .Where(shown => shown.Size.X * shown.Size.Y > 100 * 100),
    ];
}
