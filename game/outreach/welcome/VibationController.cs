namespace Orlenta.Outreach;

/// <summary>A short tick in the hand, where the machine can give one.</summary>
public static class VibationController
{
    const int vibrateTime = 70;

    public static void Vibrate(int milliseconds = vibrateTime) => World.Current.Platform.Vibrate(milliseconds);
}
