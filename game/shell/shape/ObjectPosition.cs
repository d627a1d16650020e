namespace Orlenta.Shell;

/// <summary>A place for each class of shape. A class that is given none keeps the place from the screen file.</summary>
public sealed class ObjectPosition : ShapeAdapter
{
    public Vector2? ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide;
    public bool updateOnlyX;

    Vector2 ownPlace;

    protected override void Wake() => ownPlace = Object.Anchored;

    protected override void UpdateResolution()
    {
        ReadOnlySpan<Vector2?> places = [ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide];
        var place = places[(int)Shape] ?? ownPlace;
        Object.Anchored = updateOnlyX ? Object.Anchored with { X = place.X } : place;
    }
}
