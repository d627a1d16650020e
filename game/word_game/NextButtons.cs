namespace Orlenta.WordGame;

/// <summary>
/// Next and Reload. They rise from below after a word or a reward, pale until they answer, and a press on one locks both.
/// </summary>
public sealed class NextButtons : Component
{
    public const float UsualSecondsApart = 1;

    const float RiseSeconds = 0.8f, SinkSeconds = 0.5f, PaleAlpha = 0.45f;

    // From the lower edge of the window.
    const float NextY = 20, ReloadY = 130, ParkedY = -150;

    public Button Next { get; set; } = null!;
    public Button Reload { get; set; } = null!;

    /// <summary>They stand in view and answer.</summary>
    public bool AreReady => Next.Answers;

    public void Raise(bool withReload) => Raise(withReload, Next, UsualSecondsApart);

    public void RaiseAfterReplay(float secondsApart) => Raise(withReload: true, Reload, secondsApart);

    public void Lower()
    {
        Lock();
        Sink(Next.Object);
        Sink(Reload.Object);
    }

    public void ShowPress(Button button)
    {
        Lock();
        button.Object.Need<Animator>().Trigger("Click");
    }

    protected override void Enable()
    {
        Lock();
        foreach (var button in Object.Children)
        {
            button.StopMoves();
            (button.Anchored, button.On) = (button.Anchored.WithY(ParkedY), false);
        }
    }

    void Raise(bool withReload, Button focused, float secondsApart)
    {
        Lock();
        Object.Need<Group>().Alpha = PaleAlpha;
        Rise(Next.Object, NextY).OnEnd(focused.Select);
        // A replay is all speech: without sound there is nothing to repeat.
        if (withReload && World.Sound.IsOn(Bus.Effects)) Rise(Reload.Object, ReloadY);
        StartRoutine(ButtonAnimationController(secondsApart));
    }

    IEnumerator ButtonAnimationController(float secondsApart)
    {
        yield return new Wait(0.3f);
        Next.Object.Need<Animator>().Trigger("Idle");
        yield return new Wait(secondsApart);
        Reload.Object.Need<Animator>().Trigger("Idle");
        yield return new Wait(0.3f);
        Next.Interactable = Reload.Interactable = true;
        Object.Fade(1, 0.15f);
    }

    void Lock()
    {
        StopRoutines();
        Next.Interactable = Reload.Interactable = false;
    }

    static Tween Rise(SceneObject button, float y)
    {
        button.On = true;
        return button.Move(Anchored.Y, y, RiseSeconds).Ease(Ease.BackOut);
    }

    static void Sink(SceneObject button) =>
        button.Move(Anchored.Y, ParkedY, SinkSeconds).Ease(Ease.BackIn).OnEnd(() => button.On = false);
}
