namespace Orlenta.WordGame;

/// <summary>
/// During an event the sticker board comes early, in place of the good job or the gift, which then wait for a later word. A
/// device gets that twice at most.
/// </summary>
public sealed class StickerEvent : Component
{
    public Reward Stickers { get; set; } = null!;
    public Reward GoodJob { get; set; } = null!;
    public Reward Gift { get; set; } = null!;

    public void Rearrange(int wordsInCycle)
    {
        var replacesGoodJob = GoodJob.IsDue(wordsInCycle) && Device.StickerEvents.Value <= 1;
        var replacesGift = Gift.IsDue(wordsInCycle) && Device.StickerEvents.Value < 1;
        if (!replacesGoodJob && !replacesGift) return;
        Device.StickerEvents.Value++;
        Stickers.MovedTo = wordsInCycle;
        // Both count anew, as if a cycle began after the next word.
        GoodJob.MovedTo = wordsInCycle + 1 + GoodJob.AfterWord;
        Gift.MovedTo = wordsInCycle + 1 + Gift.AfterWord;
    }
}
