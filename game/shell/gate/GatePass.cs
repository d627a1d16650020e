namespace Orlenta.Shell;

/// <summary>
/// Spares a grown-up who has passed the gate the next question, until the object it stands on is switched off. A print uses it
/// up: on a desktop it is paper at once, and nothing else asks before it.
/// </summary>
public sealed class GatePass : Component
{
    bool isHeld;

    /// <summary>For a screen that lies behind the gate as a whole.</summary>
    public void Give() => isHeld = true;

    public void Act(ScreenToOpen purpose, Action act)
    {
        if (isHeld) act();
        else ParentSectionScript.Open(purpose, () =>
        {
            if (!IsOn) return;
            isHeld = true;
            act();
        });
    }

    public void Print(ScreenToOpen purpose, Action print) => Act(purpose, () =>
    {
        isHeld = false;
        print();
    });

    protected override void Disable() => isHeld = false;
}
