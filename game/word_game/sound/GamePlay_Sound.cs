namespace Orlenta.WordGame;

/// <summary>The music of the word-game screen: one channel, on which each piece replaces the last.</summary>
public sealed class GamePlay_Sound : Singleton<GamePlay_Sound>
{
    const float SecondsOfCheering = 2, SecondsWithoutCheering = 0.5f;

    public Source Channel { get; set; } = null!;

    /// <summary>For the first word of a visit.</summary>
    public Clip BackGroundSound { get; set; } = null!;

    /// <summary>For all later words.</summary>
    public Clip GameBackgroundsound { get; set; } = null!;

    public Clip FunTime_Start { get; set; } = null!;
    public Clip Funtime_Loop { get; set; } = null!;
    public Clip Funtime_End { get; set; } = null!;
    public Clip TaskComplete_Sound { get; set; } = null!;

    public void Play(Clip music, bool loop = true)
    {
        CancelCalls();
        Channel.Loop = loop;
        Channel.Play(music);
    }

    public void Stop()
    {
        CancelCalls();
        Channel.Stop();
    }

    public void PlayGameBackground() => Play(GameBackgroundsound);

    public void StartFunTimeSounds()
    {
        CancelCalls();
        Channel.Play(FunTime_Start, then: Funtime_Loop);
    }

    public void EndFuntimeSounds() => Play(Funtime_End, loop: false);

    /// <summary>The party ends, and the game goes on with its first music.</summary>
    public void ReturnFromFunTime()
    {
        CancelCalls();
        Channel.Play(Funtime_End, then: BackGroundSound);
    }

    /// <summary>The music that waits with the Next button. It begins when the cheering has had its moment.</summary>
    public void PlayTaskCompleteSound(bool isCheered = true) => After(
        isCheered && World.Sound.IsOn(Bus.Effects) ? SecondsOfCheering : SecondsWithoutCheering, () => Play(TaskComplete_Sound));

    // The air of the home screen plays outside it, and would go on under the music.
    protected override void Enable()
    {
        GameController.Existing?.SoundBG?.Stop();
        Play(BackGroundSound);
    }

    protected override void Disable()
    {
        CancelCalls();
        GameController.Existing?.PlayBGSound();
    }
}
