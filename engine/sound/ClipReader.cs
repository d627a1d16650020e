using System.Buffers.Binary;
using NVorbis;

namespace Orlenta.Engine;

/// <summary>
/// Reads a clip, and what follows it, piece by piece as 16-bit stereo. A mono sound goes to both sides: left to the sound
/// library it would be placed in space, and be softer than a stereo one.
/// </summary>
sealed class ClipReader : IDisposable
{
    const int PiecesPerSecond = 2, LongestPageSeconds = 5, Sides = 2;

    readonly Clip? then;
    readonly float[] samples;
    Clip current;
    VorbisReader reader;

    public ClipReader(Clip clip, Clip? then, float from)
    {
        (reader, current, this.then) = (new VorbisReader(clip.File), clip, then);
        samples = new float[Rate / PiecesPerSecond * reader.Channels];
        Piece = new byte[Rate / PiecesPerSecond * Sides * sizeof(short)];
        SkipTo((long)(from * Rate));
    }

    public int Rate => reader.SampleRate;
    public byte[] Piece { get; }

    /// <summary>How many bytes of the piece were filled last; none at the end.</summary>
    public int Filled { get; private set; }

    public void ReadPiece()
    {
        var count = reader.ReadSamples(samples);
        while (then != null && count < samples.Length && reader.TotalSamples > 0)
        {
            Begin(then);
            count += reader.ReadSamples(samples.AsSpan(count));
        }
        var copies = Sides / reader.Channels;
        for (var i = 0; i < count * copies; i++)
            BinaryPrimitives.WriteInt16LittleEndian(Piece.AsSpan(i * sizeof(short)), (short)(samples[i / copies] * short.MaxValue));
        Filled = count * copies * sizeof(short);
    }

    public void Dispose() => reader.Dispose();

    // What follows a clip is of the same rate and has as many sides.
    void Begin(Clip clip)
    {
        if (clip == current)
        {
            reader.SeekTo(0);
            return;
        }
        reader.Dispose();
        (reader, current) = (new VorbisReader(clip.File), clip);
    }

    // The decoder fails to seek into a file's last page, so the way there is read.
    void SkipTo(long sample)
    {
        var safe = Math.Clamp(reader.TotalSamples - LongestPageSeconds * Rate, 0, sample);
        if (safe > 0) reader.SeekTo(safe);
        for (var left = (int)(sample - safe) * reader.Channels; left > 0; left -= samples.Length)
            reader.ReadSamples(samples.AsSpan(0, Math.Min(left, samples.Length)));
    }
}
