namespace Orlenta.Shell;

/// <summary>The current child's two switches. Every source follows one by itself, so nobody asks before a sound.</summary>
public static class AudioManager
{
    const string SoundKey = ChildDocument.SoundPreference, MusicKey = ChildDocument.MusicPreference;

    /// <summary>Raised whenever a switch is set or loaded, also to the value it had.</summary>
    public static readonly PerWorldEvent<bool> OnSoundStatusChangedEvent = new(), OnMusicStatusChangedEvent = new();

    public static bool SoundStatus => World.Current.Sound.IsOn(Bus.Effects);
    public static bool MusicStatus => World.Current.Sound.IsOn(Bus.Music);

    /// <summary>Takes both switches from the current child's document.</summary>
    public static void initAudioStatus()
    {
        Switch(Bus.Effects, IsStoredOn(SoundKey));
        Switch(Bus.Music, IsStoredOn(MusicKey));
    }

    public static void SetSoundStatus(bool on) => Store(SoundKey, Bus.Effects, on);
    public static void SetMusicStatus(bool on) => Store(MusicKey, Bus.Music, on);
    public static void ToggleSoundStatus() => SetSoundStatus(!SoundStatus);
    public static void ToggleMusicStatus() => SetMusicStatus(!MusicStatus);

    /// <summary>Silences the music for a film or a spoken message. The child's setting stays as it is.</summary>
    public static void StopBackgroundMusicinOurStory() => World.Current.Sound.Switch(Bus.Music, on: false);

    public static void StartBackgroundMusicinOurStory() => Switch(Bus.Music, IsStoredOn(MusicKey));

    static bool IsStoredOn(string key) => xdocument_handling.StudentData.GetPrefsValueInt(key) == 1;

    static void Store(string key, Bus bus, bool on)
    {
        xdocument_handling.StudentData.SetPrefsValue(key, on ? 1 : 0);
        Switch(bus, on);
    }

    static void Switch(Bus bus, bool on)
    {
        World.Current.Sound.Switch(bus, on);
        (bus == Bus.Music ? OnMusicStatusChangedEvent : OnSoundStatusChangedEvent).Raise(on);
    }
}
