namespace Orlenta.Engine;

// The two clocks and the order of one frame.
public sealed partial class World
{
    public const double FrameLength = 1.0 / 60;

    internal const double LongestGameStep = 0.1;

    // Lengths are written as floats, so a clock may fall short of their end by a rounding error.
    internal const double Slack = 1e-4;

    readonly List<Component> running = [];

    /// <summary>A component was switched, or the tree changed, since they were listed.</summary>
    internal bool RunningIsOld { get; set; }

    public long FrameCount { get; private set; }
    public double GameTime { get; private set; }
    public double RealTime { get; private set; }

    /// <summary>The length of this frame in game time.</summary>
    public float DeltaTime { get; private set; }

    public float RealDeltaTime { get; private set; }
    public float TimeScale { get; set; } = 1;
    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    public double Now(Clock clock) => clock == Clock.Game ? GameTime : RealTime;

    /// <summary>The one test for "due": what begins together and lasts equally long ends in one frame.</summary>
    public bool HasReached(double time, Clock clock = Clock.Game) => Now(clock) + Slack >= time;

    /// <summary>Runs an action later, for as long as the world lasts.</summary>
    public DelayedCall After(float seconds, Clock clock, Action action) => Calls.Add(null, null, seconds, clock, action);

    public static int FramesIn(double seconds) => (int)Math.Ceiling(seconds / FrameLength - 0.01);

    public void Run(double seconds)
    {
        for (var frames = FramesIn(seconds); frames > 0; frames--) Step();
    }

    public void Step(double seconds = FrameLength)
    {
        try
        {
            if (!IsPaused && !IsQuitting) StepObjects(seconds);
            Sound.Step((float)seconds);
        }
        finally
        {
            // What is reached must last, even if something breaks off every frame.
            Files.Step(seconds);
        }
    }

    /// <summary>The window was minimised, or came back.</summary>
    public void Pause(bool paused)
    {
        if (paused == IsPaused) return;
        MakeCurrent();
        IsPaused = paused;
        foreach (var component in All<Component>().ToArray()) component.RunPaused(paused);
    }

    /// <summary>Gives every component time to save. The world is not stepped again, and its window closes.</summary>
    public void Quit()
    {
        if (IsQuitting) return;
        MakeCurrent();
        IsQuitting = true;
        foreach (var component in All<Component>().ToArray())
        {
            try { component.RunQuitting(); }
            catch (Exception fault) when (Forgives(fault)) { }
        }
        Files.Finish();
    }

    void StepObjects(double seconds)
    {
        MakeCurrent();
        AdvanceClocks(seconds);
        Tell(static component => component.RunStart(), comesOnce: true);
        StepInput();
        Tell(static component => component.RunAnimate());
        Moves.Step();
        Calls.Step();
        Tell(static component => component.RunFrame());
        Routines.Step(atFrameEnd: false);
        FinishLayout();
        TellSizes();
        Routines.Step(atFrameEnd: true);
        DestroyDoomed();
    }

    void AdvanceClocks(double seconds)
    {
        var gameSeconds = Math.Min(seconds, LongestGameStep) * TimeScale;
        FrameCount++;
        RealTime += seconds;
        GameTime += gameSeconds;
        (RealDeltaTime, DeltaTime) = ((float)seconds, (float)gameSeconds);
    }

    // A step may change the tree, so the components are listed first, and anew only after a change.
    void Tell(Action<Component> step, bool comesOnce = false)
    {
        if (RunningIsOld) ListRunning();
        foreach (var component in running)
        {
            try { if (component.IsOn) step(component); }
            catch (Exception fault) when (Forgives(fault))
            {
                if (comesOnce) TellBrokenOff(component.Object);
            }
        }
    }

    void TellSizes()
    {
        if (RunningIsOld) ListRunning();
        if (!SizesAreOld) return;
        SizesAreOld = false;
        Tell(static component => component.RunResized());
    }

    void ListRunning()
    {
        (RunningIsOld, SizesAreOld) = (false, true);
        running.Clear();
        foreach (var root in RootList) root.ListRunning(running);
    }
}
