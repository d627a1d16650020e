namespace Orlenta.Rewards;

/// <summary>Fills the collection with every toy and sticker: what the child has comes first, the newest in front.</summary>
public sealed class StickerScreen : Component
{
    public SceneObject ToyContainer { get; set; } = null!;
    public SceneObject StickerContainer { get; set; } = null!;

    protected override void Wake()
    {
        var child = xdocument_handling.StudentData;
        Fill(ToyContainer, "Toy", Collectible.Toy, child.Toys);
        Fill(StickerContainer, "Sticker", Collectible.Sticker, child.Stickers.Select(record => record.Number));
    }

    static void Fill(SceneObject container, string name, Collectible kind, IEnumerable<int> records)
    {
        var collected = records.Reverse().Distinct().ToList();
        foreach (var (place, number) in collected.Union(kind.Numbers).Index())
            CollectionItem.Add(container, name, $"{name}-{number}").Show(kind, number, isCollected: place < collected.Count);
    }
}
