using Orlenta.WordGame;

namespace Orlenta.Modes.Flashcards;

/// <summary>On a child's first visit a hand taps the first letter, and then Next; later, Next for one who is quiet.</summary>
public sealed class FlashcardsHelp : GameHelp
{
    const float HandDelay = 0.5f, QuietSeconds = 15;

    // Lasts for the run, whoever plays.
    static readonly PerWorld<bool> isInitialHelpComplete = new();

    /// <summary>Where the hand taps the first letter, and Next.</summary>
    public SceneObject FirstLetter { get; set; } = null!;

    public SceneObject Next { get; set; } = null!;

    /// <summary>The buttons answer again.</summary>
    public void OnWordRead()
    {
        if (isInitialHelpComplete.Value) return;
        if (Child[ChildPreference.KnowsFlashCards] || !HintsAreOn) Complete();
        else Point(FirstLetter);
    }

    public void OnTapped()
    {
        if (isInitialHelpComplete.Value) WaitForQuiet();
    }

    public void OnLetter(int index)
    {
        OnTapped();
        if (!isInitialHelpComplete.Value && index == 0) Point(Next);
    }

    public void OnNext()
    {
        if (isInitialHelpComplete.Value) return;
        Child[ChildPreference.KnowsFlashCards] = true;
        Complete();
    }

    protected override void Start() => OnTapped();

    void Complete()
    {
        isInitialHelpComplete.Value = true;
        WaitForQuiet();
    }

    void Point(SceneObject target)
    {
        End();
        After(HandDelay, () => RaiseHand("handhelp_initial").ShowTap(target));
    }

    void WaitForQuiet()
    {
        End();
        After(QuietSeconds, () =>
        {
            if (HintsAreOn) RaiseHand("handhelp_idle").ShowTap(Next);
        });
    }
}
