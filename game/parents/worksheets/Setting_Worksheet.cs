namespace Orlenta.Parents;

/// <summary>The list of pages to print, in the menu and on its own.</summary>
public sealed class Setting_Worksheet : Component
{
    /// <summary>Leads to more of them on the web.</summary>
    public SceneObject PinBoard { get; set; } = null!;

    protected override void Wake() => PinBoard.On = Addresses.Of("PinBoard") != "";
}
