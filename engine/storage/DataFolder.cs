using System.Text;

namespace Orlenta.Engine;

/// <summary>
/// The files a game keeps between runs. None is ever half written. Changes reach the disk in the order they were made;
/// those it refuses wait in memory, where they are read from, and are offered again until it takes them.
/// </summary>
public sealed partial class DataFolder : IDisposable
{
    // In an older folder it may still be the version before the last write.
    const string TwinEnding = ".before";
    const string AsideEnding = ".aside";

    // Far more than any game writes; what is longer came from elsewhere.
    const long LongestFile = 32 << 20;

    DataFolder? temporary;

    /// <summary>A folder that lives in memory. Handing it to a second world plays a restart.</summary>
    public DataFolder() { }

    DataFolder(string location) => Location = Path.GetFullPath(location);

    /// <summary>Null for a folder in memory.</summary>
    public string? Location { get; }

    /// <summary>The disk refuses something just now, so what is played may not last.</summary>
    public bool IsReadOnly => isRefusing || unread.Count > 0;

    /// <summary>For files that are only handed to other programs.</summary>
    public DataFolder Temporary =>
        temporary ??= Location == null ? new() : new(Path.Combine(Location, "temporary")) { around = this };

    /// <summary>The place that the system keeps for an application's data.</summary>
    public static string SystemPlaceFor(string application) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        application);

    /// <summary>The name under which the same is kept once more: never older than the file, unless the disk refused it.</summary>
    public static string Twin(string name) => name + TwinEnding;

    public string PathOf(string name) => Path.Combine(Location ?? "", name);

    public bool Exists(string name) => changes.Of(name) is { } change ? !change.IsDeletion : IsStored(name);

    /// <summary>The names of the files with one ending, in alphabetical order.</summary>
    public List<string> Names(string ending = "")
    {
        IEnumerable<string> stored = memory.Keys;
        if (Directory.Exists(Location)) Disk.Try(() => stored = Directory.GetFiles(Location).Select(file => Path.GetFileName(file)));
        return [.. stored.Union(changes.Names)
            .Where(name => name.EndsWith(ending, StringComparison.Ordinal) && Exists(name)).Order(StringComparer.Ordinal)];
    }

    /// <summary>Null when the file is missing or can't be read.</summary>
    public byte[]? Read(string name) => changes.Of(name) is { } change ? change.Content : ReadStored(name);

    /// <summary>The same for a text; empty for one that is too long to be a game's.</summary>
    public string? ReadText(string name) => ReadOwn(name) is { } content ? TextOf(content) : null;

    public void Write(string name, byte[] content) => Write(name, () => () => content);

    public void Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// For what changes often or takes long to write out. <paramref name="copy"/> is called once a frame at most, and what it
    /// returns may run on another thread.
    /// </summary>
    public void Write(string name, Func<Func<byte[]>> copy)
    {
        if (IsUnread(name)) return;
        changes.Add(new Change(name, copy, MakesFile: !Exists(name)));
        if (!WritesBesideFrames) Flush();
    }

    /// <summary>
    /// Writes a file for another program, which can't read what waits in memory: now or, with false, never. A refusal holds
    /// up no other change, and there is no twin.
    /// </summary>
    public bool Export(string name, byte[] content)
    {
        if (Location != null) return Disk.Try(() => Disk.ReplaceShown(PathOf(name), content));
        memory[name] = content;
        return true;
    }

    /// <summary>Deletes a file and its twin.</summary>
    public void Delete(string name)
    {
        unread.Remove(name);
        changes.AddDeletion(Twin(name));
        changes.AddDeletion(name);
        if (!WritesBesideFrames) Flush();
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
        if (!Exists(name)) return;
        // A real move also saves a file that may not be read.
        if (Flush() && IsOnDisk(name) && IsOurs() && Disk.Try(() => File.Move(PathOf(name), PathOf(newName)))) return;
        if (Read(name) is not { } content) return;
        changes.Add(new Change(newName, () => () => content, MakesFile: true));
        changes.AddDeletion(name);
        Flush();
    }

    static string TextOf(byte[] content) => Encoding.UTF8.GetString(content).TrimStart('\uFEFF');

    byte[]? ReadOwn(string name) => IsTooLong(name) ? [] : Read(name);

    byte[]? ReadStored(string name, bool isKnown = false)
    {
        var content = memory.GetValueOrDefault(name);
        if (IsOnDisk(name)) Disk.Try(() => content = File.ReadAllBytes(PathOf(name)), isKnown);
        return content;
    }

    bool IsStored(string name) => memory.ContainsKey(name) || IsOnDisk(name);

    bool IsTooLong(string name) =>
        IsReadFromDisk(name) && new FileInfo(PathOf(name)) is { Exists: true, Length: > LongestFile };

    // What still waits to be saved is read from memory, whatever has become of the file.
    bool IsReadFromDisk(string name) => changes.Of(name) == null && IsOnDisk(name);

    bool IsOnDisk(string name) => Location != null && File.Exists(PathOf(name));
}
