namespace Orlenta.Engine;

// Files that are damaged, and those that can't be read when they are wanted.
public sealed partial class DataFolder
{
    // What is played now knows nothing of what they hold. Each with who wants to hear that it can be read.
    readonly Dictionary<string, Action?> unread = [];

    // Finds those of them that can be read by now.
    Task<string[]>? search;

    /// <summary>It is there, but could not be read. Until it is recovered again, nothing is written over it.</summary>
    public bool IsUnread(string name) => unread.ContainsKey(name);

    /// <summary>
    /// The file if <paramref name="parse"/> accepts it, else its twin, which then takes its place. One that it answers with null
    /// is set aside; one that can't be read just now is left as it is.
    /// </summary>
    /// <param name="whenReadable">
    /// Called once such a version can be read. Whoever played on without it recovers it again, and carries over what has changed
    /// since.
    /// </param>
    public T? Recover<T>(string name, Func<string, T?> parse, Action? whenReadable = null) where T : class =>
        RecoverBytes(name, content => parse(TextOf(content)), whenReadable);

    /// <summary>The same for a file that holds no text; one that is too long to be a game's comes empty.</summary>
    public T? RecoverBytes<T>(string name, Func<byte[], T?> parse, Action? whenReadable = null) where T : class
    {
        unread.Remove(name);
        // With a sound twin nothing is lost by that. Without one it is worth waiting.
        MakeWay(name, () => ReadOwn(Twin(name)) is { } twin && parse(twin) != null);
        foreach (var version in (string[])[name, Twin(name)])
        {
            var content = ReadOwn(version);
            if (content != null && parse(content) is { } parsed)
            {
                if (version != name)
                {
                    Write(name, content);
                    // A kill before the next frame would leave a child without her document.
                    Flush();
                }
                return parsed;
            }
            if (content != null) SetAside(version);
            else if (IsAway || Exists(version)) unread[name] = whenReadable;
        }
        return null;
    }

    // Beside the frames, because a bad disk takes its time to refuse, and would hold up the game at every try.
    void LookAgain()
    {
        string[] names = [.. unread.Keys];
        search ??= WritesBesideFrames ? Task.Run(() => Readable(names)) : Task.FromResult(Readable(names));
    }

    void ReadWhatWasFound()
    {
        if (search is not { IsCompleted: true }) return;
        var found = search.Result;
        search = null;
        ReadAgain(found);
    }

    void ReadAtLast()
    {
        string[] names = [.. unread.Keys];
        // Where the twin can't be read either, more may be amiss.
        foreach (var name in names) MakeWay(name, () => RefusalOf(Twin(name)) == null);
        ReadAgain(Readable(names));
    }

    void ReadAgain(string[] names)
    {
        foreach (var name in names)
        {
            // The one before may have deleted it.
            if (unread.Remove(name, out var whenReadable)) whenReadable?.Invoke();
        }
    }

    string[] Readable(string[] names) =>
        [.. names.Where(name => !IsAway && RefusalOf(Exists(name) ? name : Twin(name)) == null)];

    // A broken file would keep its place, and nothing be saved there. Most refusals are over in a moment.
    void MakeWay(string name, Func<bool> mayGo)
    {
        if (!Disk.Insist(() => !IsBroken(name) || !mayGo())) SetAside(name);
    }

    // A folder on a stick or in a network may come back, with all that is in it. In one that can't be read no file seems to be.
    bool IsAway => (claim != null || hadClaim) && !Disk.Try(() => Directory.GetFiles(Location!), isKnown: true);

    // It can't be read, and there is nobody who might let go of it.
    bool IsBroken(string name) => !IsAway && RefusalOf(name) is { } refusal && !Disk.IsHeld(refusal);

    bool IsHeld(string name) => RefusalOf(name) is { } refusal && Disk.IsHeld(refusal);

    Exception? RefusalOf(string name) => IsReadFromDisk(name) && !IsTooLong(name) ? Disk.RefusalOf(PathOf(name)) : null;
}
