/*
 * Slides between the x it woke at and 30 beyond, returning the tween so that Pencils can chain
 * slides.
 */
namespace Orlenta.CharacterSpace.Board;

public sealed class Pencil : Component
{
    const float Way = 30, SlideSeconds = 0.15f;

    float rest;

    public Color Color { get; set; }

    public Tween Slide(bool isOut) =>
        Object.Move(Anchored.X, isOut ? rest + Way : rest, SlideSeconds).Ease(Ease.Linear);

    protected override void Wake() => rest = Object.Anchored.X;
}
