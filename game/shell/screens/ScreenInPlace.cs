namespace Orlenta.Shell;

/// <summary>
/// Makes its object a screen for as long as that is on, such as the open list of a drop-down: it takes the keys, and the way
/// back switches it off.
/// </summary>
public sealed class ScreenInPlace : Component, IAnswersBack
{
    const float CloseGate = 0.5f;

    bool IAnswersBack.StepBack()
    {
        GameController.Instance.DisableInputForDelay(CloseGate);
        Object.Need<WindowTransition>().Leave();
        Object.On = false;
        return true;
    }

    protected override void Enable()
    {
        StackManager.Instance.PushScreen(Object);
        Object.Need<WindowTransition>().Come();
    }

    protected override void Disable()
    {
        if (StackManager.Instance.IsOnTop(Object)) StackManager.Instance.PopScreeen();
    }
}
