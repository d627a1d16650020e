namespace Orlenta.Shell;

/// <summary>Six big leaves that close over everything and open again by themselves.</summary>
public sealed class LeafCurtain : Singleton<LeafCurtain>
{
    /// <summary>Between these times after <see cref="Close"/>, anything may be exchanged unseen.</summary>
    public const float HidesFrom = 0.5f, HidesUntil = 1;

    /// <summary>The middle of that time.</summary>
    public const float Hidden = (HidesFrom + HidesUntil) / 2;

    float height;

    public Animator Leaves { get; set; } = null!;

    /// <summary>As long as any leaf is in view, nothing behind them answers.</summary>
    public bool IsInView => Leaves.Object.On;

    /// <summary>For the press that will close them.</summary>
    public void Prepare() => World.Coming.Add(Leaves.Object);

    public void Close()
    {
        (height, Leaves.Object.Scale) = (Object.Size.Y, Vector2.One);
        Leaves.Object.On = true;
        Leaves.Rebind();
    }

    // What comes behind them may fit the window in another way, and would make them jump.
    protected override void Resized()
    {
        if (Leaves.Object.On) Leaves.Object.Scale = new(Object.Size.Y / height);
    }

    void OnOpen() => Leaves.Object.On = false;
}
