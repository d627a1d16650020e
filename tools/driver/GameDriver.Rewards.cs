namespace Orlenta.Tools;

// The steps that lead to the rewards between words, and through them.
public sealed partial class GameDriver
{
    public CollectSticker StickerBoard => this["CollectSticker"].Need<CollectSticker>();

    /// <summary>Begins a visit as if the earlier words of the cycle had been spelled, spells this one and presses Next.</summary>
    public void FinishWord(int ofCycle)
    {
        Play(Mode.Learning);
        for (var word = 1; word < ofCycle; word++) RewardSequence.Instance.CountWord();
        Spell();
        PressNext();
    }

    /// <summary>Takes the reward on show as a patient child would, and goes on.</summary>
    public void PassReward()
    {
        var rewards = RewardSequence.Instance;
        if (rewards.Current is CertificateReward certificate)
        {
            // It stands for a moment before it answers.
            Wait(1);
            Press("btncollect");
            WaitUntil(() => rewards.Current != certificate);
            return;
        }
        if (rewards.Current is StickerReward) PlaceSticker();
        if (rewards.Current is Parade) WaitUntil(() => rewards.Current == null);
        else PressNext();
    }

    /// <summary>Waits until stickers can be taken, and returns the one that leads the strip.</summary>
    public Sticker WaitForStickers()
    {
        WaitUntil(() => Shows("CollectSticker") && GameController.canInput);
        return StickerBoard.Strip.Stickers.First();
    }

    /// <summary>Drags the leading sticker onto the middle of the board, and returns its number.</summary>
    public int PlaceSticker()
    {
        var sticker = WaitForStickers();
        Drag(sticker.Object, StickerBoard.Board.StagePlace);
        return sticker.Number;
    }
}
