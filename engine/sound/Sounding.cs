namespace Orlenta.Engine;

/// <summary>One playing of a clip, on real time. What <paramref name="then"/> names follows it, and repeats.</summary>
sealed class Sounding(Mixer mixer, Source source, Clip clip, Clip? then, float from)
{
    public const float FadeTime = 0.15f;

    const float MusicFadeTime = 0.6f;

    // What passes is left out when the card answers later: it would belong to something that is long gone.
    const float LongestWait = 0.5f;

    // Slower down, all else would cover the first sound of a word; faster up, it would pump.
    const float StepBackTime = 0.08f, ReturnTime = 1.2f;

    readonly Level firstLevel = mixer.LevelOf(clip), thenLevel = mixer.LevelOf(then ?? clip);
    double began = mixer.World.RealTime - from;
    double? heldAt;
    bool isStopped, hasGivenWay, isBeneathSpeech;
    IPlayback? playback;

    // Speech begins when room has been made for it.
    float delay = mixer.LevelOf(clip).Bus == Bus.Speech ? StepBackTime : 0;

    // Since it could have been heard, while no card answers.
    float waited;

    // From 0 to 1, while it fades.
    float presence;

    // In decibels.
    float stepBack;

    public Source Source => source;
    public Clip Clip => HasPassedOn ? then! : clip;
    public Level Level => HasPassedOn ? thenLevel : firstLevel;

    /// <summary>Who chatters: the folder that the clip lies in.</summary>
    public string? Speaker { get; } = Path.GetDirectoryName(clip.Path);

    public bool IsHeld => heldAt != null;

    /// <summary>For the game, which doesn't notice whether it was heard.</summary>
    public bool IsOver => isStopped || HasReached(clip.Length);

    /// <summary>It will not be heard again.</summary>
    public bool IsSilent => isStopped || hasGivenWay || HasReached(delay + clip.Length);

    /// <summary>It is over, and has faded out.</summary>
    public bool IsGone => IsOver && IsSilent && playback == null;

    /// <summary>What the last step let be heard, or promised to.</summary>
    public Clip? Heard { get; private set; }

    public float SecondsLeft => (float)(delay + clip.Length - Elapsed);
    public float Time => HasPassedOn ? (float)((Elapsed - clip.Length) % then!.Length) : (float)Elapsed;

    /// <summary>See <see cref="IPlayback.Late"/>.</summary>
    public float Late => playback?.Late ?? 0;

    double Elapsed => (heldAt ?? mixer.World.RealTime) - began;
    bool HasPassedOn => then != null && Elapsed >= clip.Length;

    float WayBack => (mixer.Speech, Level.Bus) switch
    {
        (null, _) or (_, Bus.Speech) => 0,
        (_, Bus.Chatter) when !isBeneathSpeech => 0,
        (var speech, Bus.Effects or Bus.Chatter) => Level.Gain - Level.UnderSpeech - speech.UnderSpeech,
        _ => Level.Gain - Level.UnderSpeech,
    };

    float Volume => source.Volume * presence * MathF.Pow(10, (Level.Gain - stepBack) / 20);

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

    /// <summary>It is silent from now on, or from the start; its time goes on.</summary>
    public void GiveWay() => hasGivenWay = true;

    /// <summary>Speech begins over it: what is still heard of it is soft.</summary>
    public void SinkBeneathSpeech() => isBeneathSpeech = true;

    public void WaitFor(float seconds) => delay = Math.Max(delay, seconds);

    public void Update(float seconds)
    {
        Heard = mixer.MayBeHeard(this) ? Clip : null;
        if (mixer.HasNoCard) playback = null;
        if (playback == null)
        {
            if (Heard == null) waited = 0;
            else if (Elapsed + seconds > delay) Begin(seconds);
        }
        else if (!isStopped && HasReached(delay + clip.Length)) playback = null;
        else if (Heard == null && presence == 0)
        {
            playback.Stop();
            playback = null;
        }
        else
        {
            var fade = seconds / (Level.Bus is Bus.Music or Bus.Tune ? MusicFadeTime : FadeTime);
            presence = Math.Clamp(presence + (Heard != null ? fade : -fade), 0, 1);
            StepBack(seconds);
            playback.Volume = Volume;
        }
    }

    // What began since the last step is heard from its start; what goes on in its middle fades in.
    void Begin(float seconds)
    {
        if (mixer.HasNoCard)
        {
            // What was heard before goes on later.
            if (presence == 0) waited += seconds;
            return;
        }
        var isLate = waited > LongestWait;
        if (isLate && IsPassing)
        {
            GiveWay();
            return;
        }
        if (!isLate) delay += waited;
        var isNew = Time - delay < 2 * seconds;
        (presence, stepBack, waited) = (isNew ? 1 : 0, WayBack, 0);
        playback = mixer.Speaker?.Play(Clip, then, isNew ? 0 : Time - delay, Volume);
    }

    void StepBack(float seconds)
    {
        if (WayBack > stepBack) stepBack = Math.Min(WayBack, stepBack + WayBack * seconds / StepBackTime);
        else if (!StaysBack) stepBack = Math.Max(WayBack, stepBack - (Level.Gain - Level.UnderSpeech) * seconds / ReturnTime);
    }

    // A blow or splash would jump up in its middle.
    bool StaysBack => Level.Bus == Bus.Effects && then == null;

    bool IsPassing => then == null && Level.Bus is not (Bus.Music or Bus.Tune);

    bool HasReached(float time) => then == null && !IsHeld && mixer.World.HasReached(began + time, Clock.Real);
}
