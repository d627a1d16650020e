using System.Collections.Concurrent;

namespace Orlenta.Engine;

// Who may change a folder on the disk, and how the changes get there.
public sealed partial class DataFolder
{
    // A disk that refuses, or a program that holds a file, is left in peace for so long.
    const double SecondsBetweenTries = 1;

    const string FirstClaim = "in-use", SecondClaim = "in-use.2";

    readonly Changes changes = new();
    readonly Lock writer = new();

    // The disk of a folder in memory.
    readonly ConcurrentDictionary<string, byte[]> memory = [];

    Task writing = Task.CompletedTask;
    double sinceLastTry;
    volatile bool isRefusing;
    string claimName = FirstClaim;
    bool hadClaim;
    FileStream? claim;
    DataFolder? around;

    /// <summary>For a world that is stepped with real time: what changed in a frame is written while the next ones run.</summary>
    internal bool WritesBesideFrames { get; set; }

    string ClaimFile => PathOf(claimName);

    /// <summary>Takes a folder until it is disposed or the program ends. Null when another copy of the game has it.</summary>
    public static DataFolder? Open(string location)
    {
        var folder = new DataFolder(location);
        folder.isRefusing = !Disk.Try(() => Disk.Probe(location));
        // What nobody can open would keep every change from the disk. Deleting it could let in two copies that start together.
        if (!Disk.Insist(() => !folder.IsBroken(FirstClaim))) folder.claimName = SecondClaim;
        folder.hadClaim = File.Exists(folder.ClaimFile);
        try
        {
            Disk.Insist(() =>
                folder.claim = File.Open(folder.ClaimFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception refusal) when (Disk.IsRefusal(refusal))
        {
            if (Disk.IsHeld(refusal)) return null;
            Log.Warning(refusal.Message);
            folder.isRefusing = true;
        }
        // Whoever wasn't let at the first has the second.
        if (Disk.Insist(() => !folder.IsHeld(folder.claimName == FirstClaim ? SecondClaim : FirstClaim))) return folder;
        folder.Dispose();
        return null;
    }

    public void Dispose()
    {
        lock (writer) claim?.Dispose();
    }

    /// <summary>Waits until every change is on the disk. False when it refuses one.</summary>
    public bool Flush()
    {
        lock (writer)
        {
            changes.Take();
            return WriteTaken();
        }
    }

    /// <summary>Once a frame, also of a world that is paused.</summary>
    internal void Step(double seconds)
    {
        sinceLastTry += seconds;
        var triesAgain = IsReadOnly && sinceLastTry >= SecondsBetweenTries;
        if (triesAgain)
        {
            sinceLastTry = 0;
            LookAgain();
        }
        ReadWhatWasFound();
        if (!writing.IsCompleted || !(changes.HasNew || triesAgain)) return;
        changes.Take();
        if (WritesBesideFrames) writing = Task.Run(WriteTaken);
        else WriteTaken();
    }

    /// <summary>The last chance for whatever waits.</summary>
    internal void Finish()
    {
        try { ReadAtLast(); }
        finally { Disk.Insist(Flush); }
        WritesBesideFrames = false;
    }

    bool WriteTaken()
    {
        lock (writer)
        {
            while (changes.First() is { } change)
            {
                try { isRefusing = !Store(change.Name, change.Content); }
                catch (Exception fault) when (WritesBesideFrames)
                {
                    // One that can't even be made must not hold up all others for good.
                    Log.Error($"{change.Name} is not written: {fault}");
                    isRefusing = false;
                }
                if (isRefusing)
                {
                    changes.GiveBack();
                    return false;
                }
                changes.RemoveFirst();
            }
            return true;
        }
    }

    bool Store(string name, byte[]? content)
    {
        if (content == null ? !IsStored(name) : Holds(name, content) && Holds(Twin(name), content)) return true;
        if (Location != null)
        {
            return IsOurs() && Disk.Try(() =>
            {
                if (content == null) Disk.Delete(PathOf(name));
                else Disk.Replace(PathOf(name), PathOf(Twin(name)), content);
            }, isKnown: isRefusing);
        }
        if (content == null) memory.TryRemove(name, out _);
        else memory[name] = memory[Twin(name)] = content;
        return true;
    }

    bool Holds(string name, byte[] content) =>
        IsStored(name) && ReadStored(name, isKnown: isRefusing) is { } stored && stored.AsSpan().SequenceEqual(content);

    // The claim file is never deleted. Where there was none at the start and is one by now, another copy has been here.
    bool IsOurs() => around?.IsOurs() ?? claim != null || Disk.Try(() =>
    {
        Directory.CreateDirectory(Location!);
        claim = File.Open(ClaimFile, hadClaim ? FileMode.Open : FileMode.CreateNew, FileAccess.Write, FileShare.None);
    }, isKnown: isRefusing);
}
