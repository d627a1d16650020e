namespace Orlenta.Shell;

/// <summary>A scale for each class of shape.</summary>
public sealed class ObjectScale : ShapeAdapter
{
    public Vector2 ExtraTallFold6ScreenScale = new(0.6f), ExtraTallScreenScale = new(0.7f), TallScreenScale = new(0.8f);
    public Vector2 NormalTallScreenScale = new(0.85f), NormalScreenScale = Vector2.One;
    public Vector2 WideScreenScale = Vector2.One, ExtraWideScreenScale = Vector2.One;

    protected override void UpdateResolution()
    {
        ReadOnlySpan<Vector2> scales =
        [
            ExtraTallFold6ScreenScale, ExtraTallScreenScale, TallScreenScale, NormalTallScreenScale,
            NormalScreenScale, WideScreenScale, ExtraWideScreenScale,
        ];
        Object.Scale = scales[(int)Shape];
    }
}
