/*
 * Empties the whole egg's image in 0.3 seconds to uncover the broken one, then bursts and throws
 * off the top. The creature follows at 0.38, and its hop is what the caller awaits, so the reveal
 * lasts 1.58 seconds.
 */
namespace Orlenta.Modes.Eggs;

/// <summary>A crack runs over the egg, its top flies off, and somebody hatches.</summary>
public sealed class EggPiece : WordPiece
{
    const float CrackSeconds = 0.3f, HatchDelay = 0.38f, HatchSeconds = 1.2f;

    public Image Egg_Full { get; set; } = null!;
    public SceneObject Egg_Break { get; set; } = null!;
    public SceneObject Egg_Up { get; set; } = null!;

    protected override IAwaited Reveal()
    {
        Squash();
        Egg_Break.On = true;
        Egg_Full.FillTo(0, CrackSeconds).Ease(Ease.QuadIn).OnEnd(Burst);
        Egg_Up.Move(Local.Y, 115, 0.38f).By().Delay(CrackSeconds).Ease(Ease.CubicOut);
        Egg_Up.Fade(0, 0.22f).Delay(CrackSeconds + 0.2f).Ease(Ease.QuadOut);
        return Creature.Object.HopOut(HatchSeconds).Delay(HatchDelay);
    }
}
