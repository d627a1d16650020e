namespace Orlenta.Engine;

/// <summary>One playing of a clip, on real time. What <paramref name="then"/> names follows it, and repeats.</summary>
sealed class Sounding(Mixer mixer, Source source, Clip clip, Clip? then, float from)
{
    const float FadeTime = 0.15f, MusicFadeTime = 0.6f;

    readonly Level firstLevel = mixer.LevelOf(clip), thenLevel = mixer.LevelOf(then ?? clip);
    double began = mixer.World.RealTime - from;
    double? heldAt;
    bool isStopped;
    IPlayback? playback;
    float presence, room;

    public Source Source => source;
    public Clip Clip => HasPassedOn ? then! : clip;
    public Level Level => HasPassedOn ? thenLevel : firstLevel;

    /// <summary>Who chatters: the folder that the clip lies in.</summary>
    public string? Speaker { get; } =
        mixer.LevelOf(clip).Bus == Bus.Chatter ? Path.GetDirectoryName(clip.Path) : null;

    public bool IsHeld => heldAt != null;
    public bool IsOver => isStopped || HasEnded;
    public float Time => HasPassedOn ? (float)((Elapsed - clip.Length) % then!.Length) : (float)Elapsed;

    /// <summary>It had to be silent for another voice, and stays so to its end.</summary>
    public bool HasGivenWay { get; set; }

    /// <summary>What the last step let be heard.</summary>
    public Clip? Heard { get; private set; }

    /// <summary>Over, and faded out.</summary>
    public bool IsGone => IsOver && playback == null;

    double Elapsed => (heldAt ?? mixer.World.RealTime) - began;
    bool HasPassedOn => then is { Length: > 0 } && Elapsed >= clip.Length;
    bool HasEnded => then == null && !IsHeld && mixer.World.HasReached(began + clip.Length, Clock.Real);

    // It would jump up in the middle of one blow or splash.
    bool StaysBack => Level.Bus == Bus.Effects && then == null;

    public void Hold()
    {
        if (!IsOver) heldAt ??= mixer.World.RealTime;
    }

    public void GoOn()
    {
        began += mixer.World.RealTime - heldAt ?? 0;
        heldAt = null;
    }

    public void Stop() => isStopped = true;

    public void Update(float seconds)
    {
        Heard = mixer.MayBeHeard(this) ? Clip : null;
        if (HasEnded) playback = null;
        else if (Heard != null || playback != null) Sound(seconds);
    }

    void Sound(float seconds)
    {
        if (playback == null)
        {
            // What begins in its middle fades in.
            (presence, room) = (Time > 0 ? 0 : 1, mixer.IsSpeechHeard ? 1 : mixer.Room);
            playback = mixer.Speaker?.Play(Clip, then, Time, Volume);
        }
        else
        {
            var change = seconds / (Level.Bus == Bus.Music ? MusicFadeTime : FadeTime);
            presence = Math.Clamp(presence + (Heard != null ? change : -change), 0, 1);
            room = StaysBack ? Math.Max(room, mixer.Room) : mixer.Room;
            playback.Volume = Volume;
        }
        if (Heard != null || presence > 0) return;
        playback?.Stop();
        playback = null;
    }

    float Volume =>
        source.Volume * presence * MathF.Pow(10, float.Lerp(Level.Gain, Level.UnderSpeech, room) / 20);
}
