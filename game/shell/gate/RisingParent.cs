namespace Orlenta.Shell;

/// <summary>Father or mother beside the gate: comes up from below the window.</summary>
public sealed class RisingParent : ShapeAdapter
{
    const float FirstDelay = 0.3f, RiseTime = 0.5f;

    bool hasRisen;

    /// <summary>For each <see cref="ScreenType"/>, from the middle of the window.</summary>
    public float[] StandsAtY { get; set; } = [];

    protected override void Start() => StartRoutine(Rise());

    protected override void UpdateResolution()
    {
        if (hasRisen) Object.Anchored = Object.Anchored.WithY(StandsAtY[(int)Shape]);
    }

    IEnumerator Rise()
    {
        yield return new Wait(FirstDelay);
        yield return Object.Move(Anchored.Y, StandsAtY[(int)Shape], RiseTime).Ease(Ease.Linear);
        hasRisen = true;
        UpdateResolution();
    }
}
