namespace Orlenta.Engine;

/// <summary>
/// Content that is delivered apart from the program. A pack is a folder like that of what ships, and its files are found in
/// the same way once it has come.
/// </summary>
public sealed class Packs(World world)
{
    readonly Dictionary<string, PackRequest> requests = [];

    /// <summary>Brings a pack into the data folder. Asking again gives the same request, unless that one has failed.</summary>
    public PackRequest Request(string name)
    {
        if (requests.GetValueOrDefault(name) is { Error: null } known) return known;
        return requests[name] = new PackRequest(world, name, DeliveryOf(name), StoreOf(name));
    }

    /// <summary>A pack that lies in the delivery folder or has come before needs no network.</summary>
    public bool IsInReach(string name) =>
        Directory.Exists(DeliveryOf(name)) || Directory.Exists(StoreOf(name)) || world.Platform.IsOnline;

    string DeliveryOf(string name) => Path.Combine(world.Setup.PackDelivery, name);

    /// <summary>Null when nothing is kept between runs.</summary>
    string? StoreOf(string name) => world.Files.Location == null ? null : world.Files.PathOf(Path.Combine("packs", name));
}
