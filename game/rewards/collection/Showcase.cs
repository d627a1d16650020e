namespace Orlenta.Rewards;

/// <summary>A second view of the collection: only what the child has, in the order it came and as often as it came.</summary>
public sealed class Showcase : Component
{
    /// <summary>Toys, then stickers.</summary>
    public ShowCase_Tabs[] Tabs { get; set; } = [];

    public ShowcaseGrid Toys { get; set; } = null!;
    public ShowcaseGrid Stickers { get; set; } = null!;

    protected override void Start()
    {
        var child = xdocument_handling.StudentData;
        Toys.Fill(Collectible.Toy, child.Toys);
        Stickers.Fill(Collectible.Sticker, [.. child.Stickers.Select(record => record.Number)]);
        soundplay.Instance.onClickSound();
        OnTabBtnClick(Tabs[child.Toys.Count > 0 ? 0 : 1].btnTab);
    }

    void OnTabBtnClick(SceneObject chosen)
    {
        foreach (var tab in Tabs)
        {
            tab.Show(isChosen: tab.btnTab == chosen);
            tab.btnTab.Need<Button>().Interactable = tab.btnTab != chosen;
        }
    }
}
