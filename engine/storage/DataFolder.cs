using System.Text;

namespace Orlenta.Engine;

/// <summary>
/// The files a game keeps between runs. None is ever half written. Changes reach the disk in the order they were made;
/// those it refuses wait in memory, where they are read from, and are offered again with the next change and when
/// the world quits.
/// </summary>
public sealed class DataFolder : IDisposable
{
    const string BeforeEnding = ".before";
    const string AsideEnding = ".aside";

    // Null content stands for a deleted file.
    readonly OrderedDictionary<string, byte[]?> waiting = [];
    FileStream? claim;
    DataFolder? temporary;

    /// <summary>A folder that lives in memory. Handing it to a second world plays a restart.</summary>
    public DataFolder() { }

    DataFolder(string location) => Location = Path.GetFullPath(location);

    /// <summary>Null for a folder in memory.</summary>
    public string? Location { get; }

    /// <summary>The disk has refused a change in this run, so what is played may not last.</summary>
    public bool IsReadOnly { get; private set; }

    /// <summary>For files that are only handed to other programs.</summary>
    public DataFolder Temporary => temporary ??= Location == null ? new() : new(Path.Combine(Location, "temporary"));

    /// <summary>The place that the system keeps for an application's data.</summary>
    public static string SystemPlaceFor(string application) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        application);

    /// <summary>Takes a folder until it is disposed or the program ends. Null when another copy of the game has it.</summary>
    public static DataFolder? Open(string location)
    {
        var folder = new DataFolder(location);
        var claimFile = folder.PathOf("in-use");
        folder.IsReadOnly = !Disk.Try(() => Disk.Probe(location));
        if (folder.IsReadOnly) return folder;
        try { folder.claim = File.Open(claimFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None); }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException) { folder.IsReadOnly = true; }
        return folder;
    }

    /// <summary>The name under which the version before the last write is kept.</summary>
    public static string Before(string name) => name + BeforeEnding;

    public string PathOf(string name) => Path.Combine(Location ?? "", name);

    public bool Exists(string name) => waiting.TryGetValue(name, out var content) ? content != null : IsOnDisk(name);

    /// <summary>The names of the files with one ending, in alphabetical order.</summary>
    public List<string> Names(string ending = "")
    {
        string[] onDisk = [];
        if (Directory.Exists(Location)) Disk.Try(() => onDisk = Directory.GetFiles(Location));
        return [.. onDisk.Select(file => Path.GetFileName(file)).Union(waiting.Keys)
            .Where(name => name.EndsWith(ending, StringComparison.Ordinal) && Exists(name)).Order(StringComparer.Ordinal)];
    }

    /// <summary>Null when the file is missing or can't be read.</summary>
    public byte[]? Read(string name)
    {
        if (!waiting.TryGetValue(name, out var content) && IsOnDisk(name))
            Disk.Try(() => content = File.ReadAllBytes(PathOf(name)));
        return content;
    }

    public string? ReadText(string name) =>
        Read(name) is { } content ? Encoding.UTF8.GetString(content).TrimStart('\uFEFF') : null;

    /// <summary>
    /// The newest version that <paramref name="parse"/> accepts: the file, else the version before, which then takes its
    /// place. A version it answers with null is set aside.
    /// </summary>
    public T? Recover<T>(string name, Func<string, T?> parse) where T : class
    {
        foreach (var version in (string[])[name, Before(name)])
        {
            if (ReadText(version) is { } text && parse(text) is { } parsed)
            {
                if (version != name) Write(name, text);
                return parsed;
            }
            SetAside(version);
        }
        return null;
    }

    /// <summary>False when the disk refused.</summary>
    public bool Write(string name, byte[] content)
    {
        if (Location == null && Read(name) is { } before) waiting[Before(name)] = before;
        waiting[name] = content;
        return Flush();
    }

    public bool Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Writes a file for another program, which can't read what waits in memory: now or, with false, never. A refusal holds
    /// up no other change, and no version before is kept.
    /// </summary>
    public bool Export(string name, byte[] content)
    {
        if (Location != null) return Disk.Try(() => Disk.Replace(PathOf(name), content, keepOldAs: null));
        waiting[name] = content;
        return true;
    }

    /// <summary>Deletes a file and its version before.</summary>
    public void Delete(string name)
    {
        Drop(Before(name));
        Drop(name);
        Flush();
    }

    /// <summary>Moves a file out of the way, to a name that nothing reads or overwrites.</summary>
    public void SetAside(string name)
    {
        if (!Exists(name)) return;
        var aside =
            Enumerable.Range(1, int.MaxValue).Select(number => $"{name}.{number}{AsideEnding}").First(free => !Exists(free));
        Log.Warning($"{name} is set aside as {aside}.");
        Move(name, aside);
    }

    /// <summary>Gives a file a name that is free.</summary>
    public void Move(string name, string newName)
    {
        // A real move also saves a file that may not be read.
        if (waiting.Count == 0 && IsOnDisk(name) && Disk.Try(() => File.Move(PathOf(name), PathOf(newName)))) return;
        if (Read(name) is not { } content) return;
        waiting[newName] = content;
        Drop(name);
        Flush();
    }

    public void Dispose() => claim?.Dispose();

    bool IsOnDisk(string name) => Location != null && File.Exists(PathOf(name));

    // Last in line: a file may only go when everything written before is safe.
    void Drop(string name)
    {
        waiting.Remove(name);
        waiting[name] = null;
    }

    internal bool Flush()
    {
        while (Location != null && waiting.Count > 0)
        {
            var (name, content) = waiting.GetAt(0);
            var isStored = content == null
                ? !IsOnDisk(name) || Disk.Try(() => File.Delete(PathOf(name)))
                : Disk.Try(() => Disk.Replace(PathOf(name), content, PathOf(Before(name))));
            IsReadOnly |= !isStored;
            if (!isStored) return false;
            waiting.RemoveAt(0);
        }
        return true;
    }
}
