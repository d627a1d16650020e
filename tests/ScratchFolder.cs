namespace Orlenta.Tests;

/// <summary>A real folder that lasts as long as one test.</summary>
sealed class ScratchFolder : IDisposable
{
    public string Location { get; } = Directory.CreateTempSubdirectory("orlenta-").FullName;

    public string this[string name] => Path.Combine(Location, name);

    public void Put(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(this[name])!);
        File.WriteAllText(this[name], text);
    }

    public void Dispose() => Directory.Delete(Location, recursive: true);
}
