/*
 * Plays one leap at a time: dolphinjump brings the body up, then Leap times the sounds and the
 * second splash, and hides the body after 1.9 seconds, which allows the next leap.
 */
namespace Orlenta.WordGame;

/// <summary>The big dolphin, which leaps across the pond.</summary>
public sealed class DolphinBigAnimation : PondDolphin<DolphinBigAnimation>
{
    const float DiveX = 520;

    public void dolphinjump(bool isAside = false)
    {
        if (IsOut) return;
        Surface("Dolphin_Jump", isAside);
        ShowTrail("rear", delay: 0.15f, seconds: 1.25f);
        StartRoutine(Leap());
    }

    IEnumerator Leap()
    {
        yield return new Wait(0.9f);
        Cues.DolphinEyeBlink();
        yield return new Wait(0.6f);
        Splash(DiveX * Body.Scale.X);
        yield return new Wait(0.4f);
        Body.On = false;
    }
}
