/*
 * Opens the sticker board one second after Give and then waits for its Placed event rather than
 * for a time. That event starts the cheering and calls NextFun, and the following Next has
 * RewardSequence call Clear, which sends the board away.
 */
using Orlenta.Rewards;

namespace Orlenta.WordGame;

/// <summary>A sticker of the child's own choice. The board waits for her, and Next comes when one is placed.</summary>
public sealed class StickerReward : Reward
{
    const float SecondsUntilBoard = 1, SecondsUntilNext = 3.1f;

    CollectSticker? board;

    public Clip StickerBackGround { get; set; } = null!;

    public override void Give() => StartRoutine(BringBoard());

    public override void Clear() => board!.Leave();

    public override void Stop()
    {
        base.Stop();
        // In the first second there is no board yet, only the routine that base.Stop has ended.
        board.Alive()?.Stop();
    }

    protected override void Disable() => board.Alive()?.Object.Destroy();

    IEnumerator BringBoard()
    {
        Game.StepAside();
        yield return new Wait(SecondsUntilBoard);
        GamePlay_Sound.Instance.Play(StickerBackGround);
        Lion.EnterNewSceneAnimaton();
        board = World.Template("Prefab/UIScreens/CollectSticker", Object, "CollectSticker").Need<CollectSticker>();
        board.Placed += StickerCollectionNextFunction;
        board.Open();
        Gameplay.Instance.CloseButton.On = true;
    }

    void StickerCollectionNextFunction()
    {
        Cues.WoWSound();
        DolphinBigAnimation.Instance.dolphinjump(isAside: true);
        Lion.StickerCollectAnimation();
        // Takes 3.1 seconds in place of NextFun's usual 1.1 for a reward.
        Sequence.NextFun(isFromGamePlay: false, SecondsUntilNext);
    }
}
