namespace Orlenta.Engine;

/// <summary>The switch that a source follows.</summary>
public enum Bus { Effects, Music }

/// <summary>All that sounds in a world. What is switched off keeps its time in silence.</summary>
public sealed class Mixer(World world)
{
    readonly List<Sounding> all = [];
    readonly HashSet<Bus> switchedOff = [];

    /// <summary>A clip became audible.</summary>
    public event Action<Clip>? Played;

    public ISpeaker? Speaker { get; set; }

    /// <summary>What can be heard now.</summary>
    public IEnumerable<Clip> Audible => all.Where(sound => sound.IsAudible).Select(sound => sound.Clip);

    public bool IsOn(Bus bus) => !switchedOff.Contains(bus);

    public void Switch(Bus bus, bool on)
    {
        if (on) switchedOff.Remove(bus);
        else switchedOff.Add(bus);
        Step();
    }

    internal Sounding Start(Source source, Clip clip, float from, bool loop, float volume)
    {
        var sound = new Sounding(source, clip, from, loop, volume);
        all.Add(sound);
        Update(sound);
        return sound;
    }

    internal bool IsPlaying(Source source)
    {
        foreach (var sound in all)
            if (ReferenceEquals(sound.Source, source) && !sound.IsOver && !sound.IsHeld) return true;
        return false;
    }

    internal void Stop(Source source)
    {
        foreach (var sound in all)
            if (ReferenceEquals(sound.Source, source)) sound.Stop();
    }

    internal void Step()
    {
        for (var i = 0; i < all.Count; i++) Update(all[i]);
        all.RemoveAll(static sound => sound.IsOver);
    }

    void Update(Sounding sound)
    {
        var wasAudible = sound.IsAudible;
        sound.Update(Speaker, mayBeHeard: IsOn(sound.Source.Bus) && !world.IsPaused && !world.IsQuitting);
        if (sound.IsAudible && !wasAudible) Played?.Invoke(sound.Clip);
    }
}
