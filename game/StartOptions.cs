namespace Orlenta;

/// <summary>What the command line asks for.</summary>
public sealed record StartOptions(
    string? Data = null, string? Screen = null, Vector2? Size = null, string? Country = null, string Link = "")
{
    public const string Usage = """
        --data DIR      keep the children's progress in this folder
        --screen NAME   skip the loading scene and open this screen
        --size WxH      the window's size in pixels, such as 1024x768
        --country US    plays as if in this country
        """;

    /// <summary>The data folder: the one asked for, or the system's.</summary>
    public string Folder => Data ?? DataFolder.SystemPlaceFor(Game.Name);

    /// <summary>Null when the words are not understood.</summary>
    public static StartOptions? Read(params string[] words) => words switch
    {
        [] => new StartOptions(),
        ["--data", var folder, .. var rest] when folder.Trim() != "" && Read(rest) is { } options => options with { Data = folder },
        ["--screen", var name, .. var rest] when IsScreen(name) && Read(rest) is { } options => options with { Screen = name },
        ["--size", var text, .. var rest] when SizeOf(text) is { } size && Read(rest) is { } options =>
            options with { Size = size },
        ["--country", [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] country, .. var rest] when Read(rest) is { } options =>
            options with { Country = country },
        // The address by which a system starts the program.
        [var link, .. var rest] when !link.StartsWith('-') && Read(rest) is { } options => options with { Link = link },
        _ => null,
    };

    static bool IsScreen(string name) => name == StackManager.HomeScreen
        || new WorldSetup().WithPackOf(StackManager.ScreenFolder + name).Resources.Find(StackManager.ScreenFolder + name, ".xml") != null;

    static Vector2? SizeOf(string text) =>
        text.Split('x') is [var across, var upright]
        && int.TryParse(across, out var width) && int.TryParse(upright, out var height) && width > 0 && height > 0
            ? new(width, height) : null;
}
