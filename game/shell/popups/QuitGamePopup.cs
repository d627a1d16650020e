/*
 * Ends the whole game as soon as quitGame is called.
 */
namespace Orlenta.Shell;

public sealed class QuitGamePopup : Component
{
    public void quitGame() => World.Quit();
}
