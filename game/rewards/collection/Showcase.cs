namespace Orlenta;

/// <summary>A second view of the collection: only what the child has, in the order it came and as often as it came.</summary>
public sealed class Showcase : Component
{
    const int Columns = 6, ItemsToAPage = 18;

    /// <summary>Toys, then stickers.</summary>
    public ShowCase_Tabs[] Tabs = [];

    protected override void Wake()
    {
        var (child, toys, stickers) = (xdocument_handling.StudentData, Tabs[0], Tabs[1]);
        Fill(toys, "Toy", Collectible.Toy, child.Toys);
        Fill(stickers, "Sticker", Collectible.Sticker, [.. child.Stickers.Select(record => record.Number)]);
    }

    protected override void Start() => OnTabBtnClick(Tabs[xdocument_handling.StudentData.Toys.Count > 0 ? 0 : 1].btnTab);

    void OnTabBtnClick(SceneObject chosen)
    {
        foreach (var tab in Tabs)
        {
            tab.Show(isChosen: tab.btnTab == chosen);
            tab.btnTab.Need<Button>().Interactable = tab.btnTab != chosen;
        }
    }

    void OnCloseBtnClicked() => StackManager.Instance.Close(Object);

    void Fill(ShowCase_Tabs tab, string tile, Collectible kind, List<int> numbers)
    {
        var pager = tab.tabContent.Below<Pager>(alsoOff: true).Single();
        var (pageWidth, pageCount) = (pager.Object.Size.X, Math.Max(1, (numbers.Count + ItemsToAPage - 1) / ItemsToAPage));
        pager.Stops = [.. Enumerable.Range(0, pageCount).Select(page => -page * pageWidth)];
        foreach (var (place, number) in numbers.Index())
        {
            var (page, row, column) = (place / ItemsToAPage, place % ItemsToAPage / Columns, place % Columns);
            var cell = World.Template($"Prefab/Collection/{tile}", pager.Content, $"{number}");
            cell.Size = cell.Size.WithX(pageWidth / Columns);
            cell.Anchored = cell.Size * new Vector2(page * Columns + column, -row);
            cell.Need<Image>().Catches = false;
            cell.Need<CollectionItem>().Show(kind, number, isCollected: true);
        }
    }
}
