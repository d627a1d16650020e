/*
 * Checks what happens when a player asks for a part of the game that comes as a separate pack.
 * Start points the game at the delivery folder, and Deliver puts a pack there, so a test decides
 * whether a pack arrives by calling Deliver or leaving it out. The platform object supplies the
 * connection and the free space that are looked at before a download.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public sealed class PackGateTests : IDisposable
{
    readonly ScratchFolder delivery = new();

    public void Dispose() => delivery.Dispose();

    GameDriver Start(bool online = true) =>
        Ready(new WorldSetup { PackDelivery = delivery.Location, Platform = new RememberingPlatform { IsOnline = online } });

    /// <summary>
    /// An empty object under the pack's screen path is enough for the game to find the pack.
    /// </summary>
    void Deliver(ContentPack pack, string screen) =>
        delivery.Put($"{pack.Name}/{StackManager.ScreenFolder}{screen}.xml", "<Object />");

    /// <summary>
    /// With a connection, 499 megabytes are too few, while the test below gets its download started
    /// with 500.
    /// </summary>
    [Theory, InlineData(false, 10_000, PackGate.NoConnection), InlineData(true, 499, "NewCCSpaceError")]
    public void Without_connection_or_room_a_popup_says_so_in_front_of_the_chooser(bool online, long free, string popup)
    {
        var game = Start();
        (game.Machine.IsOnline, game.Machine.FreeMegabytes) = (online, free);
        game.OpenChooser();
        game.Press("Btn_FishMode");
        game.Wait(1.5);
        Assert.Equal(popup, game.TopScreen);
        game.Press($"{popup}/Panel/Close");
        game.Wait(1);
        Assert.Equal("SpellingMode", game.TopScreen);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_lost_delivery_brings_the_download_icon_back_and_can_be_asked_for_again(int arrivedInAnEarlierRun)
    {
        const string Badges = "Btn_DiagraphsRocket/Badges/";
        var game = Start();
        // A preference may say that the pack came in an earlier run, but its files are missing, so
        // it has to be fetched all the same.
        game.World.Preferences.SetInt("isDiagraphsRocketModeAvilable", arrivedInAnEarlierRun);
        game.Machine.FreeMegabytes = 500;
        // The first round delivers nothing and ends in the NotNow popup with the download icon
        // back. Deliver runs at the end of that round, so the second request succeeds and shows
        // the New badge, without opening the mode.
        foreach (var (outcome, top) in new[] { ("Download", NotNow.Screen), ("New", StackManager.HomeScreen) })
        {
            game.Press("Btn_DiagraphsRocket/Boggi");
            game.WaitFor(Badges + "Progress", atMost: 1);
            Assert.False(game.Shows(Badges + "Download"));
            game.WaitForGate();
            Assert.Equal([outcome], game[Badges[..^1]].Children.Where(badge => badge.On).Select(badge => badge.Name));
            Assert.Equal(top, game.TopScreen);
            game.Keys(Key.Escape);
            Deliver(ContentPack.DigraphsRocket, Mode.DigraphsRocket.Screen);
        }
        Assert.Equal(0, game.Preference("isDiagraphsRocketModeOpened"));
    }

    [Fact]
    public void Who_has_gone_on_is_not_told_of_a_lost_delivery()
    {
        var game = Start();
        game.Press("Btn_DiagraphsRocket/Boggi");
        game.WaitFor("Btn_DiagraphsRocket/Badges/Progress", atMost: 1);
        game.Open("QuitConformPopup");
        game.Wait(2);
        // The icon comes back behind the popup, but no message takes the popup's place on top.
        Assert.Equal(("QuitConformPopup", true), (game.TopScreen, game.Shows("Btn_DiagraphsRocket/Badges/Download")));
    }

    [Fact]
    public void Rooms_that_lie_beside_the_program_open_without_a_connection_and_are_no_longer_new()
    {
        Deliver(ContentPack.Rooms, "ZibboRoomRewamp");
        var game = Start(online: false);
        Assert.True(game.Shows("ZibboRoomBtn/Badges/New"));
        game.Press("ZibboRoomBtn");
        About(0.75, game.WaitUntil(() => game.TopScreen == "ZibboRoomRewamp"));
        Assert.False(game.Shows("ZibboRoomBtn/Badges/New"));
    }
}
