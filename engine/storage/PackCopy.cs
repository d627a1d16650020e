using System.Buffers.Binary;

namespace Orlenta.Engine;

/// <summary>Makes one folder the same as another. The old one stays whole until the new one is.</summary>
sealed class PackCopy(IPlatform machine)
{
    const int Step = 128 * 1024;

    // A power cut may leave a file that was never written to its end. It reads as zeros there.
    const int EndBytes = 16;

    /// <summary>Gives the share that is done after every step. Does nothing when both are the same already.</summary>
    public IEnumerable<float> Make(string source, string target)
    {
        var (unfinished, outdated) = (target + ".new", target + ".old");
        Delete(unfinished);
        Delete(outdated);
        var files = FilesOf(source);
        if (Directory.Exists(target) && Marks(source, files).SetEquals(Marks(target, FilesOf(target)))) yield break;

        try
        {
            Directory.CreateDirectory(unfinished);
            var (total, done, doneAtLastStep) = (files.Sum(file => file.Length), 0L, 0L);
            foreach (var file in files)
                foreach (var count in Copy(file, Path.Combine(unfinished, Path.GetRelativePath(source, file.FullName))))
                {
                    done += count;
                    if (done - doneAtLastStep < Step) continue;
                    doneAtLastStep = done;
                    yield return (float)done / total;
                }
            // Deleting takes a while, and a kill in the middle would leave half a pack under its name.
            if (Directory.Exists(target)) Disk.Insist(() => Directory.Move(target, outdated));
            Disk.Insist(() => Directory.Move(unfinished, target));
            Delete(outdated);
        }
        finally
        {
            Delete(unfinished);
        }
    }

    /// <summary>A link is refused, because it may lead anywhere.</summary>
    public List<FileInfo> FilesOf(string folder)
    {
        var entries = new DirectoryInfo(folder).EnumerateFileSystemInfos("*", SearchOption.AllDirectories);
        return [.. entries.Select(Checked).OfType<FileInfo>()];
    }

    /// <summary>Throws when a file can't be read just now.</summary>
    public void ReadEnds(string folder) => Marks(folder, FilesOf(folder));

    FileSystemInfo Checked(FileSystemInfo entry) => !IsLink(entry) ? entry
        : throw new InvalidDataException($"{entry.FullName} is a link, which a pack may not hold.");

    // Windows marks links in this way, but also all files that OneDrive keeps. Those have no target.
    bool IsLink(FileSystemInfo entry) =>
        machine.AttributesOf(entry).HasFlag(FileAttributes.ReparsePoint) && entry.LinkTarget != null;

    static IEnumerable<int> Copy(FileInfo file, string copy)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        using (var from = file.OpenRead())
        using (var to = File.Create(copy))
        {
            var buffer = new byte[Math.Min(file.Length, Step)];
            for (int count; (count = from.Read(buffer)) > 0;)
            {
                to.Write(buffer, 0, count);
                yield return count;
            }
            to.Flush(flushToDisk: true);
        }
        File.SetLastWriteTimeUtc(copy, file.LastWriteTimeUtc);
    }

    static HashSet<(string Path, long Length, DateTime Time, UInt128 End)> Marks(string folder, List<FileInfo> files) =>
        [.. files.Select(file => (Path.GetRelativePath(folder, file.FullName), file.Length, file.LastWriteTimeUtc, EndOf(file)))];

    static UInt128 EndOf(FileInfo file)
    {
        var end = new byte[EndBytes];
        using var content = File.OpenHandle(file.FullName);
        RandomAccess.Read(content, end, Math.Max(0, file.Length - EndBytes));
        return BinaryPrimitives.ReadUInt128LittleEndian(end);
    }

    static void Delete(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
