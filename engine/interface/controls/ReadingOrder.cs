namespace Orlenta.Engine;

/// <summary>
/// The order in which a page is read: row by row, and where columns stand side by side, one after the other. What lies together
/// in the screen's tree stays together.
/// </summary>
public static class ReadingOrder
{
    // Neighbours may overlap a little, as islands do that bob on the water.
    const float Overlap = 0.25f;

    public static IEnumerable<Control> Of(World world, ICollection<Control> controls) =>
        Sorted([.. world.Roots.Select(root => Read(root, controls)).OfType<Block>()]).SelectMany(block => block.Controls);

    static Block? Read(SceneObject thing, ICollection<Control> controls)
    {
        if (!thing.On) return null;
        var blocks = Sorted([.. thing.Children.Select(child => Read(child, controls)).OfType<Block>()]).ToList();
        if (thing.Get<Control>() is { } own && controls.Contains(own)) blocks.Insert(0, new(thing.StageBounds, [own]));
        if (blocks.Count == 0) return null;
        var place = thing.Get<ScrollList>()?.Shown ?? blocks.Select(block => block.Place).Aggregate((all, next) => all.Join(next));
        return new(place, [.. blocks.SelectMany(block => block.Controls)]);
    }

    static IEnumerable<Block> Sorted(List<Block> blocks, bool inRows = true, bool isWhole = false)
    {
        if (blocks.Count < 2) return blocks;
        var parts = Cut(blocks, inRows);
        if (parts.Count > 1) return parts.SelectMany(part => Sorted(part, !inRows));
        if (!isWhole) return Sorted(blocks, !inRows, isWhole: true);
        // Where nothing can be cut, the highest begins a row with all that stand beside it.
        var highest = blocks.MaxBy(block => block.Place.Max.Y)!;
        var isInRow = blocks.ToLookup(block => block.Place.Middle.Y >= highest.Place.Y && highest.Place.Middle.Y <= block.Place.Max.Y);
        return isInRow[true].OrderBy(block => block.Place.X).Concat(Sorted([.. isInRow[false]]));
    }

    // Into rows from the top, or columns from the left, wherever nothing lies across.
    static List<List<Block>> Cut(List<Block> blocks, bool inRows)
    {
        var parts = new List<List<Block>>();
        Block? farthest = null;
        foreach (var block in blocks.OrderBy(Begin))
        {
            var overlap = farthest == null ? 0 : Math.Min(Length(block), Length(farthest)) * Overlap;
            if (farthest == null || Begin(block) > End(farthest) - overlap) parts.Add([]);
            if (farthest == null || End(block) > End(farthest)) farthest = block;
            parts[^1].Add(block);
        }
        return parts;

        float Length(Block block) => block.Place.Size[inRows ? 1 : 0];
        float Begin(Block block) => inRows ? -block.Place.Max.Y : block.Place.X;
        float End(Block block) => Begin(block) + Length(block);
    }

    sealed record Block(Rect Place, IReadOnlyList<Control> Controls);
}
