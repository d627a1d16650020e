namespace Orlenta.Engine;

/// <summary>A part of a picture put into the window. A frame is a list of these and nothing else.</summary>
/// <param name="Source">The part, in the picture's units.</param>
/// <param name="ToWindow">From the picture's units to window pixels, y up.</param>
/// <param name="Detail">Pixels to a unit of the picture at which it looks sharp here.</param>
/// <param name="Clip">In window pixels.</param>
public readonly record struct Quad(
    Picture Picture, Rect Source, Matrix3x2 ToWindow, Color Tint, float Detail, Rect Clip, Mask Mask)
{
    const float NearbyShare = 0.15f;

    /// <summary>The pixels it can touch.</summary>
    public Rect Bounds => Source.Transformed(ToWindow).Cut(Clip);

    /// <summary>A short way outside of where it would be seen.</summary>
    public bool IsNearby => Source.Transformed(ToWindow).Overlaps(Clip.Grown(Clip.Width * NearbyShare));

    /// <summary>The same on another surface, or elsewhere on this one.</summary>
    public Quad On(Matrix3x2 surface) => this with
    {
        ToWindow = ToWindow * surface,
        Detail = Detail * Math.Max(surface.Stretch().X, surface.Stretch().Y),
        Clip = Clip.Transformed(surface),
        Mask = Mask with { ToWindow = Mask.ToWindow * surface },
    };

    public bool IsUpright => ToWindow is { M12: 0, M21: 0 };

    /// <summary>
    /// An upright quad shifted by up to half a pixel, so that its picture's edges lie between pixels. That keeps it sharp,
    /// and leaves no hairline where two tiles meet.
    /// </summary>
    public Quad OnWholePixels()
    {
        var whole = Picture.Bounds.Transformed(ToWindow);
        var rounded = whole.Rounded();
        if (!IsUpright || rounded.IsEmpty) return this;
        // What reaches out of the window on both sides keeps its size wherever it lies, or it would be painted again and again.
        var reachesOut = Vector2.LessThan(whole.Min, Clip.Min) & Vector2.GreaterThan(whole.Max, Clip.Max);
        var size = Vector2.ConditionalSelect(reachesOut, Rect.Rounded(whole.Size), rounded.Size);
        var placing = ToWindow * Matrix3x2.CreateScale(size / whole.Size, whole.Min)
            * Matrix3x2.CreateTranslation(rounded.Min - whole.Min);
        return this with { ToWindow = placing, Source = Source.Transformed(ToWindow).Rounded().Transformed(placing.Inverse()) };
    }
}

/// <summary>A white shape outside of which a quad doesn't show; without a picture, nothing is cut.</summary>
public readonly record struct Mask(Picture? Picture, Matrix3x2 ToWindow);
