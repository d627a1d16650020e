using System.Diagnostics.CodeAnalysis;

namespace Orlenta.Engine;

/// <summary>
/// Content that is delivered apart from the program. A pack is a folder like that of what ships, and its files are found in
/// the same way once it has come.
/// </summary>
public sealed class Packs(World world)
{
    readonly Dictionary<string, PackRequest> requests = [];
    Task lastInLine = Task.CompletedTask;

    /// <summary>Brings a pack into the data folder. Asking again gives the same request, unless that one has failed.</summary>
    public PackRequest Request(string name)
    {
        if (requests.GetValueOrDefault(name) is { } known and ({ IsDone: false } or { Succeeded: true })) return known;
        return requests[name] = new PackRequest(world, name, DeliveryOf(name), StoreOf(name));
    }

    /// <summary>A pack that lies in the delivery folder or has come before needs no network.</summary>
    public bool IsInReach(string name) => Exists(DeliveryOf(name)) || Exists(StoreOf(name)) || world.Platform.IsOnline;

    /// <summary>An empty folder is no pack: a build that drops one leaves it behind.</summary>
    internal static bool Exists([NotNullWhen(true)] string? folder) =>
        Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Any();

    /// <summary>One after the other on another thread, so that the game keeps the disk and the processor.</summary>
    internal Task Enqueue(Action delivery) => lastInLine = lastInLine.ContinueWith(_ => delivery(), TaskScheduler.Default);

    string DeliveryOf(string name) => Path.Combine(world.Setup.PackDelivery, name);

    /// <summary>Null when nothing is kept between runs.</summary>
    string? StoreOf(string name) => world.Files.Location == null ? null : world.Files.PathOf(Path.Combine("packs", name));
}
