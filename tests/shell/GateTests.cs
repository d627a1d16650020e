/*
 * Tests the gate in GameController, which shuts out input while a press is answered or a screen
 * changes. Closing it, by a timed lock or through Press, clears canInput, and frames of World.Run
 * or Step open it again. Press also holds the action back for a moment, so the tests look both
 * before and after it is due. The last tests cover the count of days since the first launch and
 * what happens to a second instance.
 */
namespace Orlenta.Tests;

public class GateTests
{
    readonly BareShell shell = new();

    [Fact]
    public void The_last_call_decides_when_the_gate_opens_even_while_game_time_stands_still()
    {
        shell.World.TimeScale = 0;
        shell.Gate.DisableInput();
        // Replaced after one second by a lock of half a second, so the gate opens 0.5 seconds
        // after the later call and not at five. With TimeScale at 0 this works only in real time.
        shell.Gate.DisableInputForDelay(5);
        shell.World.Run(1);
        shell.Gate.DisableInputForDelay(0.5f);
        shell.World.Run(0.45);
        Assert.False(GameController.canInput);
        shell.World.Run(0.1);
        Assert.True(GameController.canInput && shell.World.Interface.Input);
    }

    [Fact]
    public void A_gate_closed_until_further_notice_outlasts_an_earlier_timed_lock()
    {
        shell.Gate.DisableInputForDelay(0.5f);
        // The earlier timer would run out at 0.5 seconds, but must no longer open the gate.
        shell.Gate.DisableInput();
        shell.World.Run(2);
        Assert.False(GameController.canInput);
    }

    [Fact]
    public void The_gate_opens_although_its_object_was_switched_off()
    {
        shell.Gate.DisableInputForDelay(0.5f);
        // The countdown must not depend on its object being on, or the game would stay locked.
        shell.Gate.Object.On = false;
        shell.World.Run(0.6);
        Assert.True(GameController.canInput);
    }

    [Fact]
    public void A_double_press_acts_once_after_a_quarter_second()
    {
        var (button, acts) = (shell.World.Make("Button", shell.Canvas), 0);
        shell.Gate.Press(button, () => acts++);
        shell.World.Run(0.2);
        // At 0.2 seconds the first action is still waiting, so this press is refused and its
        // action is dropped, not queued.
        Assert.False(shell.Gate.Press(button, () => acts++));
        Assert.Equal(0, acts);
        shell.World.Run(1);
        Assert.Equal(1, acts);
    }

    [Fact]
    public void However_long_a_frame_takes_a_press_has_acted_before_the_next_one_counts()
    {
        var acts = 0;
        for (var press = 1; press <= 5; press++)
        {
            Assert.True(shell.Gate.Press(null, () => acts++, gate: 0.1f));
            // Adds 100, so that a press let through by mistake could not pass for a proper one.
            Assert.False(shell.Gate.Press(null, () => acts += 100));
            // This frame outlasts the 0.1 second gate but not the quarter second before the
            // action. The gate must stay shut until the next frame has run the action.
            shell.World.Step(0.2);
            Assert.False(GameController.canInput);
            shell.World.Step(0.5);
            Assert.Equal((press, true), (acts, GameController.canInput));
        }
    }

    [Fact]
    public void While_a_press_is_being_answered_only_keys_that_never_wait_act()
    {
        var (toggle, key) = (shell.World.Make("Toggle", shell.Canvas).Add<Toggle>(), 0);
        var digit = shell.World.Make("Digit", shell.Canvas).Add(new Button { NeverWaits = true });
        digit.Clicked += () => key++;
        // No button and no action: it merely starts a press, so the gate is closed for the
        // controls below.
        shell.Gate.Press(null, null);
        foreach (var control in (Control[])[toggle, digit])
        {
            control.Select();
            shell.World.Interface.Focus.Submit();
        }
        Assert.Equal((false, 1), (toggle.Value, key));
    }

    [Fact]
    public void A_press_goes_with_its_button()
    {
        var button = shell.World.Make("Button", shell.Canvas);
        shell.Gate.Press(button, () => Assert.Fail("a destroyed button acted"));
        button.Destroy();
        // Well past the quarter second at which the action would have run.
        shell.World.Run(1);
    }

    [Fact]
    public void A_button_comes_to_its_own_size_however_fast_it_is_pressed_and_while_it_still_grows()
    {
        var button = shell.World.Make("Button", shell.Canvas);
        button.Size = new(100);
        // Its own size is thus 100 x 0.8 = 80, but the presses begin while it is still on the way
        // there. It must end at 80 and not at a size caught midway or built up press by press.
        button.ScaleTo(0.8f, 0.3f).Ease(Ease.BackOut);
        for (var press = 0; press < 5; press++)
        {
            shell.Gate.Object_Scale_Animation(button);
            shell.World.Run(0.12);
            Assert.True(button.StageBounds.Height > 85);
        }
        shell.World.Run(0.5);
        Assert.Equal(80, button.StageBounds.Height, 0.1f);
    }

    [Fact]
    public void Five_days_are_counted_from_the_first_launch_and_an_unreadable_date_counts_none()
    {
        var machine = (RememberingPlatform)shell.World.Platform;
        // 119 hours are one short of five days, and the next hour completes 5 x 24 = 120.
        // Switching the gate off and on in between must not start the count again.
        machine.Now += TimeSpan.FromHours(119);
        shell.Gate.On = false;
        shell.Gate.On = true;
        Assert.False(shell.Gate.Is5daysForNativePopup());
        machine.Now += TimeSpan.FromHours(1);
        Assert.True(shell.Gate.Is5daysForNativePopup());
        shell.World.Preferences.SetString("AppLastOpenedDate", "some day");
        Assert.False(shell.Gate.Is5daysForNativePopup());
    }

    [Fact]
    public void A_second_single_instance_goes_and_one_that_was_looked_up_before_it_woke_stays()
    {
        var second = shell.World.Make("Second").Add<GameController>();
        // Asked for before the step in which it would wake, and the same one must still answer
        // afterwards.
        var bare = soundplay.Instance;
        shell.World.Step();
        Assert.True(second.IsDestroyed);
        Assert.Same(shell.Gate, GameController.Instance);
        Assert.Same(bare, soundplay.Instance);
    }
}
