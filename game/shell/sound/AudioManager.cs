namespace Orlenta;

/// <summary>The current child's two switches. Every source follows one of them by itself, so nobody asks before a sound.</summary>
public static class AudioManager
{
    public static readonly PerWorldEvent<bool> OnSoundStatusChangedEvent = new(), OnMusicStatusChangedEvent = new();

    public static bool SoundStatus => World.Current.Sound.IsOn(Bus.Effects);
    public static bool MusicStatus => World.Current.Sound.IsOn(Bus.Music);

    public static void SetSoundStatus(bool on)
    {
        World.Current.Sound.Switch(Bus.Effects, on);
        OnSoundStatusChangedEvent.Raise(on);
    }

    public static void SetMusicStatus(bool on)
    {
        World.Current.Sound.Switch(Bus.Music, on);
        OnMusicStatusChangedEvent.Raise(on);
    }
}
