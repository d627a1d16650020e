namespace Orlenta.Shell;

/// <summary>All that a scene does in which nobody can play: it says why, and ends the game.</summary>
public sealed class LastWords : Component
{
    public Notice Notice { get; set; } = null!;

    protected override void Start()
    {
        Notice.Show();
        After(Notice.Seconds, World.Quit);
    }
}
