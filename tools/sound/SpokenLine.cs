namespace Orlenta.Tools;

/// <summary>How clearly one letter, word or instruction was heard.</summary>
/// <param name="At">Seconds into the recording.</param>
/// <param name="Lead">How many decibels it stands over all else, from its first to its last sound.</param>
public sealed record SpokenLine(Clip Clip, double At, double Lead)
{
    // What any line must reach, and its beginning and its end alone: voices fall. Each is as long as a short word.
    const double Bar = 10, EdgeBar = 5;
    const int Edge = Recorder.Rate * 3 / 10 * Recorder.Sides;

    // Against the loudest sample: what is softer only rings out.
    const double Silence = 0.05;

    // What breaks a line off may cover it while it fades.
    const int Fade = Recorder.Rate * 15 / 100;

    /// <summary>What covers it most, if all of it, its beginning or its end is too soft.</summary>
    public Clip? Against { get; private init; }

    /// <summary>Which seconds of it were swallowed.</summary>
    public (double From, double To)? Lost { get; private init; }

    /// <summary>The player turned to something else before they came.</summary>
    public bool IsBrokenOff { get; private init; }

    public bool IsClear => Against == null && (Lost == null || IsBrokenOff);

    /// <summary>All that tells a child something, in order; of praise and idle talk only what was swallowed.</summary>
    public static IEnumerable<SpokenLine> In(Round round)
    {
        foreach (var sound in round.Recording.Sounds)
        {
            var bus = round.LevelOf(sound).Bus;
            if (bus is not (Bus.Speech or Bus.Chatter)) continue;
            var line = Measure(round, sound);
            if (bus == Bus.Speech || line is { Lost: not null, IsBrokenOff: false }) yield return line;
        }
    }

    public override string ToString() =>
        $"{At,7:0.0} s {Lead,4:0} dB  {Clip.Name}"
        + (Against == null ? "" : $"  TOO SOFT against {Against}")
        + (Lost is not var (from, to) ? "" : $"  {(IsBrokenOff ? "broken off" : "SWALLOWED")} from {from:0.0} to {to:0.0} s");

    static SpokenLine Measure(Round round, RecordedSound line)
    {
        var (from, to) = round.Recording.Span(line);
        var lost = round.LostOf(line);
        if (lost != null) to -= Math.Min(Fade, (to - from) / 2);
        var others = round.Around(line).ToArray();
        var (own, rest) = (Heard(line), Heard(others));
        var loudest = own.Max(Math.Abs);
        var (first, last) = (Array.FindIndex(own, IsSound), Array.FindLastIndex(own, IsSound) + 1);
        var edge = Math.Min(Edge, last - first);
        (Range Of, double Bar)[] parts = [(first..last, Bar), (first..(first + edge), EdgeBar), ((last - edge)..last, EdgeBar)];
        var weakest = parts.MinBy(part => LeadIn(part.Of) - part.Bar);
        return new SpokenLine(line.Clip, Seconds(from), LeadIn(first..last))
        {
            Against = LeadIn(weakest.Of) < weakest.Bar ? others.MaxBy(sound => Energy(Heard(sound), weakest.Of))?.Clip : null,
            Lost = lost is var (start, end) ? (Seconds(start - from), Seconds(end - from)) : null,
            IsBrokenOff = lost is var (begin, _) && round.WasTouched(from, begin),
        };

        float[] Heard(params RecordedSound[] sounds) => Band.Filter(round.Recording.Mix(sounds, from, to));
        double LeadIn(Range part) => 10 * Math.Log10(Energy(own, part) / Energy(rest, part));
        bool IsSound(float sample) => Math.Abs(sample) >= loudest * Silence;

        static double Energy(float[] samples, Range part) => samples[part].Sum(static sample => (double)sample * sample) + 1e-9;
        static double Seconds(int samples) => (double)samples / Recorder.Rate;
    }
}
