namespace Orlenta.Tools;

/// <summary>A round as it was heard, and when the player had a hand in it. Places are samples of the recording.</summary>
public sealed class Round
{
    const int Piece = Recorder.Rate / 10;

    // In decibels: what sounds half as loud as in its file is swallowed, unless it is faint even there.
    const double Swallowed = 6, Faint = 30;

    readonly List<int> touched = [];
    readonly Mixer mixer;

    public Round(Driver game)
    {
        mixer = game.World.Sound;
        mixer.Speaker = Recording;
        game.Frame = () =>
        {
            game.World.Step();
            if (!game.World.Touches.Now.IsEmpty) touched.Add(Recording.Length);
        };
    }

    public Recorder Recording { get; } = new();

    /// <summary>Something may have been pressed after one place, up to the tenth of a second that begins at the other.</summary>
    public bool WasTouched(int from, int to) => touched.Exists(at => at > from && at < to + Piece);

    public Level LevelOf(RecordedSound sound) => mixer.LevelOf(sound.Clip);

    /// <summary>What else sounds while this does.</summary>
    public IEnumerable<RecordedSound> Around(RecordedSound sound)
    {
        var (from, to) = Recording.Span(sound);
        return Recording.Sounds.Where(other => other != sound && Recording.Span(other) is var span && span.From < to && span.To > from);
    }

    /// <summary>From the first to the last tenth of a second of a line that was missing or too soft without need.</summary>
    public (int From, int To)? LostOf(RecordedSound line)
    {
        if (GivesWay(line)) return null;
        var from = Recording.Span(line).From;
        var file = Recording.Read(line.Clip);
        var heard = Recording.Mix([line], from, Math.Min(from + file.Length / Recorder.Sides, Recording.Length));
        var (wanted, came) = (Loudness(file[..heard.Length]), Loudness(heard));
        var (faint, softest) = (wanted.Max() - Faint, LevelOf(line).Gain - Swallowed);
        var lost = came.Index().Where(piece => wanted[piece.Index] > faint && piece.Item < wanted[piece.Index] + softest).ToArray();
        return lost is [var first, ..] ? (from + first.Index * Piece, from + (lost[^1].Index + 1) * Piece) : null;
    }

    // Praise and idle talk make room for speech, and who is out of view isn't heard.
    bool GivesWay(RecordedSound line) => LevelOf(line).Bus == Bus.Chatter
        && (line.Volumes.TrueForAll(static volume => volume == 0) || Around(line).Any(other => LevelOf(other).Bus == Bus.Speech));

    static double[] Loudness(float[] samples) => [.. samples.Chunk(Piece * Recorder.Sides)
        .Select(static piece => 10 * Math.Log10(piece.Average(static sample => (double)sample * sample) + 1e-12))];
}
