/*
 * Fits the cards to the room's height: Rows decides Across and Card, and ContentSize and Cell
 * build on these.
 */
namespace Orlenta.Parents;

/// <summary>Lays the cards side by side, and where the window is high enough in two rows.</summary>
public sealed class WorksheetRows : ChildLayout
{
    const float LowestCard = 224;

    static readonly Vector2 largestCard = new(194, 268), gap = new(25, 16);

    int Rows => Room.Height >= 2 * LowestCard + gap.Y ? 2 : 1;
    int Across => (Items.Count + Rows - 1) / Rows;
    /// <summary>
    /// Shrinks to fit the row but never enlarges: at height 464, two rows get 480 / 2 - 16 = 224
    /// each.
    /// </summary>
    Vector2 Card => largestCard * Math.Min(1, ((Room.Height + gap.Y) / Rows - gap.Y) / largestCard.Y);

    protected override Vector2 ContentSize => new Vector2(Across, Rows) * (Card + gap) - gap;

    protected override Rect Cell(int index, Rect content, Rect? before)
    {
        var (row, place) = Math.DivRem(index, Across);
        // Empty places in this row, half of which centre it: 9 cards, 5 across, shift the second
        // row by half a step.
        var missing = Math.Max(0, (row + 1) * Across - Items.Count);
        var corner = new Vector2(place + missing / 2f, row) * (Card + gap);
        return new(content.X + corner.X, content.Max.Y - corner.Y - Card.Y, Card.X, Card.Y);
    }
}
