namespace Orlenta.Engine;

/// <summary>Children in equal cells, row by row from the upper left.</summary>
public sealed class Grid : ChildLayout
{
    public Vector2 CellSize { get; set; } = new(100);
    public Vector2 Spacing { get; set; }

    /// <summary>Without a number of columns or of rows, a row takes as many as fit.</summary>
    public int Columns { get; set; }

    public int Rows { get; set; }

    protected override Vector2 ContentSize => Items.Count == 0
        ? Vector2.Zero
        : new Vector2(Math.Min(Across, Items.Count), (Items.Count + Across - 1) / Across) * Pitch - Spacing;

    Vector2 Pitch => CellSize + Spacing;

    int Across => Math.Max(1, Columns > 0 ? Columns
        : Rows > 0 ? (Items.Count + Rows - 1) / Rows
        : (int)((Room.Width + Spacing.X) / Pitch.X + 0.001f));

    protected override Rect Cell(int index, Rect content, Rect? before) =>
        new(content.X + index % Across * Pitch.X, content.Max.Y - CellSize.Y - index / Across * Pitch.Y, CellSize.X, CellSize.Y);
}
