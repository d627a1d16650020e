/*
 * Passes the resume click on to ResolutionDetector, which resumes the game.
 */
namespace Orlenta.Shell;

public sealed class GamePause : Component
{
    public void OnResumeClick() => ResolutionDetector.Instance.ResumeGame();
}
