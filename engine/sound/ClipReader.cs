using System.Buffers.Binary;
using NVorbis;

namespace Orlenta.Engine;

/// <summary>Reads a clip piece by piece as 16-bit samples. A loop goes on inside a piece, so it has no joint.</summary>
sealed class ClipReader : IDisposable
{
    const int PiecesPerSecond = 2, LongestPageSeconds = 5;

    readonly VorbisReader reader;
    readonly bool loop;
    readonly float[] samples;

    public ClipReader(Clip clip, float from, bool loop)
    {
        (reader, this.loop) = (new VorbisReader(clip.File), loop);
        samples = new float[Rate / PiecesPerSecond * Channels];
        Piece = new byte[samples.Length * sizeof(short)];
        SkipTo((long)(from * Rate));
    }

    public int Rate => reader.SampleRate;
    public int Channels => reader.Channels;
    public byte[] Piece { get; }

    /// <summary>How many bytes of the piece were filled last; none at the end.</summary>
    public int Filled { get; private set; }

    public void ReadPiece()
    {
        var count = reader.ReadSamples(samples);
        while (loop && count < samples.Length && reader.TotalSamples > 0)
        {
            reader.SeekTo(0);
            count += reader.ReadSamples(samples.AsSpan(count));
        }
        for (var i = 0; i < count; i++)
            BinaryPrimitives.WriteInt16LittleEndian(Piece.AsSpan(i * sizeof(short)), (short)(samples[i] * short.MaxValue));
        Filled = count * sizeof(short);
    }

    public void Dispose() => reader.Dispose();

    // The decoder fails to seek into a file's last page, so the way there is read.
    void SkipTo(long sample)
    {
        var safe = Math.Clamp(reader.TotalSamples - LongestPageSeconds * Rate, 0, sample);
        if (safe > 0) reader.SeekTo(safe);
        for (var left = (int)(sample - safe) * Channels; left > 0; left -= samples.Length)
            reader.ReadSamples(samples.AsSpan(0, Math.Min(left, samples.Length)));
    }
}
