namespace Orlenta.Shell;

/// <summary>Six big leaves that close over everything and open again by themselves.</summary>
public sealed class LeafCurtain : Singleton<LeafCurtain>
{
    /// <summary>Between these times after <see cref="Close"/>, anything may be exchanged unseen.</summary>
    public const float HidesFrom = 0.5f, HidesUntil = 1;

    /// <summary>The middle of that time.</summary>
    public const float Hidden = (HidesFrom + HidesUntil) / 2;

    public Animator Leaves = null!;

    public void Close()
    {
        Leaves.Object.On = true;
        Leaves.Rebind();
    }

    void OnOpen() => Leaves.Object.On = false;
}
