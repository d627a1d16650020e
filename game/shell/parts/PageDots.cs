namespace Orlenta.Shell;

/// <summary>A dot for each page. They shrink to fit their object's width, and a single page has none.</summary>
public sealed class PageDots : Component
{
    /// <summary>A screen file with a "Selected" and a "Deselected" dot.</summary>
    public string Dot { get; set; } = "Prefab/Collection/Dot";

    /// <summary>Another one for the first page.</summary>
    public string? FirstDot { get; set; }

    public void Lay(int pages)
    {
        for (var page = 1; page <= pages; page++) World.Template(page == 1 ? FirstDot ?? Dot : Dot, Object, $"Dot-{page}");
        Object.On = pages > 1;
        if (Object.On) Object.Scale = new Vector2(Math.Min(1, Object.Size.X / (pages * Object.Children[0].Size.X)));
        Mark(1);
    }

    public void Mark(int page)
    {
        foreach (var dot in Object.Children)
        {
            dot["Selected"].On = dot.Index == page - 1;
            dot["Deselected"].On = dot.Index != page - 1;
        }
    }
}
