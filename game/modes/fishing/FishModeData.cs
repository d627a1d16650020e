namespace Orlenta.Modes.Fishing;

/// <summary>The words that are fished for, in their order: a line of the file each.</summary>
public sealed class FishModeData
{
    public List<string> Words { get; private init; } = [];

    public static FishModeData FromText(string path)
    {
        var text = World.Current.Resources.Text(path) ?? throw new FileNotFoundException($"there is no word list \"{path}\"");
        return new() { Words = [.. text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)] };
    }
}
