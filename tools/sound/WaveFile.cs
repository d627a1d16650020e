/*
 * Mixes all sounds of a recording over its whole length and writes a header, then the samples, 16
 * bits each.
 */
namespace Orlenta.Tools;

/// <summary>A sound file that any program plays.</summary>
public static class WaveFile
{
    /// <summary>
    /// Plain and FrameSize have to stay shorts: the type decides how many bytes the writer puts
    /// into the header.
    /// </summary>
    const short Plain = 1, SampleSize = sizeof(short), FrameSize = SampleSize * Recorder.Sides;

    public static void Save(Recorder recording, string file)
    {
        var mix = recording.Mix(recording.Sounds, 0, recording.Length);
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        // Counts the bytes after this field: 8 + 4 + 16 + 4 + 4 of header, then the samples.
        writer.Write(36 + mix.Length * SampleSize);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(Plain);
        writer.Write((short)Recorder.Sides);
        writer.Write(Recorder.Rate);
        writer.Write(Recorder.Rate * FrameSize);
        writer.Write(FrameSize);
        writer.Write((short)(SampleSize * 8));
        writer.Write("data"u8);
        writer.Write(mix.Length * SampleSize);
        // Clamped first, as a louder sample would not fit a short.
        foreach (var sample in mix) writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
