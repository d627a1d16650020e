namespace Orlenta.Shell;

/// <summary>A place for each class of shape. A class that is given none keeps the place from the screen file.</summary>
public sealed class ObjectPosition : ShapeAdapter
{
    Vector2 ownPlace;

    public Vector2? ExtraTallFold6 { get; set; }
    public Vector2? ExtraTall { get; set; }
    public Vector2? Tall { get; set; }
    public Vector2? NormalTall { get; set; }
    public Vector2? Normal { get; set; }
    public Vector2? Wide { get; set; }
    public Vector2? ExtraWide { get; set; }
    public bool updateOnlyX { get; set; }

    protected override void Wake() => ownPlace = Object.Anchored;

    protected override void UpdateResolution()
    {
        ReadOnlySpan<Vector2?> places = [ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide];
        var place = places[(int)Shape] ?? ownPlace;
        Object.Anchored = updateOnlyX ? Object.Anchored with { X = place.X } : place;
    }
}
