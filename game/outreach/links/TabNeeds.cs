namespace Orlenta.Outreach;

/// <summary>Leaves out a tab as long as the addresses file has nothing for it.</summary>
public sealed class TabNeeds : Component
{
    public SceneObject Tab { get; set; } = null!;

    /// <summary>Names and headings of that file, of which one is enough.</summary>
    public string[] OneOf { get; set; } = [];

    protected override void Wake() =>
        Tab.On = OneOf.Any(name => Addresses.Of(name) != "" || Addresses.Offers(name).Count > 0);
}
