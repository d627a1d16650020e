namespace Orlenta.Shell;

/// <summary>For the screen at the bottom: going back from it asks whether to leave the game.</summary>
public sealed class AsksToQuit : Component, IAnswersBack
{
    public bool StepBack()
    {
        if (GameController.canInput) StackManager.Instance.SpawnUIScreen("QuitConformPopup");
        return true;
    }
}
