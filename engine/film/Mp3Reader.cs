/*
 * Turns MP3 frames into samples through a buffer of one decoded frame: Read copies from it and has
 * DecodeNext refill it once it is used up. SeekTo fills the same buffer, so reading goes on from
 * there. Positions given from outside leave out the lead-in.
 */
using NLayer;

namespace Orlenta.Engine;

/// <summary>Decodes the sound of a film from its frames, which lets it begin at exactly any sample.</summary>
sealed class Mp3Reader : ISoundReader
{
    // A frame borrows from those before it, and without them comes out silent.
    const int FramesBorrowedFrom = 10;

    readonly byte[][] frames;
    readonly int leadIn;
    readonly Mp3Frame first;
    readonly float[] decoded;
    MpegFrameDecoder decoder = new();
    /// <summary>
    /// The next frame to decode, and how many values of the buffer are handed out, both sides
    /// counted.
    /// </summary>
    int next, taken;

    public Mp3Reader(byte[][] frames, int leadIn)
    {
        (this.frames, this.leadIn, first) = (frames, leadIn, new Mp3Frame(frames[0]));
        if (!first.IsSound) throw new InvalidDataException("The sound is of another coding.");
        decoded = new float[first.SampleCount * Sides];
        SeekTo(0);
    }

    public int Rate => first.SampleRate;
    public int Sides => first.ChannelMode == MpegChannelMode.Mono ? 1 : 2;
    public long Length => (long)frames.Length * first.SampleCount - leadIn;

    public int Read(Span<float> samples)
    {
        var count = 0;
        while (count < samples.Length && (taken < decoded.Length || DecodeNext()))
        {
            var part = decoded.AsSpan(taken, Math.Min(decoded.Length - taken, samples.Length - count));
            part.CopyTo(samples[count..]);
            (count, taken) = (count + part.Length, taken + part.Length);
        }
        return count;
    }

    public void SeekTo(long sample)
    {
        var (frame, rest) = Math.DivRem(sample + leadIn, first.SampleCount);
        decoder = new();
        next = (int)Math.Max(0, frame - FramesBorrowedFrom);
        while (next <= frame && DecodeNext()) { }
        // With a lead-in of 1105, sample 0 lies in frame 0 with rest 1105, so stereo skips 2210
        // values. Past the last frame the buffer counts as used up, and Read returns 0.
        taken = next > frame ? (int)rest * Sides : decoded.Length;
    }

    public void Dispose() { }

    bool DecodeNext()
    {
        if (next >= frames.Length) return false;
        // A frame that the decoder can't fill would otherwise repeat the one before.
        Array.Clear(decoded);
        decoder.DecodeFrame(new Mp3Frame(frames[next++]), decoded, 0);
        taken = 0;
        return true;
    }
}
