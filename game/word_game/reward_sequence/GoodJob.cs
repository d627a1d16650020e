namespace Orlenta.WordGame;

/// <summary>The banner that two balloons bring, with fireworks and confetti: "Good job" and "Great job" in turn.</summary>
public sealed class GoodJob : Reward
{
    string animation = "";

    public Character Banner { get; set; } = null!;
    public Clip Music { get; set; } = null!;

    /// <summary>Where the effects are made, behind and before the banner.</summary>
    public SceneObject Fireworks { get; set; } = null!;

    public SceneObject Confetti { get; set; } = null!;

    /// <summary>Which of the two comes next.</summary>
    public bool IsGreaatJobOn { get; private set; }

    public override void Give() => StartRoutine(Praise());

    public override void Clear()
    {
        Fireworks.EndEffects();
        Confetti.EndEffects();
        Banner.Play(animation + "_Reverse");
        StartRoutine(Goodjobfalse());
    }

    protected override void Disable() => Banner.Object.On = false;

    IEnumerator Praise()
    {
        Game.StepAside();
        GamePlay_Sound.Instance.Play(Music);
        Cues.FireWork();
        Fireworks.ShowEffect("blast_color_fireworks");
        Confetti.ShowEffect("confetti");
        // The banner comes down where the finished word still stands.
        yield return new Wait(Raft.SailSeconds);

        animation = IsGreaatJobOn ? "Great_Job_Animation" : "Good_Job_Animation";
        Cues.GudJobAppear(IsGreaatJobOn);
        IsGreaatJobOn = !IsGreaatJobOn;
        Banner.Object.On = true;
        Banner.Play(animation);
        Banner.Queue(animation + "_Loop", loop: true);
        Lion.LionClappingAnim();
        yield return new Wait(Banner.Length);

        Lion.GoodJobAnimation();
        yield return new Wait(2);
        Sequence.NextFun(isFromGamePlay: false);
    }

    IEnumerator Goodjobfalse()
    {
        yield return new Wait(Banner.Length);
        Banner.Object.On = false;
    }
}
