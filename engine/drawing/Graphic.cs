namespace Orlenta.Engine;

/// <summary>A component that shows something.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color with { A = value }; }

    /// <summary>Pointers stop at its rectangle, even while it is transparent.</summary>
    public bool Catches { get; set; }

    /// <summary>The part of its rectangle to which that applies, if not to all of it.</summary>
    public Silhouette? CatchesIn { get; set; }

    /// <summary>Adds its pictures, in the object's own units.</summary>
    protected abstract void Draw(DrawList list, Rect rect);

    /// <summary>Nothing shows through its rectangle.</summary>
    internal virtual bool IsOpaque => false;

    internal void RunDraw(DrawList list, Rect rect) => Draw(list, rect);
}
