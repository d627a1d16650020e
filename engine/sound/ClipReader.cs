using System.Buffers.Binary;

namespace Orlenta.Engine;

/// <summary>
/// Reads a clip, and what follows it, piece by piece as 16-bit stereo. A mono sound goes to both sides: left to the sound
/// library it would be placed in space, and be softer than a stereo one.
/// </summary>
sealed class ClipReader : IDisposable
{
    const int PiecesPerSecond = 2, Sides = 2;

    readonly Clip? then;
    readonly float[] samples;
    Clip current;
    ISoundReader reader;

    public ClipReader(Clip clip, Clip? then, float from)
    {
        (reader, current, this.then) = (clip.Open(), clip, then);
        samples = new float[Rate / PiecesPerSecond * reader.Sides];
        Piece = new byte[Rate / PiecesPerSecond * Sides * sizeof(short)];
        if (from > 0) reader.SeekTo((long)(from * Rate));
    }

    public int Rate => reader.Rate;
    public byte[] Piece { get; }

    /// <summary>How many bytes of the piece were filled last; none at the end.</summary>
    public int Filled { get; private set; }

    public double Seconds => (double)Filled / (Rate * Sides * sizeof(short));

    public void ReadPiece()
    {
        var (count, more) = (reader.Read(samples), 1);
        // A damaged loop may have nothing to read.
        while (then != null && count < samples.Length && more > 0)
        {
            Begin(then);
            count += more = reader.Read(samples.AsSpan(count));
        }
        var copies = Sides / reader.Sides;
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
        (reader, current) = (clip.Open(), clip);
    }
}
