namespace Orlenta.Engine;

/// <summary>
/// The delivery of one pack, for a routine to yield. It copies a fixed amount in every frame, so it takes the same
/// number of frames however fast the world is stepped.
/// </summary>
public sealed class PackRequest : IAwaited
{
    const int BytesPerFrame = 128 * 1024;

    readonly World world;
    readonly IEnumerator<float> delivery;

    internal PackRequest(World world, string name)
    {
        (this.world, Name) = (world, name);
        delivery = Deliver().GetEnumerator();
        world.After(0, Clock.Real, GoOn);
    }

    public string Name { get; }
    public bool IsDone => Pack != null || Error != null;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public string? Error { get; private set; }

    /// <summary>The content, once it has come.</summary>
    public Assets? Pack { get; private set; }

    void GoOn()
    {
        try { Progress = delivery.MoveNext() ? delivery.Current : 1; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Error = fault.Message;
        }
        if (!IsDone) world.After(0, Clock.Real, GoOn);
    }

    IEnumerable<float> Deliver()
    {
        var source = Path.Combine(world.Setup.PackDelivery, Name);
        // Where nothing can be stored, the pack is used from where it was delivered.
        var home =
            world.Files is { Location: not null, IsReadOnly: false } files ? files.PathOf(Path.Combine("packs", Name)) : source;
        if (!File.Exists(Path.Combine(source, Packs.ListName))) source = home;

        var listed = ListedFiles(source);
        var total = Math.Max(1, listed.Sum(file => file.Length));
        long done = 0, doneAtLastFrame = 0;
        foreach (var file in listed)
        {
            var copy = new FileInfo(Path.Combine(home, Path.GetRelativePath(source, file.FullName)));
            var isThere = copy.Exists && copy.Length == file.Length && copy.LastWriteTimeUtc == file.LastWriteTimeUtc;
            foreach (var bytes in isThere ? [file.Length] : Copy(file, copy))
            {
                done += bytes;
                if (done - doneAtLastFrame < BytesPerFrame) continue;
                doneAtLastFrame = done;
                yield return (float)done / total;
            }
        }
        Pack = new Assets(home);
    }

    // The list itself comes last: a pack that has it is whole.
    List<FileInfo> ListedFiles(string folder)
    {
        var list = Path.Combine(folder, Packs.ListName);
        if (!File.Exists(list)) throw new FileNotFoundException($"The pack {Name} was not delivered.");
        var inside = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        var files = File.ReadAllLines(list).Where(line => line != "").Append(Packs.ListName)
            .Select(line => new FileInfo(Path.Combine(folder, line))).ToList();
        return files.All(file => file.FullName.StartsWith(inside, StringComparison.Ordinal))
            ? files
            : throw new InvalidDataException($"The pack {Name} lists a file outside itself.");
    }

    static IEnumerable<long> Copy(FileInfo file, FileInfo copy)
    {
        copy.Directory!.Create();
        var unfinished = copy.FullName + ".new";
        using (Stream from = file.OpenRead(), to = File.Create(unfinished))
        {
            var buffer = new byte[Math.Min(file.Length, BytesPerFrame)];
            for (int count; (count = from.Read(buffer)) > 0;)
            {
                to.Write(buffer, 0, count);
                yield return count;
            }
        }
        File.SetLastWriteTimeUtc(unfinished, file.LastWriteTimeUtc);
        File.Move(unfinished, copy.FullName, overwrite: true);
    }
}
