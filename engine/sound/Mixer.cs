namespace Orlenta.Engine;

/// <summary>All that sounds in a world. What is not heard keeps its time in silence.</summary>
public sealed class Mixer
{
    // Slower down, the rest would cover the first sound of a word; faster up, it would pump.
    const float StepBackTime = 0.08f, PauseAfterSpeech = 0.3f, ReturnTime = 1.2f;

    readonly List<Sounding> all = [];
    readonly HashSet<Bus> switchedOff = [];
    readonly MixTable table;
    float sinceSpeech = PauseAfterSpeech;

    internal Mixer(World world) => (World, table) = (world, MixTable.Of(world.Resources));

    /// <summary>A clip became audible.</summary>
    public event Action<Clip>? Played;

    public ISpeaker? Speaker { get; set; }

    /// <summary>What can be heard now.</summary>
    public IEnumerable<Clip> Audible => all.Where(MayBeHeard).Select(sound => sound.Clip);

    internal World World { get; }
    internal bool IsSpeechHeard => sinceSpeech == 0;

    /// <summary>How far all else has stepped back for speech, from 0 to 1.</summary>
    internal float Room { get; private set; }

    /// <summary>Voices follow the switch of the effects.</summary>
    public bool IsOn(Bus bus) => !switchedOff.Contains(bus == Bus.Music ? bus : Bus.Effects);

    public void Switch(Bus bus, bool on)
    {
        if (on) switchedOff.Remove(bus);
        else switchedOff.Add(bus);
    }

    public Level LevelOf(Clip clip) => table.LevelOf(clip);

    internal Sounding Start(Source source, Clip clip, Clip? then, float from)
    {
        var sound = new Sounding(this, source, clip, then, from);
        all.Add(sound);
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

    internal bool MayBeHeard(Sounding sound) =>
        !sound.IsOver && !sound.IsHeld && !sound.HasGivenWay && IsOn(sound.Level.Bus) && !World.IsPaused && !World.IsQuitting;

    /// <summary>It goes on while the world is paused, so that what sounds can fade out.</summary>
    internal void Step(float seconds)
    {
        LetOneSpeak();
        MakeRoom(seconds);
        for (var i = 0; i < all.Count; i++)
        {
            var before = all[i].Heard;
            all[i].Update(seconds);
            if (all[i].Heard is { } clip && clip != before) Played?.Invoke(clip);
        }
        all.RemoveAll(static sound => sound.IsGone);
        Speaker?.Step(seconds);
    }

    // Later speech ends earlier speech, any speech ends chatter, and nobody chatters about two things at once.
    void LetOneSpeak()
    {
        Sounding? speech = null;
        foreach (var sound in all)
            if (sound.Level.Bus == Bus.Speech && MayBeHeard(sound)) speech = sound;
        foreach (var sound in all)
        {
            if (!MayBeHeard(sound)) continue;
            sound.HasGivenWay = sound.Level.Bus switch
            {
                Bus.Speech => sound != speech,
                Bus.Chatter => speech != null || IsInterrupted(sound),
                _ => false,
            };
        }
    }

    bool IsInterrupted(Sounding chatter)
    {
        for (var i = all.Count - 1; all[i] != chatter; i--)
            if (all[i].Speaker == chatter.Speaker && MayBeHeard(all[i])) return true;
        return false;
    }

    void MakeRoom(float seconds)
    {
        var speaks = false;
        foreach (var sound in all) speaks |= sound.Level.Bus == Bus.Speech && MayBeHeard(sound);
        sinceSpeech = speaks ? 0 : sinceSpeech + seconds;
        var change = speaks ? seconds / StepBackTime : sinceSpeech > PauseAfterSpeech ? -seconds / ReturnTime : 0;
        Room = Math.Clamp(Room + change, 0, 1);
    }
}
