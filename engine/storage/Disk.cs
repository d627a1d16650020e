using System.Diagnostics;

namespace Orlenta.Engine;

/// <summary>Steps on real files that may be refused.</summary>
static class Disk
{
    // "It is open elsewhere" in the words of Windows, Linux and macOS.
    const int SharingViolation = unchecked((int)0x80070020), LinuxWouldBlock = 11, MacWouldBlock = 35;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(0.5), pause = TimeSpan.FromSeconds(0.02);

    /// <param name="isKnown">A refusal is no news, and isn't logged again.</param>
    public static bool Try(Action step, bool isKnown = false)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            if (!isKnown) Log.Warning(refusal.Message);
            return false;
        }
    }

    /// <summary>Throws only when the refusal lasts: a virus scanner or a backup holds a file for a moment.</summary>
    public static void Insist(Action step) => Insist(
        () =>
        {
            step();
            return true;
        }, IsRefusal);

    /// <summary>The same for a step that tells whether it was taken. False when the refusal lasts.</summary>
    public static bool Insist(Func<bool> step)
    {
        for (var watch = Stopwatch.StartNew(); !step(); Thread.Sleep(pause))
            if (watch.Elapsed >= patience) return false;
        return true;
    }

    /// <summary>The same for reading, which waits only for other programs: a file that is gone won't come back.</summary>
    public static T Read<T>(Func<T> read) => Insist(read, IsHeld);

    public static bool IsRefusal(Exception fault) => fault is IOException or UnauthorizedAccessException;

    /// <summary>Another program has the file open.</summary>
    public static bool IsHeld(Exception refusal) => refusal.HResult is SharingViolation or LinuxWouldBlock or MacWouldBlock;

    /// <summary>Why a file can't be read to its end; null for one that can.</summary>
    public static Exception? RefusalOf(string file)
    {
        try { File.ReadAllBytes(file); }
        catch (Exception refusal) when (IsRefusal(refusal)) { return refusal; }
        return null;
    }

    /// <summary>Makes the folder, and throws unless files can be made in it.</summary>
    public static void Probe(string folder)
    {
        Directory.CreateDirectory(folder);
        File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
    }

    /// <summary>
    /// Writes beside the file and then takes its place in one step: a stop at any moment leaves a whole one. The twin gets the same
    /// first.
    /// </summary>
    public static void Replace(string file, string twin, byte[] content)
    {
        var fresh = WriteBeside(file, content);
        Insist(() =>
        {
            // One that can't be written must not hold up all that is saved.
            Try(() => Move(WriteBeside(twin, content), twin), isKnown: true);
            Move(fresh, file);
        });
    }

    public static void Delete(string file)
    {
        Free(file);
        File.Delete(file);
    }

    /// <summary>
    /// The same for a file that another program may still show. Windows moves nothing over such a one, but swaps it in two steps.
    /// </summary>
    public static void ReplaceShown(string file, byte[] content)
    {
        var fresh = WriteBeside(file, content);
        Insist(() =>
        {
            Free(file);
            if (File.Exists(file)) File.Replace(fresh, file, null);
            else File.Move(fresh, file);
        });
    }

    static T Insist<T>(Func<T> step, Func<Exception, bool> mayPass)
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(pause))
        {
            try { return step(); }
            catch (Exception refusal) when (mayPass(refusal) && watch.Elapsed < patience) { }
        }
    }

    static string WriteBeside(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var fresh = file + ".new";
        // One that a stop has left may be of any kind.
        Delete(fresh);
        using var stream = File.Create(fresh);
        stream.Write(content);
        stream.Flush(flushToDisk: true);
        return fresh;
    }

    static void Move(string fresh, string file)
    {
        Free(file);
        File.Move(fresh, file, overwrite: true);
    }

    // A backup may give a file back as read-only, and Windows neither replaces nor deletes such a one.
    static void Free(string file)
    {
        if (File.Exists(file)) Try(() => File.SetAttributes(file, FileAttributes.Normal), isKnown: true);
    }
}
