namespace Orlenta.Shell;

/// <summary>Father or mother beside the gate: comes up from below the window, and waves every ten seconds.</summary>
public sealed class WavingParent : ShapeAdapter
{
    const float FirstDelay = 0.3f, RiseTime = 0.5f, WaveTime = 2.5f, RestTime = 7.5f;

    public Character Figure = null!;

    /// <summary>For each <see cref="ScreenType"/>, from the middle of the window.</summary>
    public float[] StandsAtY = [];

    bool hasRisen;

    protected override void Start() => StartRoutine(Greet());

    protected override void UpdateResolution()
    {
        if (hasRisen) Object.Anchored = Object.Anchored.WithY(StandsAtY[(int)Shape]);
    }

    IEnumerator Greet()
    {
        yield return new Wait(FirstDelay);
        yield return Object.Move(Anchored.Y, StandsAtY[(int)Shape], RiseTime).Ease(Ease.Linear);
        hasRisen = true;
        UpdateResolution();
        while (true)
        {
            Figure.Play("Hi/Hi_Loop_P");
            Figure.Queue("Hi/Hi_Loop", loop: true);
            yield return new Wait(WaveTime);
            Figure.Play("Hi/Hi_Loop_R");
            Figure.Queue("Idle", loop: true);
            yield return new Wait(RestTime);
        }
    }
}
