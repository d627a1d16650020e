namespace Orlenta.Engine;

/// <summary>Puts the children that are on into cells. They keep their own size, unless the layout gives them one.</summary>
public abstract class ChildLayout : Layout
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Where the children stand together when there is room to spare.</summary>
    public Align Align { get; set; } = Align.Middle;

    /// <summary>The object takes the size of its content, along each axis on which it doesn't stretch with its parent.</summary>
    public bool FitsContent { get; set; }

    protected List<SceneObject> Items { get; } = [];

    protected Rect Room =>
        Rect.Between(Object.Rect.Min + Padding.AsVector2(), Object.Rect.Max - new Vector2(Padding.Z, Padding.W));

    protected abstract Vector2 ContentSize { get; }

    /// <summary>The cell of an item, given the whole content's rectangle and the cell of the one before.</summary>
    protected abstract Rect Cell(int index, Rect content, Rect? before);

    protected sealed override void Measure()
    {
        Items.Clear();
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].On) Items.Add(Object.Children[i]);
        if (!FitsContent) return;
        var size = ContentSize + Object.Size - Room.Size;
        if (Object.AnchorMin.X == Object.AnchorMax.X) Object.SizeDelta = Object.SizeDelta.WithX(size.X);
        if (Object.AnchorMin.Y == Object.AnchorMax.Y) Object.SizeDelta = Object.SizeDelta.WithY(size.Y);
    }

    protected sealed override void Arrange()
    {
        var size = ContentSize;
        var corner = Room.Min + (Room.Size - size) * Align.Share();
        Rect? before = null;
        for (var i = 0; i < Items.Count; i++)
        {
            var cell = Cell(i, Rect.Between(corner, corner + size), before);
            Items[i].Size = cell.Size;
            Items[i].Place = cell.Min + cell.Size * Items[i].Pivot;
            before = cell;
        }
    }
}
