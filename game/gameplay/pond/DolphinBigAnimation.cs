namespace Orlenta;

/// <summary>The big dolphin, which leaps across the pond.</summary>
public sealed class DolphinBigAnimation : PondDolphin<DolphinBigAnimation>
{
    const float LeapWidth = 540;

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
        yield return new Wait(0.75f);
        Splash(LeapWidth * Body.Scale.X);
        yield return new Wait(0.25f);
        Body.On = false;
    }
}
