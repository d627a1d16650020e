namespace Orlenta.Shell;

/// <summary>Notes that its screen was opened.</summary>
public sealed class Remembers : Component
{
    public DeviceFlag Flag { get; set; } = null!;

    protected override void Wake() => Flag.Value = true;
}
