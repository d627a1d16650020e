/*
 * Starts a jump unless the dolphin is out, then a routine times blink and splash and switches the
 * body off after 1.9 seconds.
 */
namespace Orlenta;

/// <summary>The big dolphin, which leaps across the pond.</summary>
public sealed class DolphinBigAnimation : PondDolphin<DolphinBigAnimation>
{
    const float DiveX = 520;

    public void dolphinjump()
    {
        if (IsOut) return;
        Surface("Dolphin_Jump");
        StartRoutine(Leap());
    }

    IEnumerator Leap()
    {
        yield return new Wait(0.9f);
        Cues.DolphinEyeBlink();
        yield return new Wait(0.6f);
        // Follows the body's scale: mirrored at -1, it splashes at -520.
        Splash(DiveX * Body.Scale.X);
        yield return new Wait(0.4f);
        Body.On = false;
    }
}
