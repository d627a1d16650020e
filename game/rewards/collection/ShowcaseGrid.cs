namespace Orlenta.Rewards;

/// <summary>One tab of the showcase. It scrolls freely, with the focus also by the arrow keys, and the dots follow.</summary>
public sealed class ShowcaseGrid : Control
{
    const int ItemsToAPage = 18;

    int pageCount;

    public ScrollList List { get; set; } = null!;
    public PageDots Dots { get; set; } = null!;

    /// <summary>The cell's file among those of the collection.</summary>
    public string Template { get; set; } = "";

    public void Fill(Collectible kind, List<int> numbers)
    {
        foreach (var number in numbers)
        {
            var item = CollectionItem.Add(List.Content, Template, $"{number}");
            item.Show(kind, number, isCollected: true);
            item.Body.Scale = Vector2.One;
            item.Object.Need<Image>().Catches = false;
            List.Content.Size = List.Content.Size.WithX(item.Object.Anchored.X + item.Object.Size.X);
        }
        pageCount = (numbers.Count + ItemsToAPage - 1) / ItemsToAPage;
        Dots.Lay(pageCount);
        List.Scrolled += position => Dots.Mark(Math.Min((int)(position.X * pageCount) + 1, pageCount));
    }

    public override bool TakesArrow(Direction direction)
    {
        if (direction is Direction.Up or Direction.Down) return false;
        List.OnWheel(direction == Direction.Right ? -1 : 1);
        return true;
    }

    protected override void Enable()
    {
        base.Enable();
        List.ScrollTo(Vector2.Zero);
    }
}
