namespace Orlenta.Modes.Fishing;

/// <summary>The words that are fished for, in their order: a line of the file each.</summary>
public sealed class FishModeData
{
    public List<string> Words { get; private init; } = [];

    public static FishModeData FromText(string path) => new()
    {
        Words = [.. World.Current.Resources.Text(path)?.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            ?? throw new FileNotFoundException($"there is no word list \"{path}\"")],
    };
}
