namespace Orlenta.Shell;

/// <summary>Says once that progress can't be kept, as soon as the data folder has refused a change.</summary>
public sealed class ReadOnlyWatch : Component
{
    public Notice Notice { get; set; } = null!;

    protected override void Frame()
    {
        if (!World.Files.IsReadOnly) return;
        Notice.Show();
        On = false;
    }
}
