namespace Orlenta.Engine;

/// <summary>
/// Sizes or places objects whenever the tree or a rectangle changed. Switched off, it leaves them where they are.
/// </summary>
public abstract class Layout : Component
{
    /// <summary>Children first: the place to take a size from the content.</summary>
    protected virtual void Measure() { }

    /// <summary>Parents first: the place to put the children.</summary>
    protected virtual void Arrange() { }

    /// <summary>Asks for a new layout after a setting changed.</summary>
    public void Renew() => World.LayoutIsDue = true;

    protected override void Enable()
    {
        World.Layouts.Add(this);
        Renew();
    }

    protected override void Disable() => World.Layouts.Remove(this);

    internal void RunMeasure() => Measure();
    internal void RunArrange() => Arrange();
}
