using System.Text;

namespace Orlenta.Engine;

/// <summary>
/// The files a game keeps between runs. None is ever half written. Changes reach the disk in the order they were made;
/// those it refuses wait in memory, where they are read from, and are offered again with the next change and when
/// the world quits.
/// </summary>
public sealed partial class DataFolder : IDisposable
{
    const string BeforeEnding = ".before";
    const string AsideEnding = ".aside";

    // Far more than any game writes; what is longer came from elsewhere.
    const long LongestFile = 32 << 20;

    // Files that could not be read when they were wanted: what is played now knows nothing of what they hold.
    readonly HashSet<string> unread = [];
    DataFolder? temporary;

    /// <summary>A folder that lives in memory. Handing it to a second world plays a restart.</summary>
    public DataFolder() { }

    DataFolder(string location) => Location = Path.GetFullPath(location);

    /// <summary>Null for a folder in memory.</summary>
    public string? Location { get; }

    /// <summary>The disk has refused something in this run, so what is played may not last.</summary>
    public bool IsReadOnly { get; private set; }

    /// <summary>For files that are only handed to other programs.</summary>
    public DataFolder Temporary =>
        temporary ??= Location == null ? new() : new(Path.Combine(Location, "temporary")) { around = this };

    /// <summary>The place that the system keeps for an application's data.</summary>
    public static string SystemPlaceFor(string application) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        application);

    /// <summary>The name under which the version before the last write is kept.</summary>
    public static string Before(string name) => name + BeforeEnding;

    public string PathOf(string name) => Path.Combine(Location ?? "", name);

    public bool Exists(string name) => IsWaiting(name, out var content) ? content != null : IsOnDisk(name);

    /// <summary>It is there, but could not be read. Until it is recovered again, nothing is written over it.</summary>
    public bool IsUnread(string name) => unread.Contains(name);

    /// <summary>The names of the files with one ending, in alphabetical order.</summary>
    public List<string> Names(string ending = "")
    {
        string[] onDisk = [];
        if (Directory.Exists(Location)) Disk.Try(() => onDisk = Directory.GetFiles(Location));
        return [.. onDisk.Select(file => Path.GetFileName(file)).Union(waiting.Select(change => change.Name))
            .Where(name => name.EndsWith(ending, StringComparison.Ordinal) && Exists(name)).Order(StringComparer.Ordinal)];
    }

    /// <summary>Null when the file is missing or can't be read.</summary>
    public byte[]? Read(string name)
    {
        if (!IsWaiting(name, out var content) && IsOnDisk(name))
            Disk.Try(() => content = File.ReadAllBytes(PathOf(name)));
        return content;
    }

    /// <summary>The same for a text; empty for one that is too long to be a game's.</summary>
    public string? ReadText(string name) => ReadOwn(name) is { } content ? TextOf(content) : null;

    /// <summary>
    /// The newest version that <paramref name="parse"/> accepts: the file, else the version before, which then takes its
    /// place. A version it answers with null is set aside; one that can't be read just now is left as it is.
    /// </summary>
    public T? Recover<T>(string name, Func<string, T?> parse) where T : class =>
        RecoverBytes(name, content => parse(TextOf(content)));

    /// <summary>The same for a file that holds no text; one that is too long to be a game's comes empty.</summary>
    public T? RecoverBytes<T>(string name, Func<byte[], T?> parse) where T : class
    {
        unread.Remove(name);
        foreach (var version in (string[])[name, Before(name)])
        {
            var content = ReadOwn(version);
            if (content != null && parse(content) is { } parsed)
            {
                if (version != name) Write(name, content);
                return parsed;
            }
            if (content != null) SetAside(version);
            else if (Exists(version)) IsReadOnly = unread.Add(name) || IsReadOnly;
        }
        return null;
    }

    /// <summary>False when the disk refused.</summary>
    public bool Write(string name, byte[] content)
    {
        if (IsUnread(name)) return false;
        if (Location == null && Read(name) is { } before) Queue(Before(name), before);
        Queue(name, content);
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
        Queue(name, content);
        return true;
    }

    /// <summary>Deletes a file and its version before.</summary>
    public void Delete(string name)
    {
        Queue(Before(name), null);
        Queue(name, null);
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
        if (waiting.Count == 0 && IsOnDisk(name) && IsOurs() && Disk.Try(() => File.Move(PathOf(name), PathOf(newName))))
            return;
        if (Read(name) is not { } content) return;
        Queue(newName, content);
        Queue(name, null);
        Flush();
    }

    static string TextOf(byte[] content) => Encoding.UTF8.GetString(content).TrimStart('\uFEFF');

    byte[]? ReadOwn(string name) =>
        !IsWaiting(name, out _) && IsOnDisk(name) && new FileInfo(PathOf(name)).Length > LongestFile ? [] : Read(name);

    bool IsOnDisk(string name) => Location != null && File.Exists(PathOf(name));
}
