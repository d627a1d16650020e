namespace Orlenta.Engine;

/// <summary>How a bone stands against its rest, in file units and clockwise degrees, and which variant its part shows.</summary>
record struct Joint(float Turn, Vector2 Shift, Vector2 Scale, string? Drawing)
{
    public static Joint Rest => new(0, Vector2.Zero, Vector2.One, null);

    public void Apply(Aspect aspect, float number) => this = aspect switch
    {
        Aspect.Turn => this with { Turn = Turn + number },
        Aspect.X => this with { Shift = Shift.WithX(Shift.X + number) },
        Aspect.Y => this with { Shift = Shift.WithY(Shift.Y + number) },
        Aspect.Wide => this with { Scale = Scale.WithX(Scale.X * number) },
        _ => this with { Scale = Scale.WithY(Scale.Y * number) },
    };

    /// <summary>On the way from an earlier stand to this one. Whole turns are not unwound; drawings and mirrors switch.</summary>
    public readonly Joint BlendedFrom(Joint earlier, float share) => new(
        Turn + float.Ieee754Remainder(earlier.Turn - Turn, 360) * (1 - share),
        Vector2.Lerp(earlier.Shift, Shift, share),
        Vector2.Lerp(Vector2.CopySign(earlier.Scale, Scale), Scale, share),
        Drawing);

    public readonly Matrix3x2 About(Vector2 pivot) =>
        Matrix3x2.CreateScale(Scale, pivot) * Matrix3x2.CreateRotation(float.DegreesToRadians(Turn), pivot)
        * Matrix3x2.CreateTranslation(Shift);
}
