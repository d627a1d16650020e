namespace Orlenta.Rewards;

/// <summary>The stickers to choose from, in a row that two arrows move. It waits below the window until it rises.</summary>
public sealed class StickerStrip : Component
{
    const float ItemWidth = 95, ArrowStep = 550, ArrowSeconds = 0.4f;
    const float SunkY = -200, SlideSeconds = 1, StickersDelay = 0.85f, StickersComeFromX = -1030;

    // The friends and the dreams have the highest numbers, and a few of them always lead the row.
    const int FirstFavourite = 88, LeadingFavourites = 4;

    float restY;
    int steps;

    /// <summary>The row; its parent is the window through which it is seen.</summary>
    public SceneObject stickerParent { get; set; } = null!;

    public Button btnPrevious { get; set; } = null!;
    public Button btnNext { get; set; } = null!;

    public IEnumerable<Sticker> Stickers => stickerParent.Below<Sticker>();

    public void Fill(IEnumerable<int> numbers)
    {
        var shuffled = World.Random.Mixed(numbers);
        var leading = shuffled.Where(number => number >= FirstFavourite).Take(LeadingFavourites);
        foreach (var (index, number) in leading.Union(shuffled).Index())
        {
            var holder = World.Template("Prefab/Stickers/Holder", stickerParent, $"{number}");
            holder.Anchored = new((index + 0.5f) * ItemWidth, 0);
            Sticker.Make(number, holder);
        }
        stickerParent.Size = stickerParent.Size.WithX(shuffled.Length * ItemWidth);
        stickerParent.Anchored = new(StickersComeFromX, 0);
        restY = Object.Anchored.Y;
        Object.Anchored = Object.Anchored.WithY(SunkY);
    }

    public void Rise()
    {
        Object.Move(Anchored.Y, restY, SlideSeconds);
        stickerParent.Move(Anchored.X, 0, SlideSeconds).Delay(StickersDelay).Ease(Ease.Linear).OnEnd(Offer);
    }

    public void Sink()
    {
        Object.Need<Group>().Catches = false;
        Object.Move(Anchored.Y, SunkY, SlideSeconds).OnEnd(() => Object.On = false);
    }

    void Offer()
    {
        setButtonVisibility();
        GameController.Instance.EndTimedLock();
    }

    void OnNextButtonClick() => SlideTo(steps + 1);

    void OnPreviousButtonClick() => SlideTo(Math.Max(steps - 1, 0));

    // Always a whole step: the last one may leave a part of the window empty.
    void SlideTo(int step)
    {
        steps = step;
        stickerParent.Move(Anchored.X, -steps * ArrowStep, ArrowSeconds).OnEnd(setButtonVisibility);
    }

    void setButtonVisibility()
    {
        var x = stickerParent.Anchored.X;
        btnPrevious.Interactable = x < 0;
        btnNext.Interactable = x > stickerParent.Parent!.Size.X - stickerParent.Size.X;
    }
}
