/*
 * Decodes a clip piece by piece into interleaved floats and, where its rate differs from the
 * wanted one, interpolates them; Recorder keeps the result for mixing.
 */
using System.Buffers.Binary;

namespace Orlenta.Engine;

/// <summary>A whole clip as stereo samples at one rate.</summary>
static class Samples
{
    const int Sides = Recorder.Sides;

    public static float[] Of(Clip clip, int rate)
    {
        using var reader = new ClipReader(clip, then: null, from: 0);
        var all = new List<float>((int)(clip.Length * reader.Rate + 1) * Sides);
        // Filled counts bytes, two to a sample; an empty piece ends the clip.
        for (reader.ReadPiece(); reader.Filled > 0; reader.ReadPiece())
            for (var i = 0; i < reader.Filled; i += sizeof(short))
                all.Add(BinaryPrimitives.ReadInt16LittleEndian(reader.Piece.AsSpan(i)) / (float)short.MaxValue);
        return reader.Rate == rate ? [.. all] : Resampled(all, (double)reader.Rate / rate);
    }

    // A windowed sinc, because a plain line between the samples would dull an s.
    static float[] Resampled(List<float> samples, double step)
    {
        const int Reach = 8;
        var (last, result) = (samples.Count / Sides - 1, new float[(int)(samples.Count / Sides / step) * Sides]);
        for (var i = 0; i < result.Length; i += Sides)
        {
            // From 48000 to 44100 the step is about 1.088, so frame 100 lies at 108.84 and draws
            // on frames 101 to 116.
            var place = i / Sides * step;
            for (var at = Math.Max(0, (int)place - Reach + 1); at <= Math.Min(last, (int)place + Reach); at++)
            {
                var x = Math.PI * (place - at);
                // At x = 0 the sinc would be 0 / 0; the cosine brings the weight down to zero 8
                // frames away, where the sum breaks off.
                var weight = x == 0 ? 1 : Math.Sin(x) / x * (0.5 + 0.5 * Math.Cos(x / Reach));
                for (var side = 0; side < Sides; side++) result[i + side] += (float)(samples[at * Sides + side] * weight);
            }
        }
        return result;
    }
}
