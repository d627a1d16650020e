/*
 * Checks the order and state of the certificate tiles, how pictures are fetched in packs, and how
 * the tab is used by arrows, wheel and dragging. Fetching earns one certificate, presses its
 * download button and passes the gate, after which a test watches the tile through StateOf. Where
 * a pack must be absent or arrive late, FromDelivery points the game at a folder that Deliver
 * fills. The ids of fetched packs are kept in one preference, which the tests read or prepare to
 * see what a restart brings back.
 */
using static Orlenta.Tests.CertificateSteps;

namespace Orlenta.Tests;

/// <summary>The tiles, and the pictures that come in packs.</summary>
public sealed class CertificateTabTests : IDisposable
{
    /// <summary>
    /// Ready is the result of StateOf for a finished tile. The preference holds ids separated by
    /// commas, such as "1,4".
    /// </summary>
    const string Ready = "btn_Zoom_icon Bn_Share Bn_Print", FetchedKey = "CertificateBundleDownloadDataDetails";

    readonly ScratchFolder delivery = new(), data = new();

    /// <summary>
    /// xUnit creates a new instance for each test, so both folders last for one test only.
    /// </summary>
    public void Dispose()
    {
        data.Dispose();
        delivery.Dispose();
    }

    [Fact]
    public void The_newest_comes_first_and_only_a_ready_picture_can_be_pressed()
    {
        var game = HomeWith([2, 4]);
        // Certificate 9 is one word short and is completed after 2 and 4 were earned, which puts
        // it first. The unearned ones follow in id order.
        game.Child.UpdateCertificate(9, 29, isEarned: false);
        CertificatesManager.Instance.CountToward([9]);
        game.OpenTab("Certificate");
        Assert.Equal(
            new[] { 9, 2, 4, 1, 3, 5, 6, 7, 8, 10, 11 }.Select(id => $"Certificate_{id}"),
            game["CertificateContainer"].Children.Select(tile => tile.Name));
        Assert.Equal([Ready, Ready, "Btn_Download", "Lock_Icon"], new[] { 9, 2, 4, 1 }.Select(game.StateOf));
        Assert.Contains("preview-4", game.Pictures);

        // Neither a picture still to be fetched nor a locked one reacts. The second press lands 80
        // units to the right of the tile's place.
        game.Use("Certificate_4/Certificate_image");
        game.PressAt(game["Certificate_1/Certificate_image"].StagePlace + new Vector2(80, 0));
        game.Wait(1);
        Assert.Equal(Collection, game.TopScreen);
    }

    [Theory, InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void A_picture_is_fetched_behind_the_gate_opens_and_is_ready_after_a_restart(int id)
    {
        var game = Fetching(id);
        Assert.Equal("Icon_Downloding", game.StateOf(id));
        game.WaitUntil(() => game.TopScreen == Zoom, atMost: 2);
        Assert.Equal($"{id}", game["mainContainer/Face"].Need<Image>().Picture!.Name);
        Assert.Equal($"1,{id}", game.World.Preferences.GetString(FetchedKey, ""));

        // Going offline before the restart shows that a fetched picture is ready again without a
        // connection. Its return must not open the full size, as the first fetch did.
        game.Machine.IsOnline = false;
        game = game.Restart();
        game.OpenTab("Certificate");
        Assert.Equal((Ready, Collection), (game.StateOf(id), game.TopScreen));
        Assert.Equal($"1,{id}", game.World.Preferences.GetString(FetchedKey, ""));
    }

    [Fact]
    public void A_missing_pack_brings_the_button_back_and_can_be_asked_for_again()
    {
        // The delivery folder is still empty, so the fetch fails and the id must not be noted as
        // fetched.
        var game = Fetching(4, FromDelivery);
        game.Wait(1);
        Assert.Equal(("Btn_Download", NotNow.Screen), (game.StateOf(4), game.TopScreen));
        Assert.False(game.World.Preferences.Has(FetchedKey));

        game.Keys(Key.Escape);
        Deliver(4);
        // No gate is answered here, because the pass from the first attempt still holds during
        // this visit.
        game.Use("Btn_Download");
        Assert.InRange(int.Parse(game.TextOf("per_icon").TrimEnd('%')), 1, 99);
        game.WaitUntil(() => game.TopScreen == Zoom);
    }

    [Fact]
    public void Only_a_pack_that_was_not_delivered_needs_a_connection()
    {
        Deliver(4);
        var game = HomeWith([4, 5], FromDelivery);
        game.Machine.IsOnline = false;
        game.OpenTab("Certificate");
        // Pack 5 is missing, so the lack of a connection is reported at once, before any gate.
        // Pack 4 lies in the folder and opens while still offline.
        game.Use("Certificate_5/Btn_Download");
        Assert.Equal(PackGate.NoConnection, game.TopScreen);
        game.Keys(Key.Escape);
        game.Use("Certificate_4/Btn_Download");
        game.AnswerGate();
        game.WaitUntil(() => game.TopScreen == Zoom);
    }

    [Fact]
    public void A_pack_that_comes_back_by_itself_changes_its_own_tile_opens_nothing_and_waits_for_no_other()
    {
        Deliver(5);
        // The stored list names 3, whose pack is missing, and 5, whose pack is there; x is no id
        // and is passed over. Certificate 4 is not listed and so is not fetched by itself.
        var game = GameDriver.InMainScene(FromDelivery, (FetchedKey, "1,x,3,5"));
        foreach (var id in new[] { 3, 4, 5 }) game.Child.UpdateCertificate(id, 30, isEarned: true);
        TabClickManager_StickerShowCase.Open(atCertificates: true);
        game.Wait(0.5);
        // Half a second in, 3 has already fallen back to its button while 5 is still loading, so
        // neither waits for the other.
        Assert.Equal(["Btn_Download", "Btn_Download", "Icon_Downloding"], new[] { 3, 4, 5 }.Select(game.StateOf));
        game.Wait(3);
        Assert.Equal(["Btn_Download", "Btn_Download", Ready], new[] { 3, 4, 5 }.Select(game.StateOf));
        Assert.Equal(Collection, game.TopScreen);
    }

    [Fact]
    public void The_arrows_read_the_tiles_in_order_and_return_to_the_tab()
    {
        var game = HomeWith([1, 2, 4]);
        game.OpenTab("Certificate");
        Assert.Equal("Certificate_image", game.Keys(Key.Tab, Key.Left, Key.Down));
        // Certificates 1 and 2 offer four stops each: picture, zoom, share and print. Eight steps
        // from the first picture therefore reach the download button of 4, whose unready picture
        // is no stop.
        Assert.Equal("Btn_Download", game.Keys([.. Enumerable.Repeat(Key.Right, 8)]));
        Assert.Equal("Bn_Print", game.Keys(Key.Left));
        Assert.Equal("Lock_Icon", game.Keys(Key.Down, Key.Down, Key.Up));
        Assert.Equal("Certificate", game.Keys(Key.Up, Key.Up));
    }

    [Fact]
    public void The_last_tile_is_reached_by_dragging_and_by_the_keyboard()
    {
        var game = HomeWith([]);
        game.OpenTab("Certificate");
        bool ShowsLast() => game.Texts.Contains("Finish 30 rounds of memory cards");
        game.Keys(Key.Tab, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down);
        Assert.True(ShowsLast());
        // The wheel moves the list back up, so that the drags have to bring the last tile into
        // view again by themselves.
        game.TurnWheel("Certificates/Window", 20);
        Assert.False(ShowsLast());
        for (var drags = 0; drags < 4; drags++) game.Drag(game["Window"], new Vector2(0, 200));
        Assert.True(ShowsLast());
    }

    /// <summary>
    /// Each use builds a new setup over the same two folders.
    /// </summary>
    WorldSetup FromDelivery => new() { PackDelivery = delivery.Location, Files = data.Files };

    /// <summary>
    /// Only one certificate is earned, so there is just one download button to press. It returns
    /// right after the gate, while the fetch may still be running.
    /// </summary>
    static GameDriver Fetching(int id, WorldSetup? setup = null)
    {
        var game = HomeWith([id], setup);
        game.OpenTab("Certificate");
        game.Use("Btn_Download");
        game.AnswerGate();
        return game;
    }

    void Deliver(int id) => delivery.PutPack($"certificates_{id}", $"art/stickers/certificates/{id}.svg");
}
