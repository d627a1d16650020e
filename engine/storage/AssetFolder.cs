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
    static HashSet<string>? open;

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
        if (open?.Contains(file) == true) throw new FormatException($"\"{PathOf(file)}\" leads back to itself");
        return (T)kept.GetOrAdd((file, typeof(T)), _ => new(() =>
        {
            (open ??= []).Add(file);
            try { return read(file); }
            finally { open.Remove(file); }
        })).Value;
    }

    public string PathOf(string file) => PathIn(location, file);

    static string PathIn(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');
}
