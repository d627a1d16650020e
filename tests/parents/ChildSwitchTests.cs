/*
 * Changes the playing child from the name plate on the home screen. The constructor makes Sam the
 * current child beside Child 1 and gives Sam settings that differ, so a change shows in the music
 * and in the WhyFree button. Pick goes from the plate over a row to the gate; a right answer there
 * completes the change, and leaving keeps everything as it was.
 */
namespace Orlenta.Tests;

public class ChildSwitchTests
{
    const string Plate = "UserNameLogo/UserNameLogo/Plate";

    readonly GameDriver game = GameDriver.AtHome();

    public ChildSwitchTests()
    {
        Device.HasNamedChildren.Value = true;
        xdocument_handling.Instance.CreateNewStudent("Sam");
        game.Wait(1);
        // These two are set after Sam was made because they belong to the current child. Set
        // earlier, they would change Child 1 and the tests couldn't tell the two apart.
        ChildSetting.BackgroundSound.Value = false;
        ChildPreference.HidesStory.Value = true;
    }

    bool HasMusic => game.World.Sound.IsOn(Bus.Music);

    [Fact]
    public void The_last_right_digit_changes_the_child_with_all_that_is_hers()
    {
        // The toy shop, for which the gate was last asked, always wants a sum.
        ParentSectionScript.Open(ScreenToOpen.WoodenToyStore, () => { });
        game.Press(Key.Escape);
        game.Wait(1);
        Pick("Child 1");
        Assert.Equal(GrownUpNumType.NumberWords, game.Keypad.Question.Type);
        game.EnterDigits(game.Keypad.Question.Answer);
        Assert.Equal("Child 1", xdocument_handling.Instance.CurrentName);
        game.Wait(1);
        Assert.True(game.Shows("ChangeUserSuccessPopup"));
        // Music and WhyFree are both off for Sam, so seeing them on proves that the settings of
        // Child 1 came along with the name.
        Assert.Equal((StackManager.HomeScreen, "Child 1", true, true),
            (game.TopScreen, game.TextOf(Plate), HasMusic, game.Shows("WhyFree")));
        game.Use(Plate);
        Assert.Equal(["Child 1", "Sam"], game["Dropdown List/Names"].Below<Text>().Select(text => text.Value));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_leaves_the_gate_has_changed_nothing(bool byKeyboard)
    {
        Pick("Child 1");
        game.EnterDigits("0");
        if (byKeyboard) game.Press(Key.Escape);
        else game.Press("Close");
        game.Wait(1);
        Assert.Equal((StackManager.HomeScreen, "Sam", "Sam", false),
            (game.TopScreen, game.TextOf(Plate), xdocument_handling.Instance.CurrentName, HasMusic));
    }

    [Fact]
    public void The_open_list_is_closed_by_the_current_child_the_dark_the_plate_and_the_back_key()
    {
        // Each way starts from a newly opened list, so one that fails to close it can't be hidden
        // by the next.
        foreach (var way in (Action[])[() => game.Press("Names/List/Window/Rows/Sam"), PressDark, () => game.Press("Dropdown List/Close"), PressEscape])
        {
            game.Use(Plate);
            Assert.Equal("Dropdown List", game.TopScreen);
            game.WaitForGate();
            way();
            game.Wait(0.6);
            Assert.Equal((StackManager.HomeScreen, false), (game.TopScreen, game.Shows("Dropdown List")));
        }

        void PressDark() => game.PressAt(new Vector2(-400, 100));
        void PressEscape() => game.Press(Key.Escape);
    }

    void Pick(string name)
    {
        game.Use(Plate);
        game.Use($"Rows/{name}");
        game.WaitForGate();
    }
}
