/*
 * Presses Escape on a bare shell and checks what the stack makes of it: ask to quit, turn back a
 * page, close the top screen, or warn and then leave a running word game. Which one applies
 * depends on what lies on top, on whether the gate is open and on whether the word game is
 * switched on. Results are read from the top screen's name, the recorded messages and the counters
 * of CountingGame.
 */
namespace Orlenta.Tests;

public class BackKeyTests
{
    readonly BareShell shell = new();

    sealed class Pages : Component, IAnswersBack
    {
        public int Left = 1;

        /// <summary>
        /// With Left at 1 the first call uses up the page and answers true, the second answers
        /// false, and the screen may then close.
        /// </summary>
        public bool StepBack() => Left-- > 0;
    }

    [Fact]
    public void One_press_opens_the_quit_popup_and_the_next_closes_it()
    {
        shell.Escape();
        // Both messages come from the one press that opens the popup, so the minus entry does not
        // mean it has gone.
        Assert.Equal(["+QuitConformPopup", "-QuitConformPopup"], shell.Told);
        shell.Escape();
        Assert.Equal("BackGround", shell.Top);
        Assert.Null(shell.World.Find("QuitConformPopup"));
    }

    [Theory, InlineData(false, 0.5), InlineData(true, 0)]
    public void A_screen_closes_and_shuts_the_gate_unless_it_is_seen_leaving(bool isPopup, double gateTime)
    {
        var screen = shell.Push("Any");
        // WindowTransition makes the closing visible, and then the gate need not shut. A plain
        // screen vanishes at once and keeps it shut for half a second.
        if (isPopup) screen.Add<WindowTransition>();
        shell.Escape();
        var closedAt = shell.World.RealTime;
        while (!GameController.canInput) shell.World.Step();
        Assert.True(screen.IsDestroyed);
        Assert.Equal(gateTime, shell.World.RealTime - closedAt, 0.02);
        // The message carries the name of the screen that comes to light, not of the one closed.
        Assert.Equal(["-BackGround"], shell.Told);
    }

    [Fact]
    public void A_screen_may_go_back_a_page_before_it_closes()
    {
        shell.Push("Menu").Add<Pages>();
        shell.Escape();
        Assert.Equal("Menu", shell.Top);
        shell.Escape();
        Assert.Equal("BackGround", shell.Top);
    }

    [Fact]
    public void The_key_rests_while_the_gate_is_closed_and_on_a_screen_that_ignores_it()
    {
        shell.Gate.DisableInputForDelay(0.2f);
        shell.Escape();
        // Even with ignoreTouch the closed gate holds the call back.
        shell.Stack.OnBackButtonPressed(ignoreTouch: true);
        Assert.Equal("BackGround", shell.Top);

        shell.World.Run(0.3);
        shell.Push("OnBoardingHelpPopup").Add(new ScreenRules { IgnoresBackKey = true });
        shell.Stack.ConnectionError();
        // The first press takes the notice off the top, the second meets the screen that ignores
        // the key.
        shell.Escape();
        shell.Escape();
        Assert.Equal("OnBoardingHelpPopup", shell.Top);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_is_left_by_two_presses_within_two_seconds(bool modeHasOwnScreen)
    {
        shell.WordGame.Object.On = true;
        if (modeHasOwnScreen) shell.Push("BingoGameMode", shell.WordGame.Object);
        shell.Escape();
        // Just over two seconds, so the second press counts as a first one again and only shows
        // the notice. The third follows in time and leaves.
        shell.World.Run(2.1);
        shell.Escape();
        Assert.Equal((true, 0), (shell.Stack.isInToastMode, shell.WordGame.Leaves));
        shell.Escape();
        Assert.Equal(1, shell.WordGame.Leaves);

        // This game refuses to close, and the notice goes all the same.
        shell.World.Run(2.5);
        Assert.False(shell.Stack.ExitToast.Object.On);
    }

    [Fact]
    public void A_popup_over_a_game_closes_at_the_first_press_and_the_game_goes_on()
    {
        shell.WordGame.Object.On = true;
        shell.Stack.SpawnUIScreen("NoInternetConnectionErrorPopup");
        shell.Escape();
        Assert.Equal(("BackGround", false, 0), (shell.Top, shell.Stack.isInToastMode, shell.WordGame.Leaves));

        // Closing this popup also tells the game to go on, while the one before only disappeared.
        shell.Stack.SpawnUIScreen("CertificateGetPopup");
        shell.Escape();
        Assert.Equal(("BackGround", 1), (shell.Top, shell.WordGame.Nexts));
    }

    [Fact]
    public void A_screen_destroyed_by_its_owner_leaves_the_stack()
    {
        shell.Push("Gone").Destroy();
        // Nobody tells the stack, so it needs a frame to find out that the screen is gone.
        shell.World.Step();
        Assert.Equal("BackGround", shell.Top);
    }
}
