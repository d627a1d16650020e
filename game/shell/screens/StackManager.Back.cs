namespace Orlenta.Shell;

/// <summary>A component of a screen that has a say when the screen is to close.</summary>
public interface IAnswersBack
{
    /// <summary>Goes back a page, or undoes something. True when that was all, and the screen stays open.</summary>
    bool StepBack() => false;

    /// <summary>The screen has closed, and the one below is on top.</summary>
    void OnClosed() { }
}

/// <summary>The word-game screen. It is not on the stack: a game runs while it is on.</summary>
public interface IWordGame
{
    bool IsOn { get; }
    SceneObject Object { get; }

    /// <summary>Begins a visit with the game of that screen, and calls <paramref name="left"/> behind its last curtain.</summary>
    SceneObject GameplayStart(string game, Action left);

    /// <summary>As its close button does. It may refuse.</summary>
    void Leave();

    /// <summary>As its Next button does.</summary>
    void GoOn();
}

// Every way of closing a screen ends here: the back key, close buttons and scripted steps.
public sealed partial class StackManager
{
    /// <summary>Tells a child in a game that one more press of the back key leaves it.</summary>
    public Notice ExitToast { get; set; } = null!;

    public bool isInToastMode => ExitToast.IsShown;

    /// <summary>The word game, while one is on.</summary>
    public IWordGame? RunningGame => World.First<IWordGame>() is { IsOn: true } game ? game : null;

    /// <summary>What a screen's own button calls: nothing happens once another screen is on top.</summary>
    public void Close(SceneObject screen)
    {
        if (IsOnTop(screen)) OnBackButtonPressed(ignoreTouch: true);
    }

    /// <summary>Closes the top screen, or the game below. Who has closed the gate for this very press passes true.</summary>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!(ignoreTouch || GameController.canInput) || PeekScreen() is not { } top) return;
        if (UncoveredGame() is { } game)
        {
            GameController.Instance.DisableInputForDelay(0.8f);
            game.Leave();
        }
        else if (top.Get<IAnswersBack>()?.StepBack() != true) Leave(top);
        if (RunningGame == null) TellOfTop();
    }

    /// <summary>Leads back to the home screen, whatever lies over it.</summary>
    public void CloseAll()
    {
        while (PeekScreen() is { } top && top.Name != HomeScreen) Leave(top);
        OnScreenStatusUpdatedEvent.Raise(false, HomeScreen);
    }

    /// <summary>The back key. False when it found nothing to do.</summary>
    public bool OnBackButtonPressedEvent()
    {
        if (PeekScreen() is not { } top || top.Get<ScreenRules>() is { IgnoresBackKey: true }) return false;
        if (UncoveredGame() != null && !isInToastMode) ExitToast.Show();
        else OnBackButtonPressed(ignoreTouch: false);
        return true;
    }

    public void DisableExitToast() => ExitToast.Hide();

    // A mode's own screen lies inside the game's, and is no popup.
    IWordGame? UncoveredGame() =>
        RunningGame is { } game && PeekScreen() is { } top
        && (top.Name == HomeScreen || (top.IsInside(game.Object) && top.Get<WindowTransition>() == null))
            ? game : null;

    void Leave(SceneObject screen)
    {
        var (transition, asked) = (screen.Get<WindowTransition>(), screen.Get<IAnswersBack>());
        if (transition == null) GameController.Instance.DisableInputForDelay(GameController.UsualGateTime);
        else transition.Leave();
        Dismiss(screen);
        asked?.OnClosed();
    }
}
