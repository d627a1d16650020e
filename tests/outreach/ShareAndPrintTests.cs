/*
 * Checks what leaves the game as a shared text, picture or film and as a print, along with the
 * files that this puts into the temporary folder. The tests call NativeShareController directly or
 * press the buttons that lead to it, and compare what the recording platform was handed. Where a
 * mail or a print must still be under way, a TaskCompletionSource keeps the platform's answer back
 * until the test sets it.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public class ShareAndPrintTests
{
    const string Armed = "IsStarReviewAfterPrintFlowCompleted", PromptLaunch = "AutoLaunchStarRatingLaunchCount";
    const string GameMessage =
        "We are learning letters, sounds and first words with Zibbo in Orlenta. https://example.com/orlenta";

    /// <summary>
    /// Looked up at each use, because each test starts a game of its own and the controller must be
    /// the one of that game.
    /// </summary>
    static NativeShareController Outreach => NativeShareController.Instance;

    [Theory, InlineData(false), InlineData(true)]
    public void The_list_of_children_shares_the_game_in_three_ways(bool byKeyboard)
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        Device.HasNamedChildren.Value = true;
        game.Open("AddEditUser");
        game.Press("btnShare");
        game.Wait(1.5);
        // With the keyboard one Tab leads from each way to the next, so the order here must be the
        // order of the focus in the popup.
        foreach (var way in (string[])["CopyText", "ShowFile", "WriteMail"])
        {
            if (byKeyboard) game.Press(Key.Tab);
            if (byKeyboard) game.Press(Key.Enter);
            else game.Press(way);
            game.Wait(0.6);
        }
        Assert.Contains("An e-mail can't attach the file by itself. Drag it in from its folder.", game.Texts);
        Assert.Equal([GameMessage], game.Machine.CopiedTexts);
        // Twice, because writing a mail shows the file in its folder too, so that it can be
        // dragged in as the advice says.
        Assert.Equal(["share-picture.png", "share-picture.png"], game.Machine.ShownFiles);
        Assert.Equal([("", "A game for first letters and words", GameMessage)], game.Machine.Mails);
        Assert.Equal(1200, SKBitmap.DecodeBounds(game.World.Files.Temporary.Read("share-picture.png")).Width);
        game.Press(Key.Escape);
        Assert.Equal("AddEditUser", game.TopScreen);
    }

    [Fact]
    public void Who_closes_the_share_window_while_the_mail_program_opens_still_gets_the_folder_and_the_advice()
    {
        var game = GameDriver.AtHome();
        var answer = new TaskCompletionSource();
        // Holds the mail program's answer back until the popup is closed. What follows a mail, the
        // folder and the advice, must not depend on the popup still being there.
        game.Machine.Pause = answer.Task;
        Outreach.ShareText("Hats!");
        game.WaitFor(SharePopup.Screen);
        game.Wait(0.5);
        game.Use("WriteMail");
        game.Use("SharePopup/Panel/Close");
        answer.SetResult();
        game.Wait(0.5);
        Assert.Equal((StackManager.HomeScreen, 1), (game.TopScreen, game.Machine.ShownFiles.Count));
        Assert.Contains("An e-mail can't attach the file by itself. Drag it in from its folder.", game.Texts);
    }

    [Fact]
    public void The_story_film_is_shared_once_it_is_there()
    {
        var game = GameDriver.AtHome();
        // The content is no real film; that a file lies at this path is enough for the film to be
        // shared.
        game.World.Files.Write(OurStoryDownloadController.Instance.videopath, "film");
        ParentSectionScript.Open(ScreenToOpen.OurStoryHelp, () => Outreach.onNativeShareWithImage(""));
        game.AnswerGate();
        Assert.EndsWith(".mp4", game.TextOf("FileName"));
    }

    [Fact]
    public void A_certificate_is_shared_under_one_name_with_one_of_three_messages()
    {
        var game = GameDriver.AtHome();
        xdocument_handling.Instance.CreateNewStudent("Mia");
        game.World.Files.Export("Mia.jpg", Capture.Png(Picture.White));
        var messages = new HashSet<string>();
        for (var share = 0; share < 20; share++)
        {
            // The second press comes before the popup is there and must not bring another: a
            // single Escape has to lead back home.
            for (var press = 0; press < 2; press++) Outreach.onNativeShare("General", nativeSharePlace.certificate, "Mia.jpg");
            Assert.False(GameController.canInput);
            game.WaitFor(SharePopup.Screen);
            messages.Add(game.TextOf("Message"));
            game.Press(Key.Escape);
            Assert.Equal(StackManager.HomeScreen, game.TopScreen);
        }
        // If the three messages are drawn evenly, twenty shares miss one of them in about one run
        // of a thousand.
        Assert.Equal(3, messages.Count);
        Assert.All(messages, message => Assert.Matches("certificate.* Orlenta. https://example.com/orlenta$", message));
        // The file goes out as "Child 1.jpg", without the child's name. As each share uses that
        // same name, twenty of them leave one file.
        Assert.Equal(["Child 1.jpg"], game.World.Files.Temporary.Names());
    }

    /// <summary>
    /// No file at all, an empty one and one that can't be read as a picture must all end in the
    /// same message, with nothing left in the temporary folder.
    /// </summary>
    [Theory, InlineData(null), InlineData(""), InlineData("no picture")]
    public void A_missing_or_broken_capture_shares_nothing(string? content)
    {
        var game = GameDriver.AtHome();
        if (content != null) game.World.Files.Write("Mia.jpg", content);
        Outreach.onNativeShare("General", nativeSharePlace.certificate, "Mia.jpg");
        game.Wait(0.5);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
        Assert.Contains("The picture can't be found.", game.Texts);
        Assert.Empty(game.World.Files.Temporary.Names());
    }

    [Fact]
    public void While_a_print_is_under_way_no_second_one_begins()
    {
        var (game, handOver) = (GameDriver.AtHome(), new TaskCompletionSource<Printed>());
        // The task stays open, so the first print is still under way ten seconds later, and the
        // presses after it are dropped rather than queued. Once it is set, the next press prints
        // again.
        game.Machine.PrintEnd = handOver.Task;
        for (var press = 0; press < 3; press++) Outreach.PrintButtonClicked("Landscape", "Certificate", "Mia.jpg");
        game.Wait(10);
        Assert.Equal([("Mia.jpg", "Orlenta Certificate", true)], game.Machine.Prints);
        handOver.SetResult(Printed.Shown);
        game.Wait(0.1);
        Outreach.PrintButtonClicked("Landscape", "Certificate", "Mia.jpg");
        Assert.Equal(2, game.Machine.Prints.Count);
    }

    [Fact]
    public void A_print_deletes_only_the_picture_it_made_and_leaves_another_program_time_to_open_it()
    {
        var game = GameDriver.AtHome();
        var temporary = game.World.Files.Temporary;
        Outreach.onNativeShareWithImage("");
        Outreach.PrintButtonClicked("Landscape", "Worksheet", "");
        // The printed picture must still exist after 20 seconds and be gone after 40, while the
        // shared one stays.
        game.Wait(20);
        Assert.True(temporary.Exists(game.Machine.Prints[0].File));
        game.Wait(20);
        Assert.Equal(["share-picture.png"], temporary.Names());
    }

    /// <summary>
    /// Only a certificate or a worksheet whose print works sets the launch for the prompt: with a
    /// count of 4 stored it becomes 7. A poster, a failed print, an earlier dislike or a prompt
    /// already armed leaves it at 0.
    /// </summary>
    [Theory]
    [InlineData("Certificate", true, "", 7)]
    [InlineData("Worksheet", true, "", 7)]
    [InlineData("Poster", true, "", 0)]
    [InlineData("Certificate", false, "", 0)]
    [InlineData("Certificate", true, "DisLikeCounter", 0)]
    [InlineData("Certificate", true, Armed, 0)]
    public void The_first_print_that_works_arms_the_rating_prompt(string kind, bool works, string flag, int launch)
    {
        var game = GameDriver.AtHome(null, ("CurrentLaunchCountForInitalHelp", 4), (flag, 1));
        game.Machine.PrintEnd = Task.FromResult(works ? Printed.Sent : Printed.Failed);
        Outreach.PrintButtonClicked("Landscape", kind, "Mia.jpg");
        game.Wait(0.5);
        Assert.Equal(launch, game.World.Preferences.GetInt(PromptLaunch));
        // The mark is also 1 in the last row, where the test itself has set it and no launch is
        // added.
        Assert.Equal(launch > 0 || flag == Armed ? 1 : 0, game.World.Preferences.GetInt(Armed));
        Assert.Equal(!works, game.Texts.Contains("The picture can't be printed here."));
    }
}
