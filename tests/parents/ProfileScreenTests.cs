/*
 * Tests the list in which children are added, renamed, chosen and deleted. OpenList fills the
 * store directly and opens the screen; after that the tests work through buttons or keys and
 * compare the rows with their colours, the names in the store and the reported changes. The
 * current child is the one with the red label. Press adds a second after every press so that
 * popups and rows have settled before the next step.
 */
namespace Orlenta.Tests;

public class ProfileScreenTests
{
    static readonly Color red = Color.FromBytes(255, 16, 0), teal = Color.FromBytes(38, 142, 161);

    readonly GameDriver game = GameDriver.AtHome();
    /// <summary>
    /// Opening the list reports the current child with FromStart true, and a later choice reports
    /// false. The constructor subscribes after the driver has been made, so what happened during
    /// the start isn't in here.
    /// </summary>
    readonly List<(string Name, bool FromStart)> changes = [];

    public ProfileScreenTests() => StudentDetailSet.OnChangeUser.Add((name, fromStart) => changes.Add((name, fromStart)));

    static xdocument_handling Store => xdocument_handling.Instance;

    IEnumerable<(string, Color)> Rows =>
        game["List/Window/Rows"].Below<StudentDetailSet>().Select(row => (row.Label.Value, row.Label.Color));

    [Fact]
    public void A_new_child_stands_on_top_and_is_current()
    {
        OpenList();
        Assert.True(game.Shows("HintImage"));
        // The only child can't be deleted, so there is always somebody to play.
        Assert.False(game["btn_DeleteStudent"].Need<Button>().Interactable);
        Press("Addbtn");
        game.Type("  ");
        Assert.False(game["Confirm"].Need<Button>().Interactable);
        // Blanks alone are no name: Confirm stays off, and Enter must not get round it but leave
        // the field in editing.
        game.Press(Key.Enter);
        Assert.True(game["InputField"].Need<InputField>().IsEditing);
        game.World.Keys.Press(Key.Backspace);
        // Holding the key for 0.6 seconds has to remove both blanks by repeating. One left over
        // would stand in front of the name below.
        game.Wait(0.6);
        game.World.Keys.Release(Key.Backspace);
        // Letters outside the plain alphabet, the underscore and the exclamation mark are dropped
        // while digits and blanks stay, so this becomes "Zo7 " with its blank at the end.
        game.Type("Zoë_7 !");
        Press("Confirm");

        Assert.Equal("AddEditUser", game.TopScreen);
        Assert.False(game.Shows("HintImage"));
        Assert.Equal([("Zo7 ", red), ("Child 1", teal)], Rows);
        Assert.Equal([("Child 1", true), ("Zo7 ", false)], changes);
    }

    [Fact]
    public void Escape_sends_the_first_hint_away_before_it_closes_the_list()
    {
        OpenList();
        // The first Escape takes the hint away and leaves the list open; the second closes the
        // list.
        foreach (var isOpen in (bool[])[true, false])
        {
            game.WaitForGate();
            game.Press(Key.Escape);
            game.Wait(1);
            Assert.Equal((false, isOpen), (game.Shows("HintImage"), game.TopScreen == "AddEditUser"));
        }
    }

    [Fact]
    public void A_taken_name_is_refused_for_a_second_and_another_letter_case_is_not()
    {
        OpenList("Sam");
        Press("Addbtn");
        game.Type("Sam");
        game.Press("Confirm");
        game.Wait(0.6);
        // The second refusal starts the time anew. The text still shows 0.9 seconds later, about
        // 1.5 after the first press, and is gone half a second after that.
        game.Press("Confirm");
        game.Wait(0.9);
        Assert.True(game.Shows("AlreadyAddText"));
        game.Wait(0.5);
        Assert.False(game.Shows("AlreadyAddText"));
        // After a press outside the field, typing replaces the refused name. Otherwise the result
        // would be "Samsam" and not "sam".
        game.PressAt(game["AddUserDetails/Panel/Title"].StagePlace);
        game.Type("sam");
        game.Press(Key.Enter);
        Assert.Equal(["Child 1", "Sam", "sam"], Store.Names);
    }

    [Fact]
    public void A_row_chooses_its_child_who_cannot_be_unchosen()
    {
        OpenList("Sam");
        Press("Child 1/Toggle/Reach");
        // Pressing the chosen child again changes nothing and reports nothing, hence just two
        // entries in the changes.
        Press("Child 1/Toggle");
        Assert.Equal([("Sam", teal), ("Child 1", red)], Rows);
        Assert.True(game.Shows("Child 1/Toggle/Background/Mark"));
        Assert.Equal([("Sam", true), ("Child 1", false)], changes);
    }

    [Fact]
    public void A_renamed_child_keeps_her_words()
    {
        OpenList("Sam");
        game.Child.AddToReport("cat", "Spelling");
        Press("Sam/btn_EditStudentName");
        // Confirming the unchanged name must close the popup and not be refused as a name already
        // taken.
        Press("Confirm");
        Assert.Equal("AddEditUser", game.TopScreen);
        Press("Sam/btn_EditStudentName");
        game.Type("ira");
        Press("Confirm");
        Assert.Equal([("Samira", red), ("Child 1", teal)], Rows);
        // The restart makes the report come from storage, which shows that the words moved along
        // with the new name.
        Assert.Equal("cat", game.Restart().Child.Report.Single().Spelling);
        Assert.False(game.World.Files.Exists("Sam.xml"));
    }

    [Fact]
    public void Deleting_the_current_child_makes_the_lowest_row_current_with_its_own_settings()
    {
        // Set while Child 1 is current, so that it is hers and tells later whose settings are in
        // force.
        game.Child[ChildSetting.LetterSound] = false;
        OpenList("Sam", "Mia");
        Press("Mia/btn_DeleteStudent");
        Assert.Equal("Are you sure you want to delete Mia's profile?", game.TextOf("Question"));
        Press("No");
        Press("Mia/btn_DeleteStudent");
        Press("Yes");
        Assert.Equal([("Sam", teal), ("Child 1", red)], Rows);
        // Child 1 has letter sounds off, so once the deletion has made her current, closing may
        // let nothing but music be heard.
        game.Heard.Clear();
        Press("Close");
        Assert.DoesNotContain(game.Heard, clip => !clip.Contains("music", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void A_full_list_says_so_opens_on_the_current_child_and_stays_with_one_who_gets_a_new_name()
    {
        // Counts from 2 to 20, which together with Child 1 makes the full 20.
        foreach (var number in Enumerable.Range(2, 19)) Store.CreateNewStudent($"Child {number}");
        Store.SwitchTo("Child 7");
        OpenList();
        Assert.False(game.Shows("Addbtn"));
        Assert.Equal("The list is full: 20 children.", game.TextOf("Txt_MaxLimit"));
        // Nothing has been scrolled, so this press works because the list opened on the current
        // child.
        Press("Child 7/btn_DeleteStudent");
        Press("Yes");
        Assert.True(game.Shows("Addbtn"));

        game.TurnWheel("List", 100);
        Press("Child 20/btn_EditStudentName");
        game.Type("x");
        Press("Confirm");
        // No wheel was turned after the renaming. This press stands in for an assertion that the
        // list stayed with the child.
        Press("Child 20x/btn_EditStudentName");
    }

    /// <summary>
    /// The plate must go whether the current child leaves or the other one, because one child alone
    /// needs no name.
    /// </summary>
    [Theory, InlineData("Mia"), InlineData("Child 1")]
    public void The_lagoon_names_who_is_playing_as_long_as_there_are_two(string leaving)
    {
        OpenList("Mia");
        game.Wait(1);
        Assert.True(game.Shows("UserNameLogo/Plate"));
        Press($"{leaving}/btn_DeleteStudent");
        Press("Yes");
        Press("Close");
        Assert.False(game.Shows("UserNameLogo/Plate"));
        game.Open("AddEditUser");
        Press("Addbtn");
        game.Type("Sam");
        Press("Confirm");
        Press("Close");
        Assert.Equal("Sam", game.TextOf("UserNameLogo/Plate"));
    }

    [Fact]
    public void The_keyboard_adds_chooses_and_deletes()
    {
        OpenList();
        game.Keys(Key.Down, Key.Enter);
        game.Type("Al Bo");
        game.Keys(Key.Tab, Key.Enter);
        Assert.Equal([("Al Bo", red), ("Child 1", teal)], Rows);
        game.Keys(Key.Down, Key.Down, Key.Space);
        Assert.Equal("Child 1", Store.CurrentName);
        game.Keys(Key.Left, Key.Enter, Key.Right, Key.Enter);
        Assert.Equal([("Child 1", red)], Rows);
        // The row that had the focus is gone, so something else must be selected or the keys would
        // lead nowhere.
        Assert.NotNull(game.World.Interface.Focus.Selected);
        game.Keys(Key.Escape);
        Assert.False(game.Shows("AddEditUser"));
    }

    [Fact]
    public void The_widest_name_fits_its_row_and_the_name_plate()
    {
        var name = new string('W', 20);
        OpenList(name);
        game.Wait(1);
        // The lower limit of 1 keeps an empty label from passing as one that fits.
        Assert.All((string[])[$"{name}/Text", "UserNameLogo/Plate/Label"], label =>
            Assert.InRange(game[label].Need<Text>().PreferredSize.X, 1, game[label].Size.X));
    }

    /// <summary>
    /// Each child that is made becomes the current one, so the last name given is current when the
    /// list opens.
    /// </summary>
    void OpenList(params string[] others)
    {
        foreach (var name in others) Store.CreateNewStudent(name);
        if (Store.Names.Count > 1) Device.HasNamedChildren.Value = true;
        game.Open("AddEditUser");
    }

    void Press(string path)
    {
        game.Press(path);
        game.Wait(1);
    }
}
