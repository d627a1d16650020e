namespace Orlenta.Engine;

/// <summary>What a world is given by whoever owns it: the window, a tool or a test.</summary>
public sealed record WorldSetup
{
    public Assets Resources { get; init; } = Assets.Shipped;

    public Vector2 ScreenSize { get; init; } = new(1136, 640);

    public int Seed { get; init; }

    /// <summary>Opens in place of a scene that can't stand, to say so.</summary>
    public string? LastScene { get; init; }

    /// <summary>Without one the world gets an empty folder in memory.</summary>
    public DataFolder? Files { get; init; }

    /// <summary>The folder that content packs are fetched from.</summary>
    public string PackDelivery { get; init; } = Path.Combine(AppContext.BaseDirectory, "packs");

    /// <summary>All packs of that folder, in alphabetical order.</summary>
    public IEnumerable<Assets> DeliveredPacks => !Directory.Exists(PackDelivery) ? []
        : Directory.GetDirectories(PackDelivery).Order(StringComparer.Ordinal).Select(Assets.At);

    /// <summary>Without one the world gets a <see cref="RememberingPlatform"/>.</summary>
    public IPlatform? Platform { get; init; }

    /// <summary>For a world that is stepped with real time: see <see cref="Job{T}"/>.</summary>
    public bool WorksInBackground { get; init; }

    /// <summary>Hears of faults so that the game can go on. Without it they are thrown, which fails a test.</summary>
    public Action<Exception>? OnFault { get; init; }

    /// <summary>Whether that file can still come with a pack. Where none is delivered, nobody knows.</summary>
    public bool MayCome(string path, params ReadOnlySpan<string> endings)
    {
        if (!Directory.Exists(PackDelivery)) return true;
        foreach (var pack in DeliveredPacks)
            if (pack.Find(path, endings) != null) return true;
        return false;
    }

    /// <summary>For opening a screen file at once: with the delivered pack that holds it.</summary>
    public WorldSetup WithPackOf(string path) =>
        Resources.Find(path, ".xml") == null && DeliveredPacks.FirstOrDefault(pack => pack.Find(path, ".xml") != null) is { } pack
            ? this with { Resources = Resources.Behind(pack) }
            : this;
}
