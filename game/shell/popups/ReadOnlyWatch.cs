namespace Orlenta.Shell;

/// <summary>Says once that progress can't be kept, unless the data folder soon takes what it has refused.</summary>
public sealed class ReadOnlyWatch : Component
{
    // The folder tries again every second. What is over before the third time is not worth a word.
    const float Patience = 3.5f;

    float refusedSeconds;

    public Notice Notice { get; set; } = null!;

    protected override void Frame()
    {
        refusedSeconds = World.Files.IsReadOnly ? refusedSeconds + World.RealDeltaTime : 0;
        if (refusedSeconds < Patience) return;
        Notice.Show();
        On = false;
    }
}
