/*
 * Lines children up along one axis, 0 for x and 1 for y, with 1 - along as the axis across.
 * ChildLayout measures with ContentSize and then calls Cell in the order of its items, handing
 * each call the cell before, from which the next position follows.
 */
namespace Orlenta.Engine;

/// <summary>Children from left to right.</summary>
public sealed class Row() : Line(along: 0);

/// <summary>Children from top to bottom.</summary>
public sealed class Column() : Line(along: 1);

public abstract class Line(int along) : ChildLayout
{
    /// <summary>May be negative.</summary>
    public float Spacing { get; set; }

    /// <summary>The children take all the room across.</summary>
    public bool Stretches { get; set; }

    /// <summary>The first child stands at the other end.</summary>
    public bool Reversed { get; set; }

    protected override Vector2 ContentSize
    {
        get
        {
            var size = Vector2.Zero;
            foreach (var item in Items)
            {
                size[along] += item.Size[along];
                size[1 - along] = Math.Max(size[1 - along], item.Size[1 - along]);
            }
            size[along] += Spacing * Math.Max(Items.Count - 1, 0);
            return size;
        }
    }

    protected override Rect Cell(int index, Rect content, Rect? before)
    {
        var size = Items[index].Size;
        var corner = content.Min + (content.Size - size) * Align.Share();
        var rises = (along == 0) != Reversed;
        // A row rises unless reversed and a column sinks, since y points up. With spacing 10 and a
        // content top of 100, column items 30 and 20 high start at 70 and at 70 - 10 - 20 = 40.
        corner[along] = rises
            ? before?.Max[along] + Spacing ?? content.Min[along]
            : (before?.Min[along] - Spacing ?? content.Max[along]) - size[along];
        if (Stretches) (corner[1 - along], size[1 - along]) = (Room.Min[1 - along], Room.Size[1 - along]);
        return Rect.Between(corner, corner + size);
    }
}
