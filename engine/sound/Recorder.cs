namespace Orlenta.Engine;

/// <summary>
/// Stands in for the sound card: it notes what a world plays and how loud, in whatever time the world runs, and mixes any part
/// of it afterwards. All samples are stereo, the left side first.
/// </summary>
public sealed class Recorder : ISpeaker
{
    public const int Rate = 44100, Sides = 2;

    readonly List<int> frames = [0];
    readonly Dictionary<Clip, float[]> read = [];
    double seconds;

    /// <summary>A test plays a card that is slow or gone.</summary>
    public bool IsReady { get; set; } = true;

    public List<RecordedSound> Sounds { get; } = [];

    /// <summary>Samples of each side.</summary>
    public int Length => frames[^1];

    public IPlayback Play(Clip clip, Clip? then, float from, float volume)
    {
        Sounds.Add(new RecordedSound(clip, then, (int)(from * Rate), firstFrame: frames.Count - 1) { Volume = volume });
        return Sounds[^1];
    }

    public void Step(float seconds)
    {
        this.seconds += seconds;
        frames.Add((int)(this.seconds * Rate));
        foreach (var sound in Sounds)
        {
            if (!IsReady) sound.Stop();
            sound.Step();
        }
    }

    /// <summary>What those sounds make together from one sample to another.</summary>
    public float[] Mix(IEnumerable<RecordedSound> sounds, int from, int to)
    {
        var mix = new float[(to - from) * Sides];
        foreach (var sound in sounds) Add(sound, mix, from);
        return mix;
    }

    /// <summary>When a sound begins and ends, in samples.</summary>
    public (int From, int To) Span(RecordedSound sound)
    {
        var (begin, end) = (frames[sound.FirstFrame], frames[sound.FirstFrame + sound.Volumes.Count]);
        return (begin, sound.Then == null ? Math.Min(end, begin - sound.Skipped + (int)(sound.Clip.Length * Rate)) : end);
    }

    void Add(RecordedSound sound, float[] mix, int from)
    {
        var (clip, then) = (Read(sound.Clip), sound.Then == null ? null : Read(sound.Then));
        var begin = frames[sound.FirstFrame];
        for (var i = 0; i < sound.Volumes.Count; i++)
        {
            var (frame, next) = (frames[sound.FirstFrame + i], frames[sound.FirstFrame + i + 1]);
            var (volume, change) = (sound.Volumes[Math.Max(0, i - 1)], sound.Volumes[i] - sound.Volumes[Math.Max(0, i - 1)]);
            for (var at = Math.Max(frame, from); at < Math.Min(next, from + mix.Length / Sides); at++)
            {
                var (samples, place) = (clip, (at - begin + sound.Skipped) * Sides);
                if (place >= clip.Length && then == null) return;
                if (place >= clip.Length) (samples, place) = (then!, (place - clip.Length) % then!.Length);
                var loudness = volume + change * (at - frame) / (next - frame);
                for (var side = 0; side < Sides; side++) mix[(at - from) * Sides + side] += samples[place + side] * loudness;
            }
        }
    }

    internal float[] Read(Clip clip) => read.TryGetValue(clip, out var samples) ? samples : read[clip] = Samples.Of(clip, Rate);
}
