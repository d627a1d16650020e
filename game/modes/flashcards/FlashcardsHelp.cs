using Orlenta.WordGame;

namespace Orlenta.Modes.Flashcards;

/// <summary>On a child's first visit a hand taps the first letter, and then Next; later, Next for one who is quiet.</summary>
public sealed class FlashcardsHelp : Component
{
    const float HandDelay = 0.5f, QuietSeconds = 15;

    // Lasts for the run, whoever plays.
    static readonly PerWorld<bool> isInitialHelpComplete = new();

    HelpHand? hand;
    double lastTap;

    /// <summary>Where the hand taps the first letter, and Next.</summary>
    public SceneObject FirstLetter { get; set; } = null!;

    public SceneObject Next { get; set; } = null!;

    static ChildDocument Child => xdocument_handling.StudentData;

    /// <summary>The buttons answer again.</summary>
    public void OnWordRead()
    {
        if (isInitialHelpComplete.Value) return;
        if (Child[ChildPreference.KnowsFlashCards] || !Child[ChildSetting.Hint]) Complete();
        else Point("handhelp_initial", FirstLetter);
    }

    public void OnTapped()
    {
        lastTap = World.GameTime;
        if (isInitialHelpComplete.Value) StopHandHelp();
    }

    public void OnLetter(int index)
    {
        OnTapped();
        if (isInitialHelpComplete.Value || index > 0) return;
        StopHandHelp();
        Point("handhelp_initial", Next);
    }

    public void OnNext()
    {
        OnTapped();
        if (isInitialHelpComplete.Value) return;
        Child[ChildPreference.KnowsFlashCards] = true;
        StopHandHelp();
        Complete();
    }

    public void StopHandHelp()
    {
        CancelCalls();
        hand.Alive()?.Leave();
        hand = null;
    }

    protected override void Enable() => lastTap = World.GameTime;

    protected override void Frame()
    {
        if (!isInitialHelpComplete.Value || hand != null || World.GameTime - lastTap < QuietSeconds) return;
        if (Child[ChildSetting.Hint]) Show("handhelp_idle", Next);
    }

    void Complete() => (isInitialHelpComplete.Value, lastTap) = (true, World.GameTime);

    void Point(string name, SceneObject target) => After(HandDelay, () => Show(name, target));

    void Show(string name, SceneObject target)
    {
        hand = Object.Need<WordMode>().MakeHand(name);
        hand.ShowTap(target);
    }
}
