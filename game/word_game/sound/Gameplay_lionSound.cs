/*
 * Plays sounds by clip path: spoken lines go to Voice, the clapping to Paws and the rest to
 * Effects. Effects carries passing sounds through PlayOnce and, beside them, one main clip set
 * with Play, so the propeller and the fireworks share that place. Delayed sounds wait as calls
 * made by After. Stop and Disable cancel them together, while DropLetterPraise cancels only the
 * letter praise.
 */
namespace Orlenta.WordGame;

/// <summary>The short sounds of the word-game screen: Zibbo's voice and moves, dolphins, curtain and rewards.</summary>
public sealed class Gameplay_lionSound : Singleton<Gameplay_lionSound>
{
    static readonly string[] wordPraises =
        ["Voice/zibbo/well-done", "Voice/zibbo/you-spelled-it", "Voice/zibbo/what-a-great-word"];

    /// <summary>
    /// Delay is in seconds and counts only in LetterDragPOsitiveWord; PraiseCatch takes the clip
    /// and speaks at once.
    /// </summary>
    static readonly (float Delay, string Clip)[] letterPraises =
    [
        (1.4f, "Voice/zibbo/fantastic"), (0.8f, "Voice/zibbo/marvellous"), (1.4f, "Voice/zibbo/outstanding"),
        (0.8f, "Voice/zibbo/perfect"), (1.4f, "Voice/zibbo/superb"), (0.8f, "Voice/zibbo/wonderful"),
    ];

    /// <summary>
    /// Neither is set back between words. The remainder picks the clip: with six letter praises, a
    /// count of 7 gives 7 % 6 = 1, "marvellous".
    /// </summary>
    int wordsPraised, lettersPraised;
    /// <summary>
    /// Kept so that the praise can be cancelled without touching other delayed sounds.
    /// </summary>
    DelayedCall? letterPraise;

    /// <summary>Its main clip is the one sound that goes on until it is stopped: the propeller or the fireworks.</summary>
    public Source Effects { get; set; } = null!;

    public Source Voice { get; set; } = null!;

    /// <summary>Apart from the effects, so that the clapping can end when the paws do something else.</summary>
    public Source Paws { get; set; } = null!;

    public void YouCanDoIt() => Say("Voice/zibbo/you-can-do-it");
    public void IBeleveInyou() => Say("Voice/zibbo/i-believe-in-you");
    public void WoWSound() => Say("Voice/zibbo/wow");
    public void LetterCompleteSound() => Say(wordPraises[wordsPraised++ % wordPraises.Length]);

    public void LetterDragPOsitiveWord()
    {
        // The first call waits 1.4 s for "fantastic", the second 0.8 s for "marvellous". The count
        // moves on even if the praise is dropped before it is heard.
        var (delay, clip) = letterPraises[lettersPraised++ % letterPraises.Length];
        letterPraise = After(delay, () => Say(clip));
    }

    /// <summary>
    /// Takes its turn from the same count as the dragged letters, so the two together go round the
    /// list.
    /// </summary>
    public void PraiseCatch() => Say(letterPraises[lettersPraised++ % letterPraises.Length].Clip);

    /// <summary>A quick child has taken the next letter, and should hear that one.</summary>
    public void DropLetterPraise() => letterPraise?.Cancel();

    public void LionSayingNo()
    {
        Say("Voice/zibbo/no-no");
        Play("Sound/touch/brick-slides-back");
    }

    public void PuZZleBrickFirstLetter() => Play("Sound/music/letter-right");
    public void LastBrickMusic() => Play("Sound/music/word-done");
    public void letterCorrectMusic() => Play("Sound/music/letter-fanfare");
    public void letterCorrectAudience() => Play("Sound/crowd/letter-done");
    public void LionClap() => Paws.Play(Clip.FromText("Sound/zibbo/paws-clap"));
    public void ClapSoundFalse() => Paws.Stop();
    public void LionJump() => Play("Sound/air/spring-jump");
    public void Lion_outSound() => Play("Sound/air/whisk-away");
    public void LionWhistle() => Play("Sound/zibbo/whistle");

    public void LionFanOn()
    {
        Play("Sound/ride/fan-winds");
        Effects.Play(Clip.FromText("Sound/ride/fan-whirrs"));
    }

    public void LionFanDown()
    {
        // No main clip ends the whirring. Voice, Paws and delayed calls are left alone, which Stop
        // would not do.
        Effects.Play(null);
        Play("Sound/ride/fan-winds");
    }

    public void LionSurfBoard() => Play("Sound/water/board-rises");
    public void SurfBoardWaterSound() => Play("Sound/water/surf-ride");
    public void LionJumpOnDolphin() => Play("Sound/water/jump-splash");

    public void DolphinCome()
    {
        Play("Sound/animals/dolphin-comes");
        Play("Sound/water/glide-up");
    }

    public void DolphinMove() => Play("Sound/water/wave-ride");
    public void DolphinMoveOncomplteSound() => PlayIn(0.7f, "Sound/water/glide-up");
    public void DolphinSpalshJump() => Play("Sound/water/splash-big");
    public void DolphinHappyVoice() => Play("Sound/animals/dolphin-happy");
    public void DolphinClap() => Play("Sound/animals/dolphin-flippers-clap");
    public void DolphinEyeBlink() => Play("Sound/reward/twinkle");

    public void LeavesCloseRight() => Play("Sound/air/leaves-close-right");
    public void LeavesCloseLeft() => Play("Sound/air/leaves-close-left");

    public void GudJobAppear(bool isGreatJob) => After(1.2f, () =>
    {
        Say(isGreatJob ? "Voice/zibbo/great-job" : "Voice/zibbo/good-job");
        Play("Sound/music/praise-opens");
    });

    /// <summary>
    /// Takes the place of the propeller if that is still the main clip.
    /// </summary>
    public void FireWork() => Effects.Play(Clip.FromText("Sound/air/fireworks-far"));
    public void GiftDrumRollEnd() => Play("Sound/music/drum-roll-end");
    public void GIftBoxOpen() => PlayIn(1, "Sound/air/gift-box");
    public void GiftKidsCheer() => PlayIn(0.8f, "Sound/crowd/gift-cheer");

    /// <summary>Ends all that sounds, and drops what is still to come.</summary>
    public void Stop()
    {
        // Without this a waiting call could start a sound after the sources were stopped.
        CancelCalls();
        Effects.Stop();
        Voice.Stop();
        Paws.Stop();
    }

    /// <summary>
    /// Drops only what is still waiting; sounds that have begun are not stopped here.
    /// </summary>
    protected override void Disable() => CancelCalls();

    void Say(string clip) => Voice.PlayOnce(Clip.FromText(clip));
    void Play(string clip) => Effects.PlayOnce(Clip.FromText(clip));
    /// <summary>
    /// The clip is looked up when the time has come, not when the call is made.
    /// </summary>
    void PlayIn(float seconds, string clip) => After(seconds, () => Play(clip));
}
