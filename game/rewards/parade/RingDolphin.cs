namespace Orlenta.Rewards;

/// <summary>A dolphin with its ring. The object stands on the water line, and the dolphin is seen only while it leaps.</summary>
public sealed class RingDolphin : Component
{
    const float SecondsUntilOut = 0.5f, SecondsInTheAir = 0.9f, SplashScale = 0.7f;

    public Character skeletonAnimation { get; set; } = null!;

    /// <summary>Where it breaks the water on each side of the ring.</summary>
    public float LeftX { get; set; }

    public float RightX { get; set; }

    public Source Splashing { get; set; } = null!;

    public IEnumerator Leap() => Jump("Dolphin_Ring_Jump", LeftX, RightX);

    public IEnumerator LeapBack() => Jump("Dolphin_Ring_Jump_Reverse", RightX, LeftX);

    IEnumerator Jump(string animation, float fromX, float toX)
    {
        skeletonAnimation.Object.On = true;
        skeletonAnimation.Play(animation);
        After(SecondsUntilOut, () => Splash(fromX));
        After(SecondsUntilOut + SecondsInTheAir, () => Splash(toX));
        yield return new Wait(skeletonAnimation.Length);
        skeletonAnimation.Object.On = false;
    }

    void Splash(float x)
    {
        Splashing.PlayOnce(Splashing.Clip);
        Object.ShowEffect("dolphin_wave", new(x, 0)).Object.Scale = new(SplashScale);
    }
}
