namespace Orlenta.Shell;

/// <summary>Other margins for an object that fills its parent, in squarer windows: left, bottom, right, top.</summary>
public sealed class ObjectMargins : ShapeAdapter
{
    Vector4 own;

    /// <summary>From 3:2 on.</summary>
    public Vector4 Tall { get; set; }

    protected override void Wake() => own = Margins;

    protected override void UpdateResolution() => Margins = Shape <= ScreenType.Tall ? Tall : own;

    Vector4 Margins
    {
        get => new(Object.OffsetMin, -Object.OffsetMax.X, -Object.OffsetMax.Y);
        set => (Object.OffsetMin, Object.OffsetMax) = (value.AsVector2(), -new Vector2(value.Z, value.W));
    }
}
