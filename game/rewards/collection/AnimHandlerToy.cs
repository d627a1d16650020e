namespace Orlenta.Rewards;

/// <summary>Pops the items below it in when they are first shown, and bounces a collected one that is tapped.</summary>
public sealed class AnimHandlerToy : Component
{
    const int PoppingItems = 19, SoundingItems = 16;
    const float FirstPopDelay = 0.3f, PopInterval = 0.03f, PopSeconds = 0.4f;
    const float PopGate = 1, TapGate = 1.5f;

    static readonly Bounce squash = Bounce.OfButton with { Stretched = new(1.2f, 1.12f) };

    public Source Sounds { get; set; } = null!;
    public Clip? stickerEntry { get; set; }
    public Clip? stickerClick { get; set; }

    public void OnClick(CollectionItem item)
    {
        if (!GameController.canInput) return;
        GameController.Instance.DisableInputForDelay(TapGate);
        if (!item.IsCollected) return;
        Object.ShowEffect("particleEffect", Object.FromStage(item.Body.StageBounds.Middle));
        Sounds.PlayOnce(stickerClick);
        squash.Play(item.Body);
    }

    // Moves and delayed calls outlast a change of tab, so no item is left small.
    protected override void Start()
    {
        GameController.Instance.DisableInputForDelay(PopGate);
        foreach (var (place, item) in Object.Below<CollectionItem>().Index())
        {
            var delay = FirstPopDelay + PopInterval * Math.Min(place, PoppingItems);
            item.Body.ScaleTo(1, place < PoppingItems ? PopSeconds : 0).Delay(delay).Ease(Ease.BackOut);
            if (place < SoundingItems) After(delay, () => Sounds.PlayOnce(stickerEntry));
        }
    }
}
