namespace Orlenta.Modes.Sentences;

/// <summary>What sounds in the sentences game, words and all. Switched off, it is silent, whatever still happens.</summary>
public sealed class SentenceSounds : Component
{
    public Clip RightAnswer { get; set; } = null!;
    public Clip WrongAnswer { get; set; } = null!;
    public Clip WordEntry { get; set; } = null!;
    public Clip ObjectAppear { get; set; } = null!;
    public Clip CutScene { get; set; } = null!;

    /// <summary>The last word of a sentence has its full stop on the log.</summary>
    public static string WithoutStop(string word) => word.TrimEnd('.');

    public void Play(Clip? clip) => Get<Source>()!.PlayOnce(clip);
    public void Play(Clip clip, float delay) => After(delay, () => Play(clip));
}
