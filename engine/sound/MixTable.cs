using System.Globalization;

namespace Orlenta.Engine;

/// <summary>What a clip is to the mix. Speech must be understood; chatter is praise and idle talk, which gives way to it.</summary>
public enum Bus { Effects, Music, Speech, Chatter }

/// <summary>How loud a clip plays, alone and under speech, in decibels against its file.</summary>
/// <param name="UnderSpeech">For speech itself: how much further effects step back under it.</param>
public sealed record Level(Bus Bus, float Gain, float UnderSpeech)
{
    /// <summary>Of a clip that no line fits.</summary>
    public static Level OfUnknown { get; } = new(Bus.Effects, 0, 0);
}

/// <summary>The level of every clip: of all lines that a clip's path begins with, the longest holds.</summary>
sealed class MixTable
{
    const string Place = "Sound/mix";

    readonly List<(string Path, Level Level)> lines;

    MixTable(string text) => lines =
    [
        .. text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).Select(line => line.TrimEnd('\r').Split('\t'))
            .Select(line => (line[0], new Level(Enum.Parse<Bus>(line[1], ignoreCase: true), Decibels(line[2]), Decibels(line[3]))))
            .OrderByDescending(line => line.Item1.Length),
    ];

    public static MixTable Of(Assets resources) =>
        resources.Load(Place, file => new MixTable(File.ReadAllText(file)), ".tsv") ?? new MixTable("");

    public Level LevelOf(Clip clip)
    {
        foreach (var (path, level) in lines)
            if (clip.Path.StartsWith(path, StringComparison.OrdinalIgnoreCase)) return level;
        return Level.OfUnknown;
    }

    static float Decibels(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
