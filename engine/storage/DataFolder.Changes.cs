namespace Orlenta.Engine;

// Who may change a folder on the disk, and in which order the changes reach it.
public sealed partial class DataFolder
{
    // Null content stands for a deleted file. In memory nothing ever leaves the list.
    readonly List<(string Name, byte[]? Content)> waiting = [];
    FileStream? claim;
    DataFolder? around;

    string ClaimFile => PathOf("in-use");

    /// <summary>Takes a folder until it is disposed or the program ends. Null when another copy of the game has it.</summary>
    public static DataFolder? Open(string location)
    {
        var folder = new DataFolder(location);
        folder.IsReadOnly = !Disk.Try(() => Disk.Probe(location));
        try { folder.claim = File.Open(folder.ClaimFile, FileMode.Open, FileAccess.Read, FileShare.None); }
        catch (Exception refusal) when (refusal is FileNotFoundException or DirectoryNotFoundException) { folder.IsOurs(); }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException) { folder.IsReadOnly = true; }
        return folder;
    }

    public void Dispose() => claim?.Dispose();

    internal bool Flush()
    {
        while (Location != null && waiting.Count > 0)
        {
            var (name, content) = waiting[0];
            var isStored = IsOurs() && (content == null
                ? !IsOnDisk(name) || Disk.Try(() => File.Delete(PathOf(name)))
                : Disk.Try(() => Disk.Replace(PathOf(name), content, PathOf(Before(name)))));
            IsReadOnly |= !isStored;
            if (!isStored) return false;
            waiting.RemoveAt(0);
        }
        return true;
    }

    // The claim file is never deleted. Where it could not be made at the start and exists by now, another copy has been here.
    bool IsOurs() => around?.IsOurs() ?? claim != null || Disk.Try(() =>
    {
        Directory.CreateDirectory(Location!);
        claim = File.Open(ClaimFile, FileMode.CreateNew, FileAccess.Write, FileShare.None);
    });

    bool IsWaiting(string name, out byte[]? content)
    {
        var last = waiting.FindLastIndex(change => change.Name == name);
        content = last < 0 ? null : waiting[last].Content;
        return last >= 0;
    }

    // An older version stays in line as well, because a change made after it may count on it.
    void Queue(string name, byte[]? content)
    {
        if (Location == null) waiting.RemoveAll(change => change.Name == name);
        else if (waiting is [.., var last] && last.Name == name) waiting.RemoveAt(waiting.Count - 1);
        waiting.Add((name, content));
    }
}
