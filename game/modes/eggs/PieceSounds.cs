namespace Orlenta.Modes.Eggs;

/// <summary>All that sounds on the meadow, words and all.</summary>
public sealed class PieceSounds : Component
{
    // Between an instruction and its word.
    const float Breath = 0.1f;

    public Clip InstructionSound { get; set; } = null!;
    public Clip EnterObjectSound { get; set; } = null!;
    public Clip RightSound { get; set; } = null!;
    public Clip WrongSound { get; set; } = null!;
    public Clip BoxOpenSound { get; set; } = null!;

    /// <summary>For every word of a run but the last.</summary>
    public Clip[] LevelCompleteSounds { get; set; } = [];

    public Clip CheersSound { get; set; } = null!;
    public Clip ConfettiSound { get; set; } = null!;

    public void Play(Clip? clip) => Get<Source>()!.PlayOnce(clip);

    /// <summary>Tells how long it takes. Without sound there is nothing to wait for.</summary>
    public float Say(Clip? clip)
    {
        if (clip == null || !World.Sound.IsOn(Bus.Effects)) return 0;
        Play(clip);
        return clip.Length + Breath;
    }
}
