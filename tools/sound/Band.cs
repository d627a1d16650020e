namespace Orlenta.Tools;

/// <summary>Keeps what lies between two frequencies of a stereo sound: where speech is told apart, from its vowels to its s.</summary>
public static class Band
{
    const double Low = 300, High = 12000;

    // Two steps of each kind make a filter of fourth order that is flat in between.
    static readonly double[] steepness = [0.5412, 1.3066];

    public static float[] Filter(float[] samples)
    {
        var result = (float[])samples.Clone();
        foreach (var q in steepness)
        {
            Pass(result, Low, q, isHigh: true);
            Pass(result, High, q, isHigh: false);
        }
        return result;
    }

    static void Pass(float[] samples, double frequency, double q, bool isHigh)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * frequency / Recorder.Rate);
        var (alpha, middle) = (sin / (2 * q), isHigh ? -1 - cos : 1 - cos);
        var (side, norm) = (Math.Abs(middle) / 2, 1 + alpha);
        for (var first = 0; first < Recorder.Sides; first++)
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
            for (var i = first; i < samples.Length; i += Recorder.Sides)
            {
                double x = samples[i];
                var y = (side * (x + x2) + middle * x1 + 2 * cos * y1 - (1 - alpha) * y2) / norm;
                (x2, x1, y2, y1) = (x1, x, y1, y);
                samples[i] = (float)y;
            }
        }
    }
}
