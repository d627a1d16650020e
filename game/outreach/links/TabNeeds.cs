namespace Orlenta.Outreach;

/// <summary>Leaves out a tab or a page as long as the addresses file has nothing for it.</summary>
public sealed class TabNeeds : Component
{
    public SceneObject Tab { get; set; } = null!;

    /// <summary>Names and headings of that file, of which one is enough.</summary>
    public string[] OneOf { get; set; } = [];

    protected override void Wake()
    {
        if (!OneOf.Any(name => Addresses.Of(name) != "" || Addresses.Offers(name).Count > 0)) Tab.On = false;
    }
}
