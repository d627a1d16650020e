namespace Orlenta.Engine;

/// <summary>One playing of a clip as a <see cref="Recorder"/> notes it.</summary>
public sealed class RecordedSound : IPlayback
{
    bool isStopped;

    internal RecordedSound(Clip clip, Clip? then, int skipped, int firstFrame) =>
        (Clip, Then, Skipped, FirstFrame) = (clip, then, skipped, firstFrame);

    public Clip Clip { get; }
    public Clip? Then { get; }

    public float Volume { get; set; }
    public float Late { get; set; }

    internal int Skipped { get; }
    internal int FirstFrame { get; }

    /// <summary>At the end of each frame, to which it slides.</summary>
    internal List<float> Volumes { get; } = [];

    public void Stop() => isStopped = true;

    internal void Step()
    {
        if (!isStopped) Volumes.Add(Volume);
    }
}
