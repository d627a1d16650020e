/*
 * Walks through the pages for parents and then adds, renames and plays as a second child. PassGate
 * opens a page behind the gate, and OpenPages goes through the buttons on it, closing each page
 * before the next button. Pages are told apart by the name on top of the stack, so each walk has
 * to end where it began or the next button isn't found.
 */
namespace Orlenta.Tests;

// The pages behind the gate, and a second child.
public sealed partial class TourTests
{
    const string Plate = "UserNameLogo/UserNameLogo/Plate";

    void OpenPagesForGrownUps()
    {
        game.WaitForHome();
        OpenPages("ZibboFriendsButton ShopPopUp", "YouTube_btn-main YoutubePopup");
        ReadAboutUs();
        foreach (var (button, page) in new[] { ("worksheetBtn", "workSheetPopup"), ("Btn_Share", "WhyItsFreeNew") })
        {
            PassGate(button, page);
            game.Press(Key.Escape);
        }
        OpenMenu();
        // An entry is a button, a button with the page it opens, or both followed by an entry for
        // that page. A button alone, such as VideosTab, is only pressed, and nothing is closed
        // after it.
        OpenTab("Btn_Home", "Story OurStory_Video", "Animations Animatedgifs_Popup", "Share SharePopup");
        OpenTab("Btn_Settings", "PhonicSound/Choice phonicpopup", "VisibleModes/Door VisibleMode",
            "ReportCard/Door ReportCard DeleteData DeleteDataPopup", "HideButtons/Door HideScreenButtons",
            "GateQuestion/Door ModifyGrownUpScreen", "Btn-KidsGames", "Btn-ParentGames", "Btn-ShopScreen");
        RateWithThreeStars();
        OpenTab("Btn_ParentApps", "MoreApps MoreAppsNew", "VideosTab", "FriendsTab", "SeeEverything NewZibboFriendsmainscreen");
        OpenTab("Btn_Worksheets", "WorkSheet_1/worksheetImage worksheetZoomPopup", "ColoringPage",
            "PinBoard PintrestConformationPopup");
        CloseMenu();
    }

    void AddSister()
    {
        OpenMenu();
        game.Use("Btn_Settings");
        game.Use("SelectStudent/Door");
        game.Use("Addbtn");
        game.Type("Mi");
        game.Use("Confirm");
        game.Use("Mi/btn_EditStudentName");
        // The field still holds "Mi", so one more letter makes the name Mia.
        game.Type("a");
        game.Use("Confirm");
        // The question whether to delete is only opened and left with Escape, so Mia is still
        // there for the checks that follow.
        OpenPages("Mia/btn_DeleteStudent DeleteUserFromGame");
        game.Use("AddEditUser/Panel/Close");
        Assert.Equal("( Mia )", game.TextOf("txt_StudentName"));
        CloseMenu();
        game.WaitForHome();
        // The new child is the present one at once, without being chosen.
        Assert.Equal("Mia", game.TextOf(Plate));

        game.OpenChooser();
        PlayFrom("Btn_Learning", Spell);
        game.WaitForHome();
        game.Use(Plate);
        game.Use("Rows/Child 1");
        // Changing to another child on the home screen passes the gate too.
        game.AnswerGate();
        game.WaitForHome();
        Assert.Equal("Child 1", game.TextOf(Plate));
    }

    void OpenMenu() => PassGate("Btn_Setting", ParentMenu.Screen);

    void PassGate(string button, string page)
    {
        game.WaitForHome();
        game.Use(button);
        game.AnswerGate();
        // The answer must bring the page to the top within two seconds; the wait after it lets the
        // page settle before anything on it is pressed.
        game.WaitUntil(() => game.TopScreen == page, atMost: 2, page);
        game.Wait(1);
        game.WaitForGate();
    }

    // From any other page it leads to the first one.
    void CloseMenu()
    {
        game.Use("SettingMenuNew/Header/Close");
        // Asked only after the first press: if that one closed the menu, another screen is on top
        // and no second press is made.
        if (game.TopScreen == ParentMenu.Screen) game.Use("SettingMenuNew/Header/Close");
    }

    void ReadAboutUs()
    {
        game.Use("WhyFree");
        game.Use("Btn_ForParents");
        OpenPages("Btn_Story NewOurStoryScreen", "Btn_WhyFree OurStoryScreen");
        game.Press(Key.Escape);
        game.WaitForHome();
    }

    void RateWithThreeStars()
    {
        game.Use("Btn-Setting");
        game.Use("Rate_Us");
        game.Wait(1);
        game.Use("star_3");
        // Three stars lead to the form for feedback, which has to be filled in and sent before the
        // thanks appear.
        game.WaitFor(FeedbackForm.Screen);
        game.Wait(1);
        game.Type("Longer words, please.");
        game.Use("FeedbackForm/Panel/Go");
        game.Use("FeedbackThanks/Panel/Go");
    }

    void OpenTab(string tab, params string[] buttons)
    {
        game.Use(tab);
        OpenPages(buttons);
    }

    /// <summary>Presses each button, and closes the page that it names, after its own ones.</summary>
    void OpenPages(params string[] buttons)
    {
        // Remembered before the first press, since each page must give way to this one again. In a
        // nested call it is the page just opened.
        var below = game.TopScreen;
        // The limit of three keeps the rest in one piece: "ReportCard/Door ReportCard DeleteData
        // DeleteDataPopup" gives button, page and "DeleteData DeleteDataPopup", which the nested
        // call splits in turn.
        foreach (var button in buttons.Select(button => button.Split(' ', 3)))
        {
            BringIntoView(game[button[0]]);
            game.Use(button[0]);
            if (button.Length == 1) continue;
            game.WaitUntil(() => game.TopScreen == button[1], atMost: 2, button[1]);
            game.Wait(1);
            game.WaitForGate();
            if (button.Length == 3) OpenPages(button[2]);
            game.Press(Key.Escape);
            game.WaitUntil(() => game.TopScreen == below, atMost: 2);
        }
    }

    void BringIntoView(SceneObject thing)
    {
        // What lies in no ScrollList is left where it is.
        if (thing.Above<ScrollList>() is not { } list) return;
        // The wheel turns one way only, so the buttons of a list are best named in the order in
        // which they come into view. After 50 notches the loop gives up without a complaint.
        for (var notch = 0; notch < 50 && !list.Object.StageBounds.Contains(thing.StageBounds.Middle); notch++)
        {
            game.TurnWheel(list.Object.Path, -1);
            game.Wait(0.3);
        }
    }
}
