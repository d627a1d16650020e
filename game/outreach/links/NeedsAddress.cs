namespace Orlenta.Outreach;

/// <summary>Leaves out a button, tab or page as long as the addresses file has nothing that it could lead to.</summary>
public sealed class NeedsAddress : Component
{
    /// <summary>What is left out, if not its own object.</summary>
    public SceneObject? Door { get; set; }

    /// <summary>Names and headings of that file, of which one is enough.</summary>
    public string[] OneOf { get; set; } = [];

    /// <summary>What stands there instead. It is off in its file.</summary>
    public SceneObject? Else { get; set; }

    protected override string? Doubt => OneOf.Select(Addresses.Doubt).FirstOrDefault(doubt => doubt != null);

    // Each time, since others may switch it on again: a button of the home screen that a grown-up no longer hides.
    protected override void Enable()
    {
        if (OneOf.Any(name => ShopController.AddressOf(name) != "" || Addresses.Offers(name).Count > 0)) return;
        (Door ?? Object).On = false;
        Else?.On = true;
    }
}
