namespace Orlenta.Engine;

/// <summary>
/// The delivery of one pack, for a routine to yield. In the game it runs in the background; elsewhere it goes one step a frame, so
/// that it takes the same frames on every machine.
/// </summary>
public sealed class PackRequest : IAwaited
{
    readonly World world;
    readonly IEnumerator<float> delivery;
    readonly Task? inBackground;
    Assets? content;

    internal PackRequest(World world, string name, string source, string? store)
    {
        (this.world, Name) = (world, name);
        delivery = Deliver(source, store).GetEnumerator();
        if (world.Setup.WorksInBackground) inBackground = world.Packs.Enqueue(Finish);
        world.After(0, Clock.Real, GoOn);
    }

    public string Name { get; }
    public bool IsDone { get; private set; }

    /// <summary>Its files are among the world's resources.</summary>
    public bool Succeeded => IsDone && Error == null;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Why it didn't come.</summary>
    public string? Error { get; private set; }

    void GoOn()
    {
        if (inBackground == null ? Advance() : !inBackground.IsCompleted)
        {
            world.After(0, Clock.Real, GoOn);
            return;
        }
        if (content != null) world.Resources = world.Resources.Behind(content);
        IsDone = true;
    }

    void Finish()
    {
        while (Advance()) { }
    }

    // Whatever goes wrong, nobody may wait forever.
    bool Advance()
    {
        try
        {
            if (!delivery.MoveNext()) return false;
            Progress = delivery.Current;
            return true;
        }
        catch (Exception fault)
        {
            Log.Warning($"The pack {Name} doesn't come: {fault.Message}");
            Error = fault.Message;
            return false;
        }
    }

    // The copy serves while the delivery is gone or can't be read. Otherwise a damaged one, or a disk without room for it, does
    // no harm.
    IEnumerable<float> Deliver(string source, string? store)
    {
        var (isDelivered, copy) = (Packs.Exists(source), new PackCopy(world.Platform));
        if (isDelivered && store != null)
        {
            using var copying = copy.Make(source, store).GetEnumerator();
            bool isCopied, goesOn = true;
            while ((isCopied = Disk.Try(() => goesOn = copying.MoveNext())) && goesOn) yield return copying.Current;
            // OneDrive may still have to fetch some of its files, and can't without a network.
            if (!isCopied) isDelivered = Disk.Try(() => copy.ReadEnds(source), isKnown: true);
        }
        if (!isDelivered && !Packs.Exists(store)) throw new DirectoryNotFoundException($"The pack {Name} was not delivered.");

        var home = isDelivered ? source : store!;
        copy.FilesOf(home);
        var pack = Assets.At(home);
        // No frame shall wait for its list, and one that can't be made is no pack.
        _ = pack.Paths("", "").Any();
        content = pack;
        yield return 1;
    }
}
