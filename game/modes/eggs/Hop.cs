namespace Orlenta.Modes.Eggs;

/// <summary>How pieces come, and those who hide in them: out of nothing into the air, down, and a soft landing.</summary>
static class Hop
{
    /// <summary>How much of its time it takes to the top.</summary>
    public const float RiseShare = 0.32f;

    const float Height = 35;

    public static Sequence HopOut(this SceneObject thing, float seconds)
    {
        thing.Scale = Vector2.Zero;
        return thing.Sequence()
            .Append(thing.ScaleTo(1, seconds * RiseShare).Ease(Ease.CubicOut))
            .Join(thing.Move(Local.Y, Height, seconds * RiseShare).By().Ease(Ease.CubicOut))
            .Append(thing.Move(Local.Y, -Height, seconds * 0.25f).By().Ease(Ease.CubicIn))
            .Append(thing.Move(Scaled.XY, new(1.1f, 0.85f), seconds * 0.125f).Ease(Ease.QuadOut))
            .Append(thing.Move(Scaled.XY, new(0.95f, 1.05f), seconds * 0.125f).Ease(Ease.QuadOut))
            .Append(thing.ScaleTo(1, seconds * 0.18f).Ease(Ease.SineOut));
    }
}
