using Orlenta.WordGame;

namespace Orlenta.Modes.Sentences;

/// <summary>
/// What follows a sentence: its words are read, Zibbo runs over their logs, and plays with what waits on the other side.
/// </summary>
public sealed class SentenceParty : Component
{
    // He lands on a log this often, and leaps from it so long after he has landed.
    const float LogsApart = 0.75f, FirstLanding = 0.5f, CrouchSeconds = 0.1f, DipSeconds = 0.5f;

    // From the middle of a log to where his feet stand on it.
    const float LogTop = 24;

    const float ClipLead = 0.25f, BeforeFlash = 1, AfterActivity = 0.5f, MusicAside = 0.1f;

    static readonly string[] cheers = ["Clapping", "C_Saying_Yes", "Zb_Yeahh"];

    public LionStand Stand { get; set; } = null!;
    public SentenceItems Items { get; set; } = null!;
    public SentenceSounds Sounds { get; set; } = null!;
    public WhiteFlash Flash { get; set; } = null!;

    /// <summary>The water with the sentence, and the clearing where they play.</summary>
    public SceneObject River { get; set; } = null!;

    public SceneObject Clearing { get; set; } = null!;

    /// <summary>Where he lands on the other side, and where his run ends.</summary>
    public SceneObject FarBank { get; set; } = null!;

    public SceneObject RunTarget { get; set; } = null!;
    public SceneObject ActivityTarget { get; set; } = null!;
    public SceneObject EffectPlace { get; set; } = null!;

    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;
    static GamePlay_Sound Music => GamePlay_Sound.Instance;

    /// <summary>Ends behind a white flash, with the river back in place.</summary>
    public IEnumerator Celebrate(SentenceBoard board)
    {
        yield return Lion.Act(World.Random.Pick(cheers));
        Lion.IdleAnimation();
        yield return ReadWords(board);
        yield return RunOver(board);
        yield return new Wait(BeforeFlash);
        yield return Cut();
        ShowParty(true);
        yield return Play(Items.Selected);
        yield return new Wait(AfterActivity);
        yield return Cut();
        ShowParty(false);
    }

    IEnumerator ReadWords(SentenceBoard board)
    {
        foreach (var log in board.Logs)
        {
            if (WordMedia.Word(SentenceSounds.WithoutStop(log.Word)) is not { } clip) continue;
            log.Dip(clip.Length);
            Sounds.Play(clip, ClipLead);
            yield return new Wait(clip.Length);
        }
    }

    IEnumerator RunOver(SentenceBoard board)
    {
        var arrival = board.Logs.Length == Sentences.Long ? "3_Letter/Zb_N_Run_Jump_Left_R_2" : "3_Letter/Zb_N_Run_Jump_Left_R";
        var run = Lion.Act("3_Letter/Zb_N_Run_Jump_Left_P", "3_Letter/Zb_N_Run_Jump_Left", arrival);
        yield return new Wait(CrouchSeconds);
        var leap = FirstLanding - CrouchSeconds;
        foreach (var log in board.Logs)
        {
            yield return Stand.GoTo(log.CorrectDropZone.Object.StagePlace + new Vector2(0, LogTop), leap);
            log.Dip(DipSeconds);
            yield return new Wait(CrouchSeconds);
            leap = LogsApart - CrouchSeconds;
        }
        yield return Stand.GoTo(FarBank.StagePlace, leap);
        yield return Stand.GoTo(RunTarget.StagePlace, 0.4f);
        yield return run;
        Lion.Object.ShowEffect("particleEffect", new(0, 130));
    }

    IEnumerator Play(SentenceItem item)
    {
        if (item.Tune is { } tune && World.Sound.IsOn(World.Sound.LevelOf(tune).Bus))
        {
            Sounds.Play(tune);
            Music.Channel.Fade(MusicAside, 0.5f);
            After(tune.Length, () => Music.Channel.Fade(1, 0.8f));
        }
        if (item.Effect is { } effect) After(item.EffectDelay, () => EffectPlace.ShowEffect(effect));
        yield return Lion.Act(item.Activity);
    }

    Tween Cut()
    {
        Sounds.Play(Sounds.CutScene);
        return Flash.Cover();
    }

    void ShowParty(bool on)
    {
        (River.On, Clearing.On) = (!on, on);
        if (on)
        {
            Stand.StandAt(ActivityTarget);
            Items.MoveToParty();
        }
        else Items.EndParty();
        Object.ShowEffect("starsTransitionOnWhiteTransitionComplete");
        Flash.Clear();
    }

    // The next game wants its music as loud as ever.
    protected override void Destroyed() => GamePlay_Sound.Existing?.Channel.Fade(1, 0);
}
