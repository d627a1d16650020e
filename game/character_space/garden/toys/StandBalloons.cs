namespace Orlenta.CharacterSpace.Garden;

/// <summary>
/// The balloons of the stand. Once the first has popped, the child pops the others; if she waits too long they pop by
/// themselves. Later they grow back.
/// </summary>
public sealed class StandBalloons : Component
{
    const float PatienceSeconds = 10, BetweenPops = 0.1f, SecondsUntilBack = 10, GrowSeconds = 0.5f, GrowDelay = 0.2f;

    // Effects that take turns.
    const int Bursts = 3;

    double lastPop;

    /// <summary>The first one is the friend's.</summary>
    public StandBalloon[] Balloons { get; set; } = [];

    public bool AreAllThere => Balloons.All(balloon => balloon.Object.On);
    public bool AreGone => Balloons.All(balloon => !balloon.Object.On);

    public void Begin()
    {
        foreach (var balloon in Balloons) balloon.Face.Catches = true;
        Balloons[0].Pop();
    }

    /// <summary>The friend is gone, or nobody pops them.</summary>
    public void PopRest()
    {
        if (!AreAllThere && !AreGone) StartRoutine(PopOneByOne());
    }

    internal void OnPopped(StandBalloon balloon)
    {
        lastPop = World.GameTime;
        var number = Balloons.Count(other => !other.Object.On) % Bursts + 1;
        var burst = Object.ShowEffect($"balloon_Pop{number}", Object.FromStage(balloon.Middle));
        burst.Object["p-1"].Need<Effect>().Color = balloon.Color;
        AudioControlNewCC.Instance.Play("Balloonpop");
        if (AreGone) StartRoutine(GrowBack());
    }

    protected override void Frame()
    {
        if (!AreAllThere && !AreGone && World.HasReached(lastPop + PatienceSeconds)) PopRest();
    }

    IEnumerator PopOneByOne()
    {
        lastPop = double.PositiveInfinity;
        foreach (var balloon in Balloons)
        {
            if (!balloon.Object.On) continue;
            yield return new Wait(BetweenPops);
            balloon.Pop();
        }
    }

    IEnumerator GrowBack()
    {
        yield return new Wait(SecondsUntilBack);
        Object.ShowEffect("Balloons_Appear");
        AudioControlNewCC.Instance.Play("Balloon_Appear_1");
        foreach (var balloon in Balloons)
        {
            (balloon.Object.On, balloon.Face.Catches, balloon.Object.Scale) = (true, false, Vector2.Zero);
            balloon.Object.ScaleTo(1, GrowSeconds).Delay(GrowDelay).Ease(Ease.Linear);
        }
    }
}

/// <summary>One of them. It pops under a finger while its picture catches.</summary>
public sealed class StandBalloon : Component, IPress
{
    static readonly Vector2 middleOfBalloon = new(0, 150);

    public Image Face { get; set; } = null!;

    /// <summary>Of its pieces.</summary>
    public Color Color { get; set; } = Color.White;

    internal Vector2 Middle => Vector2.Transform(middleOfBalloon, Object.ToStage);

    public void OnPointerDown(Pointer pointer) => Pop();

    /// <summary>A balloon pops only once.</summary>
    public void Pop()
    {
        if (!Object.On) return;
        Object.On = false;
        Object.Above<StandBalloons>()!.OnPopped(this);
    }
}
