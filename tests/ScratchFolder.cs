namespace Orlenta.Tests;

/// <summary>A real folder that lasts as long as one test.</summary>
sealed class ScratchFolder : IDisposable
{
    DataFolder? files;

    public string Location { get; } = Directory.CreateTempSubdirectory("orlenta-").FullName;

    /// <summary>Open as a game has it, and locked for any other.</summary>
    public DataFolder Files => files ??= DataFolder.Open(Location)!;

    public string this[string name] => Path.Combine(Location, name);

    public void Put(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(this[name])!);
        File.WriteAllText(this[name], text);
    }

    /// <summary>Nobody can read the file, not even a user who may read everything, until the returned step is taken. On Linux.</summary>
    public Action Refuse(string name)
    {
        var kept = this[name] + ".kept";
        File.Move(this[name], kept);
        File.CreateSymbolicLink(this[name], this[name]);
        return () => File.Move(kept, this[name], overwrite: true);
    }

    /// <summary>A pack with a blank picture, so large that it takes about so many seconds to come.</summary>
    public void PutPack(string name, string picture, int seconds = 2)
    {
        Put($"{name}/{picture}", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1754 1240"/>""");
        Put($"{name}/ballast.txt", new string(' ', seconds * 8_000_000));
    }

    /// <summary>The same after a restart.</summary>
    public DataFolder Reopen()
    {
        Files.Dispose();
        return files = DataFolder.Open(Location)!;
    }

    public void Dispose()
    {
        files?.Dispose();
        Directory.Delete(Location, recursive: true);
    }
}
