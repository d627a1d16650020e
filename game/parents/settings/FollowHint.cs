namespace Orlenta.Parents;

/// <summary>A hand points at the button on its object until someone has pressed that. Its words come once in a menu.</summary>
public sealed class FollowHint : Component
{
    const float Delay = 1.2f, Pause = 3;

    PointingHand? hand;
    bool wasSaid;

    public Notice Notice { get; set; } = null!;

    protected override void Enable()
    {
        if (!Device.FollowsUs.Value) After(Delay, Point);
    }

    protected override void Disable()
    {
        CancelCalls();
        hand.Alive()?.Object.Destroy();
    }

    void Point()
    {
        hand = PointingHand.Make(Object);
        hand.ShowTap(Object, Pause);
        if (!wasSaid) Notice.Show();
        wasSaid = true;
    }

    void OnFollowed()
    {
        Device.FollowsUs.Value = true;
        hand.Alive()?.Leave();
    }
}
