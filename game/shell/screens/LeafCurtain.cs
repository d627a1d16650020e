namespace Orlenta.Shell;

/// <summary>Six big leaves that close over everything and open again by themselves.</summary>
public sealed class LeafCurtain : Singleton<LeafCurtain>
{
    /// <summary>Between these times after <see cref="Close"/>, anything may be exchanged unseen.</summary>
    public const float HidesFrom = 0.5f, HidesUntil = 1;

    /// <summary>The middle of that time.</summary>
    public const float Hidden = (HidesFrom + HidesUntil) / 2;

    // When all has been exchanged, and the outer leaves still stand.
    const float LastClosedMoment = 1.035f;

    // When the last leaf has left the widest window.
    const float Away = 1.75f;

    float height;

    public Animator Leaves { get; set; } = null!;

    /// <summary>As long as any leaf is in view, nothing behind them answers.</summary>
    public bool IsInView => Leaves.Object.On;

    /// <summary>For the press that will close them.</summary>
    public void Prepare() => World.Coming.Add(Leaves.Object);

    /// <summary>To be yielded: they close as soon as they are painted.</summary>
    public IEnumerator Close()
    {
        Prepare();
        yield return World.Coming.UntilPainted();
        (height, Leaves.Object.Scale) = (Object.Size.Y, Vector2.One);
        Leaves.Object.On = Leaves.On = true;
        Leaves.Rebind();
        StopRoutine(nameof(OpenWhenPainted));
        StartRoutine(OpenWhenPainted());
    }

    // What comes behind them may fit the window in another way, and would make them jump.
    protected override void Resized()
    {
        if (Leaves.Object.On) Leaves.Object.Scale = new(Object.Size.Y / height);
    }

    IEnumerator OpenWhenPainted()
    {
        yield return new Wait(LastClosedMoment);
        Leaves.On = false;
        yield return World.Coming.UntilPainted();
        Leaves.On = true;
        yield return new Wait(Away - LastClosedMoment);
        // They rest as they look when closed, which is what will be painted for the next time.
        Leaves.Play(Leaves.StateName!, Hidden);
        Leaves.Object.On = false;
    }
}
