using System.Text.RegularExpressions;

namespace Orlenta.Data;

/// <summary>A child's file is the name with ".xml", or "Name (2).xml" where that would collide on some system.</summary>
static partial class ChildFiles
{
    public const string Ending = ".xml";

    public static string For(string name, IEnumerable<string> taken)
    {
        var stem = Unsafe().Replace(name, "_");
        return Enumerable.Range(1, int.MaxValue)
            .Select(number => (number == 1 ? stem : $"{stem} ({number})") + Ending)
            .First(file => IsAllowed(file) && !taken.Contains(file, StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>The name that a file was made for. Brackets can't be typed, so they are never part of one.</summary>
    public static string NameIn(string file) => Variant().Replace(file[..^Ending.Length], "");

    /// <summary>What was last printed or shared of that child.</summary>
    public static string PictureBeside(string file) => Path.ChangeExtension(file, ".jpg");

    public static bool IsAllowed(string file) =>
        file.EndsWith(Ending, StringComparison.Ordinal) && !Unsafe().IsMatch(file[..^Ending.Length]) && !Reserved().IsMatch(file);

    [GeneratedRegex(@"[<>:""/\\|?*.\p{Cc}]")]
    private static partial Regex Unsafe();

    [GeneratedRegex(@"^(UserData|CVCWords|SettingMenu|ReportCard|(CON|PRN|AUX|NUL|COM\d|LPT\d) *|)\.",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Reserved();

    [GeneratedRegex(@" \(\d+\)$")]
    private static partial Regex Variant();
}
