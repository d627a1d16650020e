/*
 * Sets an object's scale from a table with one entry per class of shape, replacing whatever scale
 * the object had.
 */
namespace Orlenta.Shell;

/// <summary>A scale for each class of shape.</summary>
public sealed class ObjectScale : ShapeAdapter
{
    public Vector2 ExtraTallFold6ScreenScale { get; set; } = new(0.6f);
    public Vector2 ExtraTallScreenScale { get; set; } = new(0.7f);
    public Vector2 TallScreenScale { get; set; } = new(0.8f);
    public Vector2 NormalTallScreenScale { get; set; } = new(0.85f);
    public Vector2 NormalScreenScale { get; set; } = Vector2.One;
    public Vector2 WideScreenScale { get; set; } = Vector2.One;
    public Vector2 ExtraWideScreenScale { get; set; } = Vector2.One;

    protected override void UpdateResolution()
    {
        // The order must match ScreenType, whose number is the index: Tall is 2 and so picks 0.8.
        // Reordering either one alone would hand out wrong scales.
        ReadOnlySpan<Vector2> scales =
        [
            ExtraTallFold6ScreenScale, ExtraTallScreenScale, TallScreenScale, NormalTallScreenScale,
            NormalScreenScale, WideScreenScale, ExtraWideScreenScale,
        ];
        Object.Scale = scales[(int)Shape];
    }
}
