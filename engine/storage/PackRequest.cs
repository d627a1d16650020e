namespace Orlenta.Engine;

/// <summary>
/// The delivery of one pack, for a routine to yield. In the game it runs on a thread of its own; elsewhere it goes one step a
/// frame, so that it takes the same frames on every machine.
/// </summary>
public sealed class PackRequest : IAwaited
{
    readonly World world;
    readonly string source;
    readonly string? store;
    readonly bool isStorable;
    readonly IEnumerator<float> delivery;
    readonly Task? background;
    Assets? arrived;
    string? fault;

    internal PackRequest(World world, string name)
    {
        (this.world, Name) = (world, name);
        (source, store) = (world.Packs.DeliveryOf(name), world.Packs.StoreOf(name));
        isStorable = store != null && !world.Files.IsReadOnly;
        delivery = Deliver().GetEnumerator();
        if (world.Setup.WorksInBackground) background = Task.Factory.StartNew(Finish, TaskCreationOptions.LongRunning);
        world.After(0, Clock.Real, GoOn);
    }

    public string Name { get; }
    public bool IsDone => Pack != null || Error != null;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public string? Error { get; private set; }

    /// <summary>The pack alone, once it has come. From then on its files are also among the world's resources.</summary>
    public Assets? Pack { get; private set; }

    void GoOn()
    {
        if (background == null ? Advance() : !background.IsCompleted)
        {
            world.After(0, Clock.Real, GoOn);
            return;
        }
        (Pack, Error) = (arrived, fault);
        if (Pack != null) world.Resources = world.Resources.Behind(Pack);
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
        catch (Exception failure)
        {
            fault = failure.Message;
            return false;
        }
    }

    IEnumerable<float> Deliver()
    {
        if (!Directory.Exists(source))
        {
            if (!Directory.Exists(store)) throw new DirectoryNotFoundException($"The pack {Name} was not delivered.");
            arrived = Assets.At(store);
        }
        else if (isStorable)
        {
            foreach (var share in PackCopy.Make(source, store!)) yield return share;
            arrived = Assets.At(store!);
        }
        else
        {
            // Where nothing can be stored, the pack is used from where it was delivered.
            _ = PackCopy.FilesOf(source);
            arrived = Assets.At(source);
        }
        Progress = 1;
    }
}
