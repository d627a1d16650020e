namespace Orlenta.Engine;

/// <summary>
/// What a clip is to the mix. Speech must be understood; chatter is praise and idle talk, which gives way to it. A tune is music
/// that somebody is seen to play or dance to.
/// </summary>
public enum Bus { Effects, Music, Tune, Speech, Chatter }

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

    readonly List<(string Path, Level Level)> lines = [];

    MixTable(World world, IEnumerable<TableRow> rows)
    {
        world.ReadRows(rows, row => Add(row, row.Guard(() => ReadRow(row.Cells))));
        lines.Sort(static (one, other) => other.Path.Length.CompareTo(one.Path.Length));
    }

    public static MixTable Of(World world) =>
        world.Read(Place, file => new MixTable(world, TableRow.Read(file)), ".tsv") ?? new MixTable(world, []);

    public Level LevelOf(Clip clip)
    {
        foreach (var (path, level) in lines)
            if (clip.Path.StartsWith(path, StringComparison.OrdinalIgnoreCase)) return level;
        return Level.OfUnknown;
    }

    void Add(TableRow row, (string Path, Level) line)
    {
        if (lines.Exists(other => other.Path == line.Path)) throw row.Fault($"there already is a row for \"{line.Path}\"");
        lines.Add(line);
    }

    static (string Path, Level) ReadRow(string[] cells) => cells is [var path, var bus, var gain, var underSpeech]
        ? (path, new Level(Values.OneOf<Bus>(bus), Values.Number(gain), Values.Number(underSpeech)))
        : throw new FormatException("a row needs clips, bus, gain and under speech, with tabs between them");
}
