/*
 * Plays popups on a BareShell through a Driver, which presses, waits and looks things up by name.
 * xUnit makes a new instance for each test, so the stack and the clock start afresh. Popups go
 * onto the stack by key, by button or by SpawnUIScreen, and a short wait lets them slide in before
 * anything is judged. The checks then compare the stack's top with what shows and what takes a
 * press.
 */
namespace Orlenta.Tests;

public class PopupTests
{
    readonly BareShell shell = new();
    readonly Driver game;

    public PopupTests() => game = new Driver(shell.World);

    [Fact]
    public void The_quit_popup_slides_in_and_its_buttons_act_after_a_moment()
    {
        game.Press(Key.Escape);
        // Straight after the key the panel is still more than 1000 to the right; 0.4 seconds later
        // it must rest at 0.
        Assert.True(game["QuitConformPopup/Panel"].Anchored.X > 1000);
        game.Wait(0.4);
        Assert.Equal((0, 0.75f), (game["QuitConformPopup/Panel"].Anchored.X, game["QuitConformPopup"].Need<Image>().Alpha));
        game.Press("No");
        Assert.Equal(0.3, game.WaitUntil(() => !game.Shows("QuitConformPopup")), 0.03);

        game.Press(Key.Escape);
        game.Wait(0.4);
        game.Press("Yes");
        Assert.Equal(0.3, game.WaitUntil(() => game.World.IsQuitting), 0.03);
    }

    [Fact]
    public void Of_two_popups_only_the_upper_one_shows_and_closes()
    {
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        game.Wait(0.5);
        var lowerOne = game.Texts;
        shell.Stack.SpawnUIScreen("QuitConformPopup");
        game.Wait(0.5);
        Assert.Empty(game.Texts.Intersect(lowerOne));
        // The place is that of the covered popup's button, yet the press must close the upper one
        // and leave NewCCSpaceError on top.
        game.PressAt(game["NewCCSpaceError/Panel/Close"].StageBounds.Middle);
        game.Wait(1);
        Assert.Equal(("NewCCSpaceError", false), (shell.Top, game.Shows("QuitConformPopup")));
        Assert.Equal(lowerOne, game.Texts);
    }

    [Fact]
    public void A_screen_lies_in_front_of_the_hand_that_points_at_something_on_the_one_below()
    {
        var layers = new List<(Layer, int)>();
        for (var depth = 0; depth < 3; depth++)
        {
            var popup = shell.Stack.SpawnUIScreen("NewCCSpaceError");
            layers.AddRange([Depth(popup), Depth(PointingHand.Make(popup).Object)]);
        }
        // Sorting and dropping doubles changes nothing only if the six pairs rise strictly: popup,
        // its hand, next popup, its hand. Pairs compare by Layer first, then by Order.
        Assert.Equal(layers.Order().Distinct(), layers);

        static (Layer, int) Depth(SceneObject thing) => (thing.Need<Canvas>().Layer, thing.Need<Canvas>().Order);
    }

    [Fact]
    public void A_closed_popup_takes_no_press_while_its_last_look_slides_away()
    {
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        game.Wait(0.5);
        // Read while the popup is open, because afterwards this very place has to be empty of
        // anything that takes a press.
        var close = game["Panel/OK"].StageBounds.Middle;
        shell.Stack.OnBackButtonPressed(ignoreTouch: true);
        game.Wait(0.1);
        Assert.NotEmpty(game.World.All<LastLook>());
        Assert.Equal("BackGround", shell.Top);
        Assert.Null(game.World.Interface.TopAt(game.World.ToWindow(close)));
        game.Wait(0.5);
        Assert.Empty(game.World.All<LastLook>());
    }

    [Fact]
    public void A_delayed_close_does_nothing_once_its_popup_is_covered()
    {
        shell.Stack.SpawnUIScreen("NoInternetConnectionErrorPopup");
        game.Wait(0.5);
        game.Press("OK");
        // No wait comes before this, so the close that OK set off is still pending when the popup
        // is covered.
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        game.Wait(1);
        Assert.Equal(("NewCCSpaceError", true), (shell.Top, game.Shows("NoInternetConnectionErrorPopup")));
    }

    [Fact]
    public void The_pause_ends_by_its_button_although_game_time_stands_still()
    {
        game.World.TimeScale = 0;
        shell.Shape.CheckForPauseGame();
        // Asked for twice, yet one press on Resume must leave no pause showing and bring TimeScale
        // back from 0 to 1.
        shell.Shape.CheckForPauseGame();
        game.Press("Resume");
        Assert.Equal((false, false, 1), (game.Shows("GamePause"), shell.Shape.GamePauseEnable, game.World.TimeScale));
    }
}
