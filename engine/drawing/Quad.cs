namespace Orlenta.Engine;

/// <summary>A part of a picture put into the window. A frame is a list of these and nothing else.</summary>
/// <param name="Source">The part, in the picture's units.</param>
/// <param name="ToWindow">From the picture's units to window pixels, y up.</param>
/// <param name="Detail">Pixels to a unit of the picture at which it looks sharp here.</param>
/// <param name="Clip">In window pixels.</param>
public readonly record struct Quad(Picture Picture, Rect Source, Matrix3x2 ToWindow, Color Tint, float Detail, Rect Clip, Mask Mask)
{
    /// <summary>The pixels it can touch.</summary>
    public Rect Bounds => Source.Transformed(ToWindow).Cut(Clip);
}

/// <summary>A white shape outside of which a quad doesn't show; without a picture, nothing is cut.</summary>
public readonly record struct Mask(Picture? Picture, Matrix3x2 ToWindow);
