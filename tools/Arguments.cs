/*
 * Splits the words behind a command into plain words and options, with the command's own usage
 * text as the grammar. The constructor reads from it which options exist, which take a value and
 * how many plain words are allowed, and throws a FormatException for anything else. The typed
 * readers then parse an option's text only when asked, and give the usual value if the option is
 * absent.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orlenta.Tools;

/// <summary>What follows a command's name: plain words, and options. The usage says which there are, "[--after SECONDS] [--window]".</summary>
public sealed partial class Arguments
{
    readonly Dictionary<string, string> options = [];

    public Arguments(string[] words, string usage)
    {
        // "[--after SECONDS] [--window]" gives --after true, as a value follows, and --window
        // false. The usage must not be empty, since its first character is read below.
        var takesValue = OptionsIn().Matches(usage).ToDictionary(option => option.Groups[1].Value, option => option.Groups[2].Success);
        List<string> plain = [];
        for (var i = 0; i < words.Length; i++)
        {
            if (!words[i].StartsWith("--", StringComparison.Ordinal)) plain.Add(words[i]);
            else if (!takesValue.TryGetValue(words[i], out var isFollowed))
                throw new FormatException($"there is no option {words[i]}{Spelling.Help(words[i], takesValue.Keys)}");
            else if (isFollowed && i + 1 == words.Length) throw new FormatException($"{words[i]} needs something behind it");
            else options[words[i]] = isFollowed ? words[++i] : "";
        }
        Plain = [.. plain];
        // "NAME..." stands for any number of words.
        var most = usage.Contains("...") ? int.MaxValue : char.IsLetter(usage[0]) ? 1 : 0;
        // A usage that begins with a letter allows one plain word, and one that begins with a
        // bracket none. The message names the first word too many.
        if (plain.Count > most) throw new FormatException($"nothing is done with \"{plain[most]}\"");
    }

    public string[] Plain { get; }

    public string First => Plain.FirstOrDefault() ?? throw new FormatException("the command needs a name to work on");

    public bool Has(string option) => options.ContainsKey($"--{option}");

    public string? Text(string option) => options.GetValueOrDefault($"--{option}");

    /// <summary>
    /// Parsed with the invariant culture, so 2.5 means the same on each machine.
    /// </summary>
    public float Number(string option, float usual) => Text(option) is not { } text ? usual
        : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"--{option} takes a number, not \"{text}\"");

    public int Count(string option, int usual) => Text(option) is not { } text ? usual
        : int.TryParse(text, out var count) && count > 0 ? count
        : throw new FormatException($"--{option} takes a whole number from 1, not \"{text}\"");

    public Vector2 Size(string option, Vector2 usual) => Text(option) is not { } text ? usual
        : text.Split('x') is [var across, var upright]
            && int.TryParse(across, out var width) && int.TryParse(upright, out var height) ? new Vector2(width, height)
        : throw new FormatException($"--{option} takes a size such as 1280x720, not \"{text}\"");

    /// <summary>
    /// Group 1 is the option with its dashes, group 2 the value's name, which matches only if there
    /// is one.
    /// </summary>
    [GeneratedRegex(@"\[(--\w+)( [^\]]+)?\]")]
    private static partial Regex OptionsIn();
}
