using System.Collections.Concurrent;

namespace Orlenta.Engine;

/// <summary>
/// Files found by path without ending, whatever the letter case: first those of the packs that have come, then what ships.
/// </summary>
public sealed class Assets
{
    static readonly ConcurrentDictionary<string, Assets> besideProgram = new();

    readonly AssetFolder[] folders;

    public Assets(string folder) : this([new AssetFolder(folder)]) { }

    Assets(AssetFolder[] folders) => this.folders = folders;

    /// <summary>What ships with the game.</summary>
    public static Assets Shipped { get; } = At(Path.Combine(AppContext.BaseDirectory, "resources"));

    /// <summary>What lies beside the program never changes, so all worlds share what was read of it.</summary>
    public static Assets At(string folder) =>
        folder.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal)
            ? besideProgram.GetOrAdd(folder, static folder => new Assets(folder))
            : new Assets(folder);

    /// <summary>The same with a pack in front.</summary>
    public Assets Behind(Assets pack) => new([.. pack.folders, .. folders]);

    /// <summary>The paths, without ending, of the files of one kind below a folder.</summary>
    public IEnumerable<string> Paths(string below, string ending) => folders.SelectMany(folder => folder.Paths)
        .Where(path => path.StartsWith(below, StringComparison.OrdinalIgnoreCase)
            && path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
        .Select(path => path[..^ending.Length])
        .Distinct(StringComparer.OrdinalIgnoreCase)
        .Order(StringComparer.Ordinal);

    /// <summary>The file on disk, with the first ending that exists.</summary>
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        foreach (var folder in folders)
            if (folder.Find(path, endings) is { } file) return file;
        return null;
    }

    /// <summary>Reads a file at its first use and keeps the result for the run.</summary>
    public T? Load<T>(string path, Func<string, T> read, params ReadOnlySpan<string> endings) where T : class =>
        Load(path, (file, _) => read(file), endings);

    /// <summary>For a file that names others: it also gets where it may look for them, its own pack and what ships.</summary>
    internal T? Load<T>(string path, Func<string, Assets, T> read, params ReadOnlySpan<string> endings) where T : class
    {
        foreach (var folder in folders)
            if (folder.Find(path, endings) is { } file) return folder.Read(file, file => read(file, SeenFrom(folder)));
        return null;
    }

    /// <summary>The same for every file of that path: those of the packs, then the one that ships.</summary>
    internal IEnumerable<T> LoadAll<T>(string path, Func<string, Assets, T> read, string ending) where T : class
    {
        foreach (var folder in folders)
            if (folder.Find(path, [ending]) is { } file) yield return folder.Read(file, file => read(file, SeenFrom(folder)));
    }

    public string? Text(string path) => Load(path, File.ReadAllText, ".xml", ".csv", ".tsv", ".txt");

    public Clip? Clip(string path) =>
        Load(path, (file, own) => new Clip(Path.ChangeExtension(own.folders[0].PathOf(file), null), file), ".ogg");

    /// <summary>One that can't be read leaves its place empty, as a damaged one does.</summary>
    public Picture? Picture(string path)
    {
        try
        {
            return Load<Picture>(path, file => new SvgPicture(file), ".svg")
                ?? Load<Picture>(path, file => Photo.Read(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file))!, ".jpg");
        }
        catch (Exception refusal) when (Disk.IsRefusal(refusal))
        {
            Log.Error($"the picture \"{path}\" is left out: {refusal.Message}");
            return new Painted(path, Vector2.One, static _ => { });
        }
    }

    /// <summary>For whoever can't go on without a file. It also names the one that was probably meant.</summary>
    internal FileNotFoundException Lacks(string kind, string path, string ending) => new($"there is no {kind} \"{path}\"" + (
        Find(path, "") != null ? $"; leave out the \"{Path.GetExtension(path)}\""
        : Paths($"{path}.", "").FirstOrDefault() is { } other ? $"; \"{other}\" would have to be a {ending} file"
        : Spelling.Help(path, Paths("", ending))));

    Assets SeenFrom(AssetFolder folder) => folder == folders[^1] ? new([folder]) : new([folder, folders[^1]]);
}
