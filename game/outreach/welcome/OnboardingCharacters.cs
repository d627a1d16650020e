namespace Orlenta.Outreach;

/// <summary>A friend beside the board, who points at it and cheers, rests for some loops, and begins anew.</summary>
public sealed class OnboardingCharacters : Component
{
    const int Rests = 4;
    const float Grown = 1.1f, GrowTime = 0.25f, StaysGrown = 1, ConfettiTime = 1.5f;

    int rests;

    public Character skeletonAnimation { get; set; } = null!;
    public Source Voice { get; set; } = null!;
    public Clip? yeah { get; set; }
    public Clip? laugh { get; set; }

    /// <summary>Three for pointing, then the cheering. He rests by the character's own idle.</summary>
    public string[] Steps { get; set; } = [];

    /// <summary>Where confetti bursts when he cheers.</summary>
    public SceneObject? Confetti { get; set; }

    public Clip? ConfettiClip { get; set; }

    protected override void Wake()
    {
        skeletonAnimation.Completed += entry =>
        {
            if (entry.Name == Steps[2]) Laugh();
            if (entry.Name == skeletonAnimation.Idle && ++rests == Rests) Begin();
        };
        skeletonAnimation.Event += (_, name) =>
        {
            if (name == "Scale") Grow();
        };
    }

    protected override void Start() => Begin();

    void Begin()
    {
        rests = 0;
        skeletonAnimation.Play(Steps[0]);
        foreach (var step in Steps.Skip(1)) skeletonAnimation.Queue(step);
        skeletonAnimation.Queue(skeletonAnimation.Idle!, loop: true);
        Voice.Play(yeah);
    }

    void Grow()
    {
        Object.ScaleTo(Grown, GrowTime).Ease(Ease.Linear);
        After(GrowTime + StaysGrown, () => Object.ScaleTo(1, GrowTime).Ease(Ease.Linear));
    }

    void Laugh()
    {
        Voice.Play(laugh);
        if (Confetti == null) return;
        Confetti.ShowEffect("confetti").Lasts = ConfettiTime;
        Voice.PlayOnce(ConfettiClip);
    }
}
