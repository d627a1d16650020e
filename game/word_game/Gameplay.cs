namespace Orlenta.WordGame;

/// <summary>
/// The word-game screen. Each visit runs one <see cref="WordMode"/>; the hub starts and ends it, and answers the controls
/// that all games share.
/// </summary>
public sealed class Gameplay : Singleton<Gameplay>, IWordGame
{
    const float CurtainSeconds = 0.9f, ClosingGateTime = 3;

    bool isReplaying;
    Action left = null!;

    /// <summary>Where the running game stands among the layers of the screen.</summary>
    public SceneObject Games { get; set; } = null!;

    /// <summary>All that makes up the pond, apart from Zibbo.</summary>
    public SceneObject[] PondParts { get; set; } = [];

    public SceneObject Zibbo { get; set; } = null!;

    public NextButtons Buttons { get; set; } = null!;
    public CloseSlider CloseButton { get; set; } = null!;

    /// <summary>What the leaves open on when a visit ends.</summary>
    public SceneObject[] Home { get; set; } = [];

    /// <summary>The game of this visit.</summary>
    public WordMode Game { get; private set; } = null!;

    public bool IsClosing { get; private set; }

    public SceneObject GameplayStart(string game, Action left)
    {
        this.left = left;
        // The leaves alone hold it up now.
        GameController.Instance.EnableInput();
        (IsClosing, isReplaying, CloseButton.On) = (false, false, false);
        try { return Begin(game); }
        catch
        {
            // Behind the leaves she hasn't seen anything yet.
            FailedOpening.SayOfGame();
            GoHome();
            throw;
        }
    }

    /// <summary>The game won't get ready: it is left as by its close button.</summary>
    public void GiveUp()
    {
        FailedOpening.SayOfGame();
        IsCloseButtonPressed();
    }

    public void NextFunction() => Game.NextWord();

    /// <param name="button">None when a popup or the parade goes on by itself: that needs no open gate.</param>
    public void IsNextButtonPressed(SceneObject? button)
    {
        if (isReplaying || IsClosing || (button != null && !GameController.canInput)) return;
        GameController.Instance.DisableInputForDelay(1);
        if (button != null) soundplay.Existing?.onClickSound();
        Buttons.ShowPress(Buttons.Next);
        Buttons.Lower();
        Game.OnNext();
    }

    public void IsReloadButtonPressed()
    {
        soundplay.Existing?.onClickSound();
        Buttons.ShowPress(Buttons.Reload);
        StartRoutine(reload());
    }

    public void IsCloseButtonPressed()
    {
        if (IsClosing || ResolutionDetector.Instance.GamePauseEnable) return;
        if (RewardSequence.Instance.Current is Parade parade)
        {
            parade.onSkipButtonPressed();
            return;
        }
        IsClosing = true;
        // Until the home screen takes over, nothing else may answer: least of all the back key, with its notice.
        GameController.Instance.DisableInputForDelay(ClosingGateTime);
        CloseButton.On = false;
        StopRoutines();
        CancelCalls();
        // Whatever can't be stopped, the leaves close over it.
        try { Stop(); }
        finally { StartRoutine(CloseUpdate()); }
    }

    void IWordGame.Leave() => IsCloseButtonPressed();

    void IWordGame.GoOn() => IsNextButtonPressed(null);

    SceneObject Begin(string game)
    {
        Game = World.Template(StackManager.ScreenFolder + game, Games, game).Need<WordMode>();
        foreach (var part in PondParts) part.On = Game.Surroundings == Surroundings.Pond;
        Zibbo.On = Game.Surroundings != Surroundings.Nothing;
        Game.Raft?.Moor();
        Game.Begin();
        return Game.Object;
    }

    void Stop()
    {
        Buttons.Lower();
        Game.Close();
        WordCelebration.Instance.Stop();
        RewardSequence.Instance.Stop();
        Gameplay_lionSound.Instance.Stop();
        DolphinClapAnimation.Instance.EndDance();
        LionAnimationGameplay.Instance.IdleAnimation();
    }

    void GoHome()
    {
        Games.DestroyChildren();
        Object.On = false;
        left();
    }

    void OnNextClicked() => IsNextButtonPressed(Buttons.Next.Object);

    IEnumerator reload()
    {
        isReplaying = true;
        yield return new Wait(0.35f);
        Buttons.Lower();
        yield return Game.Replay();
        isReplaying = false;
        Buttons.RaiseAfterReplay(Game.ReplayButtonsApart);
    }

    IEnumerator CloseUpdate()
    {
        StackManager.Instance.DisableExitToast();
        yield return LeafCurtain.Instance.Close();
        foreach (var part in Home) World.Coming.Add(part);
        Gameplay_lionSound.Instance.LeavesCloseLeft();
        yield return new Wait(CurtainSeconds);
        GoHome();
    }
}
