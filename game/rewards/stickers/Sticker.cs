/*
 * Makes a sticker and carries it through lifting and settling. Lift starts the trail and the
 * larger scale, and Settle ends both while it brings the sticker to its parent's zero point.
 * FlyHome and StickTo build on Settle and differ in the parent, the scale and the moment InFront
 * goes off.
 */
namespace Orlenta.Rewards;

/// <summary>One sticker, in its holder on the strip, in a child's hand, or in a place of the board.</summary>
public sealed class Sticker : Component
{
    const float CarriedScale = 1.15f, StuckScale = 0.8f, HomeSeconds = 0.3f, StickSeconds = 0.4f;
    const float PunchStrength = 1.2f, PunchSeconds = 0.8f;

    Effect? trail;

    public Image Face { get; set; } = null!;

    /// <summary>Lifts it over everything, and out of the strip's window.</summary>
    public Canvas InFront { get; set; } = null!;

    public int Number { get; private set; }

    public static Sticker Make(int number, SceneObject parent)
    {
        var sticker = parent.World.Template("Prefab/Stickers/Sticker", parent, $"{number}").Need<Sticker>();
        (sticker.Number, sticker.Face.Picture) = (number, Collectible.Sticker.PictureOf(number));
        return sticker;
    }

    public void ShowStuck() => Object.Scale = new(StuckScale);

    public void Lift()
    {
        // Must come before the new scaling: a sticker caught on its flight home would otherwise be
        // pulled both ways.
        Object.StopMoves();
        InFront.On = true;
        Object.ScaleTo(CarriedScale, 0.15f).Ease(Ease.BackOut);
        trail = Object.ShowEffect("sticker_trail");
    }

    public void FlyHome() => Settle(1, HomeSeconds).OnEnd(() => InFront.On = false);

    public void StickTo(SceneObject place)
    {
        // The parent changes before Settle, which moves to the parent's zero point; in the other
        // order it would head for the holder.
        Object.SetParent(place);
        Settle(StuckScale, StickSeconds);
        // The punch outlasts the flight, 0.8 against 0.4 seconds, so InFront goes off at its end.
        Object.Punch(Jolted.Scale, new(PunchStrength), PunchSeconds, vibrations: 5, elasticity: 0)
            .OnEnd(() => InFront.On = false);
    }

    Tween Settle(float scale, float seconds)
    {
        trail.Alive()?.StopEmission();
        Object.ScaleTo(scale, seconds);
        Object.TurnTo(0, seconds);
        return Object.Move(Anchored.XY, Vector2.Zero, seconds);
    }
}
