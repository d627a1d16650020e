namespace Orlenta.Tools;

/// <summary>How clearly one letter, word or instruction was heard.</summary>
/// <param name="At">Seconds into the recording.</param>
/// <param name="Lead">How many decibels it stands over all else, from its first to its last sound.</param>
/// <param name="Share">How much of it was heard before something else was said.</param>
public sealed record SpokenLine(Clip Clip, double At, double Lead, double Share)
{
    /// <summary>What any line must reach.</summary>
    public const double Bar = 10;

    const double Silence = 0.01, WholeFrom = 0.95;

    // What breaks a line off may cover it while it fades.
    const int Fade = Recorder.Rate * 15 / 100;

    public bool IsBrokenOff => Share < WholeFrom;

    /// <summary>What covers it most, if it is too soft.</summary>
    public Clip? Against { get; private init; }

    /// <summary>All speech of a recording, in order.</summary>
    public static IEnumerable<SpokenLine> In(Recorder recording, Mixer mixer) => recording.Sounds
        .Where(sound => mixer.LevelOf(sound.Clip).Bus == Bus.Speech)
        .Select(sound => Measure(recording, sound));

    static SpokenLine Measure(Recorder recording, RecordedSound line)
    {
        var (from, to) = recording.Span(line);
        var share = (double)(to - from) / Recorder.Rate / line.Clip.Length;
        if (share < WholeFrom) to -= Math.Min(Fade, (to - from) / 2);
        var others = recording.Sounds
            .Where(sound => sound != line && recording.Span(sound) is var span && span.From < to && span.To > from).ToArray();
        var own = Heard(line);
        var loudest = own.Max(Math.Abs);
        var (first, last) = (Array.FindIndex(own, IsSound), Array.FindLastIndex(own, IsSound) + 1);
        var lead = 10 * Math.Log10(Energy(own) / Energy(Heard(others)));
        return new SpokenLine(line.Clip, (double)from / Recorder.Rate, lead, share)
        {
            Against = lead < Bar ? others.MaxBy(sound => Energy(Heard(sound)))?.Clip : null,
        };

        float[] Heard(params RecordedSound[] sounds) => Band.Of(line.Clip).Filter(recording.Mix(sounds, from, to));
        double Energy(float[] samples) => samples[first..last].Sum(sample => (double)sample * sample) + 1e-9;
        bool IsSound(float sample) => Math.Abs(sample) > loudest * Silence;
    }
}
