namespace Orlenta.Engine;

/// <summary>One playing of a clip, on real time.</summary>
sealed class Sounding(Source source, Clip clip, float from, bool loop, float volume)
{
    double began = source.World.RealTime - from;
    double? heldAt;
    bool isStopped;
    IPlayback? playback;

    public Source Source => source;
    public Clip Clip => clip;
    public bool IsHeld => heldAt != null;
    public bool IsAudible { get => field && !IsOver; private set; }
    public bool IsOver => isStopped || (!loop && !IsHeld && source.World.HasReached(began + clip.Length, Clock.Real));
    public float Time => clip.Length > 0 ? (float)(((heldAt ?? source.World.RealTime) - began) % clip.Length) : 0;

    public void Hold()
    {
        if (!IsOver) heldAt ??= source.World.RealTime;
    }

    public void GoOn()
    {
        began += source.World.RealTime - heldAt ?? 0;
        heldAt = null;
    }

    public void Stop()
    {
        isStopped = true;
        Silence();
    }

    public void Update(ISpeaker? speaker, bool mayBeHeard)
    {
        if (IsOver) return;
        IsAudible = mayBeHeard && !IsHeld;
        if (!IsAudible) Silence();
        else if (playback == null) playback = speaker?.Play(clip, Time, loop, volume * source.Volume);
        else playback.Volume = volume * source.Volume;
    }

    void Silence()
    {
        playback?.Stop();
        playback = null;
    }
}
