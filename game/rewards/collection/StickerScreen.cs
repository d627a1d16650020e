namespace Orlenta;

/// <summary>Fills the collection with every toy and sticker: what the child has comes first, the newest in front.</summary>
public sealed class StickerScreen : Component
{
    const int Rows = 3;

    public SceneObject ToyContainer = null!, StickerContainer = null!;

    protected override void Wake()
    {
        var child = xdocument_handling.StudentData;
        Fill(ToyContainer, "Toy", Collectible.Toy, child.Toys);
        Fill(StickerContainer, "Sticker", Collectible.Sticker, child.Stickers.Select(record => record.Number));
    }

    // Column by column, so that the first page holds the first ones.
    void Fill(SceneObject container, string name, Collectible kind, IEnumerable<int> records)
    {
        var collected = records.Reverse().Distinct().ToList();
        foreach (var (place, number) in collected.Union(kind.Numbers).Index())
        {
            var cell = World.Template($"Prefab/Collection/{name}", container, $"{name}-{number}");
            cell.Anchored = cell.Size * new Vector2(place / Rows, -(place % Rows));
            cell.Need<CollectionItem>().Show(kind, number, isCollected: place < collected.Count);
        }
    }
}
