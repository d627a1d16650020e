namespace Orlenta.WordGame;

/// <summary>
/// Opens the vowel chooser over a game. It must be held while a countdown runs, with a finger or a key, so that a child
/// doesn't open it in passing.
/// </summary>
public sealed class VowelButton : Component, IPress, ISubmit
{
    // From the lower edge of the window.
    const float ShownY = 6, ParkedY = -200;
    const float SlideSeconds = 0.5f, FadeSeconds = 0.2f;

    // The countdown outlasts the hold a little, so letting go at the last number still counts.
    const float HoldSeconds = 3.5f, GraceSeconds = 1.5f;

    bool isCounting, isHeldByKey;

    public Button Button { get; set; } = null!;

    /// <summary>Darkens the game and keeps fingers off it. Ring and number lie on it.</summary>
    public SceneObject Backdrop { get; set; } = null!;

    public Image Ring { get; set; } = null!;
    public Text Number { get; set; } = null!;

    /// <summary>The countdown begins, and the game has to wait.</summary>
    public event Action? Held;

    /// <summary>Nothing came of it: the game goes on.</summary>
    public event Action? Left;

    /// <summary>The chooser was used and has closed: the game wants a new word, and shows the button again with it.</summary>
    public event Action? Changed;

    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    public void showVowelsBtn()
    {
        Button.Interactable = true;
        Rise().OnEnd(() => KeyboardNavigationController.Existing?.SetHighlightImageForSelectedUI(Object));
    }

    /// <summary>Comes into view without answering yet.</summary>
    public Tween Rise() => Object.Move(Anchored.Y, ShownY, SlideSeconds).Ease(Ease.BackOut);

    public void hideVowelsBtn()
    {
        EndCountdown();
        Button.Interactable = false;
        Object.Move(Anchored.Y, ParkedY, SlideSeconds).Ease(Ease.BackIn);
    }

    void IPress.OnPointerDown(Pointer pointer) => Hold(byKey: false);

    void IPress.OnPointerUp(Pointer pointer) => LetGo();

    void ISubmit.OnSubmit() => Hold(byKey: true);

    protected override void Frame()
    {
        if (isHeldByKey && !KeyboardNavigationController.Instance.IsSubmitHeld) LetGo();
    }

    void Hold(bool byKey)
    {
        // Under the chooser, a close handle that is still held would end the game.
        if (isCounting || !Button.Answers || !GameController.canInput || Gameplay.Instance.CloseButton.IsHeld) return;
        (isCounting, isHeldByKey, Lion.IsPromptSilent) = (true, byKey, true);
        (Backdrop.On, Ring.Fill, Number.Object.Scale) = (true, 0, Vector2.Zero);
        Backdrop.Fade(1, FadeSeconds);
        Ring.FillTo(1, HoldSeconds).Ease(Ease.Linear);
        StartRoutine(DisplayChangeVowelsCount());
        CallIn(nameof(selectVowelsBtnClick), HoldSeconds);
        Held?.Invoke();
    }

    void LetGo()
    {
        isHeldByKey = false;
        if (isCounting && !HasCall(nameof(GiveUp))) CallIn(nameof(GiveUp), GraceSeconds);
    }

    IEnumerator DisplayChangeVowelsCount()
    {
        yield return new Wait(0.2f);
        for (var count = 3; count > 0; count--)
        {
            Number.Value = count.ToString();
            Number.Object.ScaleTo(1, 0.4f).Ease(Ease.BackOut)
                .OnEnd(() => Number.Object.ScaleTo(0, 0.1f).Delay(0.4f).Ease(Ease.Linear));
            yield return new Wait(1);
        }
    }

    void GiveUp()
    {
        EndCountdown();
        Lion.IsPromptSilent = false;
        Left?.Invoke();
    }

    public void selectVowelsBtnClick()
    {
        hideVowelsBtn();
        StackManager.Instance.SpawnUIScreen("SelectVowelsPopUp").Need<SelectVowelsPopup>().Closed += OnChooserClosed;
    }

    void OnChooserClosed(bool isChanged)
    {
        Lion.IsPromptSilent = false;
        Lion.ResetIdleCount();
        if (!isChanged) showVowelsBtn();
        (isChanged ? Changed : Left)?.Invoke();
    }

    void EndCountdown()
    {
        isCounting = isHeldByKey = false;
        StopRoutines();
        CancelCalls();
        Number.Object.StopMoves();
        Backdrop.Fade(0, FadeSeconds).Ease(Ease.Linear).OnEnd(() => Backdrop.On = false);
    }
}
