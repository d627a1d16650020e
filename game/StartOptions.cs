/*
 * Turns the command line into a record by taking one option off the front and reading the rest
 * recursively. Each value is checked on the way, and a bad one throws before any window opens. As
 * the front option is applied last, the first of two equal ones wins: "--size 800x600 --size
 * 1024x768" gives 800x600.
 */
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

    /// <summary>
    /// Read uses these to tell a known option without a usable value from a misspelled one. A new
    /// option needs an entry here, a case in Read and a line in Usage.
    /// </summary>
    static readonly string[] options = ["--data", "--screen", "--size", "--country"];

    /// <summary>The data folder: the one asked for, or the system's.</summary>
    public string Folder => Data ?? DataFolder.SystemPlaceFor(Game.Name);

    /// <summary>What is not understood is a <see cref="FormatException"/>, and starts nothing.</summary>
    public static StartOptions Read(params string[] words) => words switch
    {
        [] => new StartOptions(),
        ["--data", var folder, .. var rest] when folder.Trim() != "" => Read(rest) with { Data = folder },
        ["--screen", var name, .. var rest] => Read(rest) with { Screen = ScreenOf(name) },
        ["--size", var text, .. var rest] => Read(rest) with { Size = SizeOf(text) },
        ["--country", var code, .. var rest] => Read(rest) with { Country = CountryOf(code) },
        // The address by which a system starts the program.
        [var link, .. var rest] when link.Contains(':') => Read(rest) with { Link = link },
        [var option, ..] when options.Contains(option) => throw new FormatException($"{option} needs something behind it"),
        [[not '-', ..] word, ..] => throw new FormatException($"\"{word}\" needs an option before it, such as --screen"),
        [var unknown, ..] => throw new FormatException($"there is no option {unknown}{Spelling.Help(unknown, options)}"),
    };

    static string ScreenOf(string name)
    {
        // Screens come from the shipped assets and the delivered packs. Case is ignored in the
        // comparison with them, but the name is returned as typed.
        var all = new WorldSetup().DeliveredPacks.Prepend(Assets.Shipped).SelectMany(StackManager.NamesIn).ToList();
        return name == StackManager.HomeScreen || all.Contains(name, StringComparer.OrdinalIgnoreCase) ? name
            : throw new FormatException($"there is no screen \"{name}\"{Spelling.Help(name, all)}");
    }

    /// <summary>
    /// Needs exactly two positive whole numbers around a small x: "1024X768", "0x768" and "1x2x3"
    /// are all refused.
    /// </summary>
    static Vector2 SizeOf(string text) =>
        text.Split('x') is [var across, var upright]
        && int.TryParse(across, out var width) && int.TryParse(upright, out var height) && width > 0 && height > 0
            ? new(width, height) : throw new FormatException($"--size takes pixels such as 1024x768, not \"{text}\"");

    /// <summary>
    /// Checks only the form: "us" is refused, while any two capitals pass.
    /// </summary>
    static string CountryOf(string code) => code is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] ? code
        : throw new FormatException($"--country takes two capitals such as US, not \"{code}\"");
}
