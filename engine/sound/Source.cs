namespace Orlenta.Engine;

/// <summary>Plays one main clip and any number of sounds over it. A missing or damaged clip is silence of length zero.</summary>
public sealed class Source : Component
{
    Sounding? main;

    public Clip? Clip { get; set; }
    public bool Loop { get; set; }
    public bool PlayOnEnable { get; set; }

    /// <summary>Changes by <see cref="Fade"/> alone: how loud a clip is, the mix table says.</summary>
    public float Volume { get; private set; } = 1;

    /// <summary>The main clip or a sound over it is under way, audible or not.</summary>
    public bool IsPlaying => World.Sound.IsPlaying(this);

    /// <summary>How far the main clip has come.</summary>
    public float Time => main is { IsOver: false } ? main.Time : 0;

    /// <summary>The same for what can be heard: a busy machine begins a clip late.</summary>
    internal float HeardTime => main is { IsOver: false } ? Math.Max(0, main.Time - main.Late) : 0;

    /// <summary>Starts the main clip anew.</summary>
    public void Play() => Play(Clip);

    /// <summary>Replaces the main clip. What is to come <paramref name="then"/> follows without a joint, and repeats.</summary>
    public void Play(Clip? clip, float from = 0, Clip? then = null)
    {
        Clip = clip;
        main?.Stop();
        (clip, then) = (Sound(clip), Sound(then ?? (Loop ? clip : null)));
        main = IsOn && (clip ?? then) is { } first ? World.Sound.Start(this, first, then, from) : null;
    }

    public void PlayOnce(Clip? clip)
    {
        if (IsOn && Sound(clip) is { } sound) World.Sound.Start(this, sound, null, 0);
    }

    public void Pause() => main?.Hold();
    public void Resume() => main?.GoOn();
    public void Stop() => World.Sound.Stop(this);

    public Glide Fade(float volume, float seconds) =>
        Object.Change("volume", () => Volume, value => Volume = value, volume, seconds);

    protected override void Enable()
    {
        if (PlayOnEnable) Play();
    }

    protected override void Disable() => Stop();

    static Clip? Sound(Clip? clip) => clip is { Length: > 0 } ? clip : null;
}
