namespace Orlenta.Shell;

public sealed class QuitGamePopup : Component
{
    public void quitGame() => World.Quit();
    public void stayInGame() => StackManager.Instance.Close(Object);
}
