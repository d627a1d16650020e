namespace Orlenta.Engine;

/// <summary>All that sounds in a world. What is not heard keeps its time in silence.</summary>
public sealed class Mixer
{
    // Whoever speaks waits so long for speech to end. After that speech breaks a line off, since the child has gone on, and
    // chatter is left out. For chatter speech never waits, but so short a rest of it may end beneath.
    const float Patience = 0.5f;

    // So long a film waits for a sound card.
    const float PatienceWithCard = 3;

    // All else stays back until it is sure that no more is said.
    const float PauseAfterSpeech = 0.3f;

    readonly List<Sounding> all = [];
    readonly HashSet<Bus> switchedOff = [];
    readonly MixTable table;

    // So many had begun before this frame.
    int known;

    float sinceSpeech, sinceCard;

    internal Mixer(World world) => (World, table) = (world, MixTable.Of(world));

    /// <summary>A clip became audible.</summary>
    public event Action<Clip>? Played;

    public ISpeaker? Speaker { get; set; }

    /// <summary>What can be heard now.</summary>
    public IEnumerable<Clip> Audible => all.Take(known).Where(MayBeHeard).Select(sound => sound.Clip);

    internal World World { get; }

    internal bool HasNoCard => Speaker is { IsReady: false };

    /// <summary>
    /// What keeps step with pictures begins anew in this frame: a card may answer at any moment, or a late one has just done so.
    /// </summary>
    internal bool BeginsAnew => HasNoCard ? sinceCard < PatienceWithCard : sinceCard > 0;

    /// <summary>The speech that all else makes room for.</summary>
    internal Level? Speech { get; private set; }

    /// <summary>Voices and tunes follow the switch of the effects.</summary>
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

    /// <summary>It goes on while the world is paused, so that what sounds can fade out.</summary>
    internal void Step(float seconds)
    {
        for (var i = known; i < all.Count; i++)
            if (MayBeHeard(all[i])) Admit(all[i]);
        known = all.Count;
        sinceCard = HasNoCard ? sinceCard + seconds : 0;
        FindSpeech(seconds);
        for (var i = 0; i < known; i++)
        {
            var before = all[i].Heard;
            all[i].Update(seconds);
            if (all[i].Heard is { } clip && clip != before) Played?.Invoke(clip);
        }
        known -= all.RemoveAll(static sound => sound.IsGone);
        Speaker?.Step(seconds);
    }

    internal bool MayBeHeard(Sounding sound) =>
        !sound.IsSilent && !sound.IsHeld && IsOn(sound.Level.Bus) && !World.IsPaused && !World.IsQuitting;

    // Speech silences chatter and waits its turn; friends chatter together, but nobody about two things at once.
    // Two doubles that begin together would only be louder than one.
    void Admit(Sounding newcomer)
    {
        for (var i = 0; all[i] != newcomer; i++)
        {
            var other = all[i];
            if (!MayBeHeard(other)) continue;
            if (i >= known && other.Clip == newcomer.Clip)
            {
                newcomer.GiveWay();
                return;
            }
            switch (newcomer.Level.Bus, other.Level.Bus)
            {
                case (Bus.Speech or Bus.Chatter, Bus.Speech) when other.SecondsLeft <= Patience:
                    newcomer.WaitFor(other.SecondsLeft);
                    break;
                case (Bus.Speech, Bus.Speech):
                    newcomer.WaitFor(Sounding.FadeTime);
                    other.GiveWay();
                    break;
                case (Bus.Speech, Bus.Chatter):
                    other.SinkBeneathSpeech();
                    if (other.SecondsLeft > Patience || other.Speaker == newcomer.Speaker) other.GiveWay();
                    break;
                case (Bus.Chatter, Bus.Chatter) when other.Speaker == newcomer.Speaker:
                    other.GiveWay();
                    break;
                case (Bus.Chatter, Bus.Speech):
                    newcomer.GiveWay();
                    break;
            }
        }
    }

    void FindSpeech(float seconds)
    {
        sinceSpeech += seconds;
        if (sinceSpeech > PauseAfterSpeech) Speech = null;
        foreach (var sound in all)
            if (sound.Level.Bus == Bus.Speech && MayBeHeard(sound)) (Speech, sinceSpeech) = (sound.Level, 0);
    }
}
