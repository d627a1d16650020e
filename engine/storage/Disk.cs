namespace Orlenta.Engine;

/// <summary>Steps on real files that may be refused.</summary>
static class Disk
{
    /// <param name="isKnown">A refusal is no news, and isn't logged again.</param>
    public static bool Try(Action step, bool isKnown = false)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            if (!isKnown) Log.Warning(refusal.Message);
            return false;
        }
    }

    /// <summary>Makes the folder, and throws unless files can be made in it.</summary>
    public static void Probe(string folder)
    {
        Directory.CreateDirectory(folder);
        File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
    }

    /// <summary>Writes beside the file and then swaps, so that a stop at any moment leaves a whole one.</summary>
    public static void Replace(string file, byte[] content, string? keepOldAs)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var fresh = file + ".new";
        using (var stream = File.Create(fresh))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(file)) File.Replace(fresh, file, keepOldAs);
        else File.Move(fresh, file);
    }
}
