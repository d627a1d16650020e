using System.Collections.Concurrent;

namespace Orlenta.Engine;

/// <summary>A read-only folder whose files are found by path without ending, whatever the letter case.</summary>
public sealed class Assets(string folder)
{
    readonly Lazy<Dictionary<string, string>> files = new(() => List(folder));
    readonly ConcurrentDictionary<(string File, Type Kind), Lazy<object>> kept = new();

    /// <summary>What ships beside the program. It never changes, so all worlds share what was read.</summary>
    public static Assets Shipped { get; } = new(Path.Combine(AppContext.BaseDirectory, "resources"));

    /// <summary>The paths, without ending, of the files of one kind below a folder.</summary>
    public IEnumerable<string> Paths(string below, string ending) => files.Value.Keys
        .Where(path => path.StartsWith(below, StringComparison.OrdinalIgnoreCase)
            && path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
        .Select(path => path[..^ending.Length])
        .Order(StringComparer.Ordinal);

    /// <summary>The file on disk, with the first ending that exists.</summary>
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings)
            if (files.Value.TryGetValue(path + ending, out var file)) return file;
        return null;
    }

    /// <summary>Reads a file at its first use and keeps the result for the run.</summary>
    public T? Load<T>(string path, Func<string, T> read, params ReadOnlySpan<string> endings) where T : class =>
        Find(path, endings) is { } file ? (T)kept.GetOrAdd((file, typeof(T)), _ => new(() => read(file))).Value : null;

    public string? Text(string path) => Load(path, File.ReadAllText, ".xml", ".csv", ".tsv", ".txt");

    public Clip? Clip(string path) =>
        Load(path, file => new Clip(Path.ChangeExtension(PathOf(folder, file), null), file), ".ogg");

    public Picture? Picture(string path) => Load<Picture>(path, file => new SvgPicture(file), ".svg")
        ?? Load<Picture>(path, file => Photo.Read(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file))!, ".jpg");

    static Dictionary<string, string> List(string folder) =>
        (Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories) : [])
        .ToDictionary(file => PathOf(folder, file), StringComparer.OrdinalIgnoreCase);

    static string PathOf(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');
}
