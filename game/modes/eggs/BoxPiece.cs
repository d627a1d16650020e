/*
 * Opens in two overlapping parts: the lid starts to fly at 0.6 seconds, and the creature, which
 * Open has scaled to zero, appears from 0.8 on. Only the creature's sequence is returned, so the
 * caller waits for its last bounce and not for the lid.
 */
namespace Orlenta.Modes.Eggs;

/// <summary>The lid flies off the box, and somebody bounces out, each time a little askew.</summary>
public sealed class BoxPiece : WordPiece
{
    const float LidDelay = 0.6f, JumpDelay = 0.8f, MostTilt = 10;

    // Height over the rest, scale, and how much of the tilt is left.
    static readonly (float Y, float Wide, float Tall, float Tilt, float Seconds, Ease Ease)[] bounce =
    [
        (13, 0.85f, 1.3f, 1, 0.14f, Ease.ExpoOut),
        (62, 0.95f, 1.08f, 0.35f, 0.1f, Ease.QuadOut),
        (0, 1.1f, 0.88f, -0.18f, 0.16f, Ease.QuadIn),
        (38, 0.97f, 1.05f, 0.22f, 0.1f, Ease.QuadOut),
        (0, 1.07f, 0.92f, -0.1f, 0.14f, Ease.QuadIn),
        (22, 0.99f, 1.03f, 0.12f, 0.09f, Ease.QuadOut),
        (0, 1.03f, 0.97f, 0.12f, 0.12f, Ease.QuadIn),
        (0, 1, 1, 0, 0.2f, Ease.SineOut),
    ];

    public SceneObject Box_Top { get; set; } = null!;

    protected override IAwaited Reveal()
    {
        Squash();
        After(LidDelay, Burst);
        Box_Top.Move(Local.Y, 170, 0.32f).By().Delay(LidDelay).Ease(Ease.BackOut);
        // Begins at 0.72 and ends at 0.92 seconds, just as the lid's flight ends.
        Box_Top.Fade(0, 0.2f).Delay(LidDelay + 0.12f);

        var (animal, tilt) = (Creature.Object, World.Random.Range(-MostTilt, MostTilt));
        // The resting height is read before anything moves, because every step's height is added
        // to it.
        var (jump, rest) = (animal.Sequence(), animal.Place.Y);
        foreach (var step in bounce)
            jump.Append(animal.Move(Local.Y, rest + step.Y, step.Seconds).Ease(step.Ease))
                .Join(animal.Move(Scaled.XY, new(step.Wide, step.Tall), step.Seconds).Ease(step.Ease))
                .Join(animal.TurnTo(tilt * step.Tilt, step.Seconds).Ease(step.Ease));
        return jump.Delay(JumpDelay);
    }
}
