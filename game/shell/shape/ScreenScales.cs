namespace Orlenta.Shell;

/// <summary>Shrinks its object by fixed steps in squarer windows.</summary>
public sealed class ScreenScale : ShapeAdapter
{
    protected override void UpdateResolution() => Object.Scale = Shape switch
    {
        ScreenType.ExtrTallFold6 => Object.Scale,
        ScreenType.ExtraTall => new(0.78f),
        ScreenType.Tall => new(0.83f),
        ScreenType.NormalTall => new(0.9f),
        _ => Vector2.One,
    };
}

/// <summary>Shrinks a character in a window that is higher than wide.</summary>
public sealed class ScreenScale_Lion : ShapeAdapter
{
    Vector2 wideScreenScale;

    protected override void Wake() => wideScreenScale = Object.Scale;
    protected override void UpdateResolution() => Object.Scale = wideScreenScale * (Ratio < 1 ? Ratio / 1.5f : 1);
}

/// <summary>Shrinks its object along with the ratio.</summary>
public sealed class ScreenScale_Pause : ShapeAdapter
{
    const float BoatDivisor = 1.8f;

    public Vector2 wideScreenScale { get; set; } = Vector2.One;
    public float devideValue { get; set; } = 1.6f;
    public bool isMainScreen { get; set; }
    public bool isBoat { get; set; }

    protected override void UpdateResolution() => Object.Scale = Ratio switch
    {
        <= 1.5f => new(Ratio / (isMainScreen || isBoat ? BoatDivisor : devideValue)),
        < 1.65f when isMainScreen || isBoat => new(Ratio / 2),
        <= 1.68f => isBoat ? new(Ratio / BoatDivisor) : Object.Scale,
        _ => wideScreenScale,
    };
}

/// <summary>Shrinks an object that may be mirrored, in windows of about 4:3.</summary>
public sealed class ScreenScale_ScaleDiff : ShapeAdapter
{
    public bool setXNegative { get; set; }
    public bool setYNegative { get; set; }
    public Vector2 wideScreenScale { get; set; } = Vector2.One;

    Vector2 Mirror => new(setXNegative ? -1 : 1, setYNegative ? -1 : 1);

    protected override void UpdateResolution() => Object.Scale = Shape switch
    {
        ScreenType.Tall => Mirror * Ratio / 1.6f,
        ScreenType.Normal or ScreenType.Wide => Mirror * wideScreenScale,
        _ => Object.Scale,
    };
}
