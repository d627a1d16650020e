/*
 * Drives a simulated game to name a certificate and print it, and compares the bytes of the files
 * that reach the printer. Zoomed opens an earned certificate at full size, TypeAndPrint names it
 * and passes the gate, and Printed runs any steps that must end in one more print and returns its
 * file. Other tests follow the parent gate through tab, tile and full size, and check what is kept
 * when a view closes early or a capture fails. The child's name decides much here: without one the
 * tile leads to the full size instead of the gate.
 */
using static Orlenta.Tests.CertificateSteps;

namespace Orlenta.Tests;

/// <summary>The name on a certificate, and what is shared and printed.</summary>
public class CertificatePaperTests
{
    const string Gate = ParentSectionScript.Screen;

    [Fact]
    public void The_print_is_the_same_whole_sheet_from_any_window_and_from_the_tile()
    {
        // The two windows differ in shape, 4:3 against 7:3, so equal bytes mean that the sheet
        // does not depend on the screen.
        var fromSquare = TypeAndPrint(new(1024, 768), "Zoë-Ann", out _);
        var fromWide = TypeAndPrint(new(1680, 720), "Zoë-Ann", out var game);
        Assert.Equal(new Vector2(3508, 2480), Photo.Read("print", fromSquare)!.Size);
        Assert.Equal(fromSquare, fromWide);
        // The record holds the date as March/2024, while the face shows it with a space.
        Assert.Equal(
            ["First Speller", "Zoë-Ann", "for spelling 30 little words", "March 2024"],
            game["mainContainer/Face"].Below<Text>().Select(text => text.Value));
        Assert.Contains("pencil", game.Pictures);

        // After the full size is closed, the tile asks the gate again and must give the same
        // bytes.
        game.Use("btnClose");
        game.Use("Bn_Print");
        Assert.Equal(fromWide, Printed(game, () => game.AnswerGate()));
        // One changed letter, e for ë, has to change the bytes; otherwise the equal prints above
        // would prove nothing.
        Assert.NotEqual(fromWide, TypeAndPrint(new(1680, 720), "Zoe-Ann", out _));
    }

    [Fact]
    public void A_sheet_without_a_name_is_printed_without_hint_pencil_and_hand()
    {
        var game = Zoomed(7);
        Assert.Contains("Your name", game.Texts);
        Assert.Contains("pointing-hand", game.Pictures);
        var print = Printed(game, () =>
        {
            game.Use("btnPrint");
            game.AnswerGate();
        });

        // The face on the tile is the reference: turned into a sheet directly, it must equal the
        // print made while hint, pencil and hand were on the screen.
        game.Use("btnClose");
        Assert.Equal(new Sheet(game["Certificate_7/Certificate_image/Face"]).Jpg(), print);
    }

    /// <summary>
    /// In the first row the control character, U+FFFF and the emoji's surrogate pair drop out and
    /// leave Ann, while markup characters stay as typed. An e followed by a combining diaeresis
    /// becomes the single ë, and unassigned or private-use characters vanish. The last name is cut
    /// from 31 characters to 24.
    /// </summary>
    [Theory]
    [InlineData("A\u0001n\uFFFFn\ud83e\udd81", "Ann"), InlineData("<Jo & \"Al\">", "<Jo & \"Al\">")]
    [InlineData("Zoe\u0308 \u05e9\u05e8\u05d4", "Zo\u00eb \u05e9\u05e8\u05d4"), InlineData("Ann\u0378\ue000", "Ann")]
    [InlineData("Maximiliane-Wilhelmine Adelheid", "Maximiliane-Wilhelmine A")]
    public void The_name_is_cut_to_what_fits_and_can_be_stored_even_when_the_view_closes_in_the_middle(string typed, string kept)
    {
        var game = Zoomed(1);
        game.Use("mainContainer/Face/Writing/InputField");
        game.Type(typed);
        // Measured while the field is still being edited, so the cut has to happen during typing
        // and not on closing.
        var name = game["InputField/Text"].Need<Text>();
        Assert.True(name.PreferredSize.X <= name.Object.Size.X);
        // Escape leaves without confirming the name, yet both the tile and the restarted game must
        // have it.
        game.Keys(Key.Escape);
        Assert.Equal(kept, game.TextOf("Certificate_1/Certificate_image/Face/Writing/InputField/Text"));
        Assert.Equal(kept, game.Restart().Child[ChildPreference.NameOnCertificates]);
    }

    [Fact]
    public void The_tab_asks_the_gate_once_for_a_visit_or_a_print_and_the_full_size_always()
    {
        // The name is needed here, as without it the tile's buttons would open the full size and
        // never reach the gate.
        var game = HomeWith([1], name: "Mia");
        game.OpenTab("Certificate");
        game.Use("Bn_Share");
        game.AnswerGate();
        game.WaitUntil(() => game.TopScreen == SharePopup.Screen);
        game.Keys(Key.Escape);
        // No gate is answered in these steps: the pass given for sharing still holds and lets this
        // one print through.
        Printed(game, () => game.Use("Bn_Print"));
        game.Wait(0.5);
        Assert.Contains("The page was sent to the printer.", game.Texts);
        // The print has used up the pass, so the next share asks again.
        game.Use("Bn_Share");
        Assert.Equal(Gate, game.TopScreen);
        game.AnswerGate();
        game.WaitUntil(() => game.TopScreen == SharePopup.Screen);
        game.Keys(Key.Escape);

        // The pass from the share just made is still unspent, but the full size does not accept
        // it.
        game.Use("btn_Zoom_icon");
        game.Use("btnShare");
        Assert.Equal(Gate, game.TopScreen);
        // The first Escape leaves the gate and the second the full size. Going to another tab and
        // back then starts a new visit, which ends the unspent pass.
        game.Keys(Key.Escape, Key.Escape);
        game.OpenTab("Toy");
        game.OpenTab("Certificate");
        game.Use("Bn_Print");
        Assert.Equal(Gate, game.TopScreen);
        game.Keys(Key.Escape);
        // The wait gives a print wrongly started by the abandoned gates time to show up; the one
        // print is that of the first visit.
        game.Wait(5);
        Assert.Single(game.Machine.Prints);
    }

    [Fact]
    public void A_gate_passed_at_full_size_holds_for_no_later_screen()
    {
        var game = HomeWith([1], name: "Mia");
        // Opened straight from the home screen, so no visit to the tab has begun when the gate is
        // passed.
        CertificatesManager.Instance.Zoom(Certificates.All[0]);
        game.Wait(1);
        game.Use("btnPrint");
        Printed(game, () => game.AnswerGate());
        game.Keys(Key.Escape);
        game.OpenTab("Certificate");
        game.Use("Bn_Share");
        Assert.Equal(Gate, game.TopScreen);
    }

    [Fact]
    public void A_capture_that_cannot_be_written_prints_nothing_and_leaves_the_face_ready_for_the_next()
    {
        using var folder = new ScratchFolder();
        var game = Zoomed(1, new WorldSetup { Files = folder.Files });
        // A folder with the name of the capture file makes writing that file fail.
        Directory.CreateDirectory(folder["Child 1.jpg"]);
        game.Use("btnPrint");
        game.AnswerGate();
        // Input has to come back within a second although nothing was printed, or the child would
        // be stuck.
        game.WaitUntil(() => GameController.canInput, atMost: 1);
        Assert.Empty(game.Machine.Prints);
        Assert.Contains("pencil", game.Pictures);

        // With the obstacle gone the same open view must print, which shows that the failed
        // attempt left no state behind.
        Directory.Delete(folder["Child 1.jpg"]);
        game.Use("btnPrint");
        Printed(game, () => game.AnswerGate());
    }

    [Fact]
    public void Without_a_name_the_tile_opens_the_certificate_instead_of_the_gate()
    {
        var game = HomeWith([1]);
        game.OpenTab("Certificate");
        game.Use("Bn_Share");
        Assert.Equal(Zoom, game.TopScreen);
    }

    [Fact]
    public void The_keyboard_alone_opens_names_and_prints_a_certificate()
    {
        var game = HomeWith([1]);
        game.Open(Collection);
        // Keys returns the name of what has the focus after the last key, so each step checks
        // where the keyboard has led.
        Assert.Equal("Certificate", game.Keys(Key.Tab, Key.Right, Key.Right));
        Assert.Equal("Certificate_image", game.Keys(Key.Enter, Key.Down));
        Assert.Equal("InputField", game.Keys(Key.Enter));
        // The first Enter starts editing; the one after the name ends it, so that the arrows move
        // the focus again.
        game.Keys(Key.Enter);
        game.Type("Zoë-Ann");
        Assert.Equal("btnPrint", game.Keys(Key.Enter, Key.Down, Key.Right));
        Printed(game, () =>
        {
            game.Keys(Key.Enter);
            game.AnswerGate(byKeyboard: true);
        });
        Assert.Equal("Zoë-Ann", CertificatesManager.ChildName);
    }

    /// <summary>
    /// Leaves the child without a name unless the test types one, and expects a certificate whose
    /// picture needs no fetching, since it presses the picture at once.
    /// </summary>
    static GameDriver Zoomed(int id, WorldSetup? setup = null)
    {
        var game = HomeWith([id], setup);
        game.OpenTab("Certificate");
        game.Use($"Certificate_{id}/Certificate_image");
        return game;
    }

    static byte[] TypeAndPrint(Vector2 window, string name, out GameDriver played)
    {
        var game = played = Zoomed(7, new WorldSetup { ScreenSize = window });
        game.Use("mainContainer/Face/Writing/InputField");
        game.Type(name);
        game.Use("btnPrint");
        game.Wait(0.5);
        // A wrong answer of the right length: all 2s if the true one starts with 1, otherwise all
        // 1s. For 15 it enters 22, for 42 it enters 11, so the first digit always differs.
        game.EnterDigits(new string(game.Keypad.Question.Answer[0] == '1' ? '2' : '1', game.Keypad.Question.Answer.Length));
        game.Wait(2);
        Assert.Empty(game.Machine.Prints);
        var print = Printed(game, () => game.AnswerGate());
        // One wrong and one right answer together leave this counter at 1.
        Assert.Equal(1, game.World.Preferences.GetInt("CertificateInstaShowSessionCount"));
        return print;
    }

    /// <summary>
    /// Counts the prints before the steps run, so earlier prints do not end the wait. The result is
    /// read from the newest print, which must be landscape.
    /// </summary>
    static byte[] Printed(GameDriver game, Action steps)
    {
        var before = game.Machine.Prints.Count;
        steps();
        game.WaitUntil(() => game.Machine.Prints.Count > before);
        Assert.True(game.Machine.Prints[^1].Landscape);
        return game.World.Files.Read(game.Machine.Prints[^1].File)!;
    }
}
