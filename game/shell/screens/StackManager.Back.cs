namespace Orlenta.Shell;

/// <summary>A screen that has something to do before it closes, or instead: going back a page, undoing a choice.</summary>
public interface IAnswersBack
{
    /// <summary>True when that was all, and the screen stays open.</summary>
    bool StepBack();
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
    /// <summary>The screens that don't close in the usual way.</summary>
    static readonly Dictionary<string, Action<StackManager, SceneObject>> backRules = new()
    {
        [HomeScreen] = (stack, _) =>
        {
            if (GameController.canInput) stack.SpawnUIScreen("QuitConformPopup");
        },
        ["CertificateGetPopup"] = (stack, top) =>
        {
            stack.Dismiss(top);
            stack.RunningGame?.GoOn();
        },
        ["Dropdown List"] = (stack, top) =>
        {
            // The list belongs to the drop-down above it, which closes it.
            stack.PopScreeen();
            top.Above<IAnswersBack>()?.StepBack();
            GameController.Instance.DisableInputForDelay(0.8f);
        },
        ["CVCWordsMode"] = (stack, top) =>
        {
            GameController.Instance.DisableInputForDelay(2);
            stack.Dismiss(top);
        },
        ["CertificateZoomPopup"] = (stack, top) => stack.Dismiss(top),
        ["StickerScreen"] = (stack, top) => stack.Dismiss(top),
        ["ZibboRoomRewamp"] = (stack, top) => stack.Dismiss(top),
        ["SettingMenuNew"] = (stack, top) =>
        {
            stack.Dismiss(top);
            stack.Announce(opened: true);
        },
    };

    /// <summary>Tells a child in a game that one more press of the back key leaves it.</summary>
    public Notice ExitToast = null!;

    public bool isInToastMode => ExitToast.IsShown;

    IWordGame? RunningGame => World.First<IWordGame>() is { IsOn: true } game ? game : null;

    /// <summary>What a screen's own button calls: nothing happens once another screen is on top.</summary>
    public void Close(SceneObject screen)
    {
        if (IsOnTop(screen)) OnBackButtonPressed(ignoreTouch: true);
    }

    /// <summary>Applies the top screen's rule. Who has closed the gate for this very press passes true.</summary>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!(ignoreTouch || GameController.canInput) || PeekScreen() is not { } top) return;
        if (UncoveredGame() is { } game)
        {
            GameController.Instance.DisableInputForDelay(0.8f);
            game.Leave();
        }
        else if (top.Get<IAnswersBack>()?.StepBack() != true)
        {
            if (backRules.TryGetValue(top.Name, out var rule)) rule(this, top);
            else CloseAsUsual(top);
        }
        if (RunningGame == null) Announce(opened: false);
    }

    /// <summary>The back key. False when it found nothing to do.</summary>
    public bool OnBackButtonPressedEvent()
    {
        if (PeekScreen() == null) return false;
        if (UncoveredGame() != null && !isInToastMode) ExitToast.Show();
        else OnBackButtonPressed(ignoreTouch: false);
        return true;
    }

    public void DisableExitToast() => ExitToast.Hide();

    void Announce(bool opened)
    {
        if (PeekScreen() is { } top) OnScreenStatusUpdatedEvent.Raise(opened, top.Name);
    }

    // A mode's own screen lies inside the game's, and is no popup.
    IWordGame? UncoveredGame() =>
        RunningGame is { } game && PeekScreen() is { } top
        && (top.Name == HomeScreen || (top.IsInside(game.Object) && top.Get<WindowTransition>() == null))
            ? game : null;

    void CloseAsUsual(SceneObject top)
    {
        if (top.Get<WindowTransition>() is { } transition)
        {
            PopScreeen();
            transition.OnWindowDespawn();
        }
        else
        {
            GameController.Instance.DisableInputForDelay(GameController.UsualGateTime);
            Dismiss(top);
        }
        if (GetPeekScreenName() == Onboarding) GameController.Instance.IsIntialHelpEnable = true;
    }
}
