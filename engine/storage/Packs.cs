namespace Orlenta.Engine;

/// <summary>
/// Content that is delivered apart from the program. A pack is a folder whose "pack.txt" lists its files, one a line.
/// </summary>
public sealed class Packs(World world)
{
    public const string ListName = "pack.txt";

    readonly Dictionary<string, PackRequest> requests = [];

    /// <summary>Brings a pack into the data folder. Asking again gives the same request, unless that one has failed.</summary>
    public PackRequest Request(string name)
    {
        if (requests.GetValueOrDefault(name) is { Error: null } known) return known;
        return requests[name] = new PackRequest(world, name);
    }
}
