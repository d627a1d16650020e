namespace Orlenta.Modes.Eggs;

/// <summary>The hat swells, is pressed flat, and out pops a cat.</summary>
public sealed class HatPiece : WordPiece
{
    const float PopDelay = 0.88f, PopSeconds = 1.2f;

    protected override IAwaited Reveal()
    {
        Body.Sequence()
            .Append(Body.ScaleTo(1.15f, 0.3f).Ease(Ease.QuadOut))
            .Append(Body.Move(Scaled.XY, new(1, 0.7f), 0.5f).Ease(Ease.QuadIn))
            .Append(Body.ScaleTo(1, 0.4f).Ease(Ease.BounceOut));
        After(PopDelay, Burst);
        return Creature.Object.HopOut(PopSeconds).Delay(PopDelay);
    }
}
