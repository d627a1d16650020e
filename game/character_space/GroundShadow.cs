namespace Orlenta.CharacterSpace;

/// <summary>A shadow that keeps below a friend who rolls and leaps about without leaving his place.</summary>
public sealed class GroundShadow : Component
{
    // So far he only sways.
    const float Sway = 15;

    public Character Of { get; set; } = null!;

    protected override void Frame()
    {
        var x = (Of.PlaceOf("hips").X + Of.PlaceOf("head").X) / 2;
        Object.Anchored = Object.Anchored.WithX(x - Math.Clamp(x, -Sway, Sway));
    }
}
