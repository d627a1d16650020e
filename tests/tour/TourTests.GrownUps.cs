namespace Orlenta.Tests;

// The pages behind the gate, and a second child.
public sealed partial class TourTests
{
    const string Plate = "UserNameLogo/UserNameLogo/Plate";

    void OpenPagesForGrownUps()
    {
        foreach (var (button, page) in new[] { ("worksheetBtn", "workSheetPopup"), ("Btn_Share", "WhyItsFreeNew") })
        {
            PassGate(button, page);
            game.Press(Key.Escape);
        }
        OpenMenu();
        OpenPages("Btn_Home", "Story OurStory_Video", "Animations Animatedgifs_Popup", "Share SharePopup");
        OpenPages("Btn_Settings", "SelectStudent/Door AddEditUser", "PhonicSound/Choice phonicpopup",
            "VisibleModes/Door VisibleMode", "ReportCard/Door ReportCard", "HideButtons/Door HideScreenButtons",
            "GateQuestion/Door ModifyGrownUpScreen", "Rate_Us StarForGame", "Btn-KidsGames", "Btn-ParentGames", "Btn-ShopScreen");
        OpenPages("Btn_ParentApps", "MoreApps MoreAppsNew", "VideosTab", "FriendsTab", "SeeEverything NewZibboFriendsmainscreen");
        OpenPages("Btn_Worksheets", "WorkSheet_1/worksheetImage worksheetZoomPopup", "ColoringPage",
            "PinBoard PintrestConformationPopup");
        CloseMenu();
    }

    void AddSister()
    {
        OpenMenu();
        game.Use("Btn_Settings");
        game.Use("SelectStudent/Door");
        game.Use("Addbtn");
        game.Type("Mia");
        game.Use("Confirm");
        game.Use("AddEditUser/Panel/Close");
        CloseMenu();
        WaitForHome();
        Assert.Equal("Mia", game.TextOf(Plate));

        game.OpenChooser();
        PlayFrom("Btn_Learning", Spell);
        WaitForHome();
        game.Use(Plate);
        game.Use("Rows/Child 1");
        game.AnswerGate();
        WaitForHome();
        Assert.Equal("Child 1", game.TextOf(Plate));
    }

    void OpenMenu() => PassGate("Btn_Setting", ParentMenu.Screen);

    void PassGate(string button, string page)
    {
        WaitForHome();
        game.Use(button);
        game.AnswerGate();
        game.WaitUntil(() => game.TopScreen == page, atMost: 2, page);
        game.Wait(1);
        game.WaitForGate();
    }

    // From any other page it leads to the first one.
    void CloseMenu()
    {
        game.Use("SettingMenuNew/Header/Close");
        if (game.TopScreen == ParentMenu.Screen) game.Use("SettingMenuNew/Header/Close");
    }

    /// <summary>Presses each button below a tab of the menu, and closes the page that it names.</summary>
    void OpenPages(string tab, params string[] buttons)
    {
        game.Use(tab);
        foreach (var button in buttons.Select(button => button.Split(' ')))
        {
            BringIntoView(game[button[0]]);
            game.Use(button[0]);
            if (button.Length == 1) continue;
            game.WaitUntil(() => game.TopScreen == button[1], atMost: 2, button[1]);
            game.Wait(1);
            game.WaitForGate();
            game.Press(Key.Escape);
            game.WaitUntil(() => game.TopScreen == ParentMenu.Screen, atMost: 2);
        }
    }

    void BringIntoView(SceneObject thing)
    {
        if (thing.Above<ScrollList>() is not { } list) return;
        for (var notch = 0; notch < 50 && !list.Object.StageBounds.Contains(thing.StageBounds.Middle); notch++)
        {
            game.TurnWheel(list.Object.Path, -1);
            game.Wait(0.3);
        }
    }
}
