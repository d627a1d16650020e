namespace Orlenta.Outreach;

/// <summary>What there is beyond the game, under a tab for each kind. A tab without a single button is left out.</summary>
public sealed class ShopPopUp : Component
{
    const float WideTab = 229, NarrowTab = 179;

    /// <summary>The tabs, and in the same order what lies under them.</summary>
    public SceneObject[] Tabs { get; set; } = [];
    public SceneObject[] Contents { get; set; } = [];

    public SceneObject Track { get; set; } = null!;

    protected override void Wake()
    {
        // Each looks for its addresses as it wakes, and hides its button without one.
        foreach (var (tab, content) in Tabs.Zip(Contents))
            tab.On = content.On && content.Below<Button>().Any();
        // With nothing at all, the first one says so.
        if (!Tabs.Any(tab => tab.On)) Tabs[0].On = true;
        var count = Tabs.Count(tab => tab.On);
        Track.Size = Track.Size.WithX(count * (count > 2 ? NarrowTab : WideTab));
    }
}
