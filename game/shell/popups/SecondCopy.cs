namespace Orlenta.Shell;

/// <summary>All that a second copy of the game does: it says that the first is running, and leaves.</summary>
public sealed class SecondCopy : Component
{
    public Notice Notice { get; set; } = null!;

    protected override void Start()
    {
        Notice.Show();
        After(Notice.Seconds, World.Quit);
    }
}
