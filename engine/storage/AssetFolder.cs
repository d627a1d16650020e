using System.Collections.Concurrent;

namespace Orlenta.Engine;

/// <summary>A folder that is only read, with all that was read of it.</summary>
sealed class AssetFolder(string location)
{
    readonly Lazy<Dictionary<string, string>> files = new(() =>
        (Directory.Exists(location) ? Directory.EnumerateFiles(location, "*", SearchOption.AllDirectories) : [])
        .ToDictionary(file => PathIn(location, file), StringComparer.OrdinalIgnoreCase));

    // Those that this thread is reading: one may name another, but none itself.
    [ThreadStatic]
    static HashSet<(string File, Type Kind)>? open;

    readonly ConcurrentDictionary<(string File, Type Kind), Lazy<object>> kept = new();

    public IEnumerable<string> Paths => files.Value.Keys;

    public string? Find(string path, ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings)
            if (files.Value.TryGetValue(path + ending, out var file)) return file;
        return null;
    }

    public T Read<T>(string file, Func<string, T> read) where T : class
    {
        var wanted = (file, typeof(T));
        if (open?.Contains(wanted) == true) throw new FormatException($"\"{PathOf(file)}\" leads back to itself");
        var found = kept.GetOrAdd(wanted, _ => new(() =>
        {
            (open ??= []).Add(wanted);
            try { return Disk.Read(() => read(file)); }
            finally { open.Remove(wanted); }
        }));
        try { return (T)found.Value; }
        catch (Exception refusal) when (Disk.IsRefusal(refusal))
        {
            // What is damaged stays so, but this one may be read the next time.
            kept.TryRemove(new(wanted, found));
            throw;
        }
    }

    public string PathOf(string file) => PathIn(location, file);

    static string PathIn(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');
}
