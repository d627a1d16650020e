namespace Orlenta.Shell;

/// <summary>The current child's two switches. Every source follows one by itself, so nobody asks before a sound.</summary>
public static class AudioManager
{
    /// <summary>Raised whenever a switch is set or loaded, also to the value it had.</summary>
    public static readonly PerWorldEvent<bool> OnSoundStatusChangedEvent = new(), OnMusicStatusChangedEvent = new();

    public static bool SoundStatus => World.Current.Sound.IsOn(Bus.Effects);
    public static bool MusicStatus => World.Current.Sound.IsOn(Bus.Music);

    /// <summary>Takes both switches from the current child's document.</summary>
    public static void initAudioStatus()
    {
        Follow(ChildSetting.LetterSound);
        Follow(ChildSetting.BackgroundSound);
    }

    /// <summary>Both switches as they were last. The loading scene greets before any child's document is read.</summary>
    public static void RecallStatus()
    {
        World.Current.Sound.Switch(Bus.Effects, Device.HadSound.Value);
        World.Current.Sound.Switch(Bus.Music, Device.HadMusic.Value);
    }

    public static void SetSoundStatus(bool on) => ChildSetting.LetterSound.Value = on;
    public static void SetMusicStatus(bool on) => ChildSetting.BackgroundSound.Value = on;
    public static void ToggleSoundStatus() => SetSoundStatus(!SoundStatus);
    public static void ToggleMusicStatus() => SetMusicStatus(!MusicStatus);

    /// <summary>
    /// For a film or a spoken message that a grown-up has started: it is heard whatever the child's switches say, and without
    /// music. The settings stay as they are.
    /// </summary>
    public static void StopBackgroundMusicinOurStory()
    {
        World.Current.Sound.Switch(Bus.Music, on: false);
        World.Current.Sound.Switch(Bus.Effects, on: true);
    }

    public static void StartBackgroundMusicinOurStory() => initAudioStatus();

    /// <summary>Does what a setting of the child says, if it is one of the two.</summary>
    internal static void Follow(ChildFlag setting)
    {
        if (setting == ChildSetting.LetterSound) Switch(Bus.Effects, OnSoundStatusChangedEvent, Device.HadSound, setting.Value);
        if (setting == ChildSetting.BackgroundSound) Switch(Bus.Music, OnMusicStatusChangedEvent, Device.HadMusic, setting.Value);
    }

    static void Switch(Bus bus, PerWorldEvent<bool> changed, DeviceFlag last, bool on)
    {
        World.Current.Sound.Switch(bus, last.Value = on);
        changed.Raise(on);
    }
}
