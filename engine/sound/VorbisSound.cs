using NVorbis;

namespace Orlenta.Engine;

/// <summary>The sound in an OGG file.</summary>
sealed class VorbisSound(string file) : ISoundReader
{
    const int LongestPageSeconds = 5;

    readonly VorbisReader reader = new(file);

    public int Rate => reader.SampleRate;
    public int Sides => reader.Channels;
    public long Length => reader.TotalSamples;

    public int Read(Span<float> samples) => reader.ReadSamples(samples);

    // The decoder fails to seek into a file's last page, so the way there is read.
    public void SeekTo(long sample)
    {
        var safe = Math.Clamp(Length - LongestPageSeconds * Rate, 0, sample);
        reader.SeekTo(safe);
        var skipped = new float[Rate];
        for (var left = (int)(sample - safe) * Sides; left > 0; left -= skipped.Length)
            Read(skipped.AsSpan(0, Math.Min(left, skipped.Length)));
    }

    public void Dispose() => reader.Dispose();
}
