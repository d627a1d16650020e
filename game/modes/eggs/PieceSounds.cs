using Orlenta.WordGame;

namespace Orlenta.Modes.Eggs;

/// <summary>All that sounds on the meadow, words and all.</summary>
public sealed class PieceSounds : Component
{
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

    public float Say(Clip? clip) => Get<Source>()!.Say(clip);
}
