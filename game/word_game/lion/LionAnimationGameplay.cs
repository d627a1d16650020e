namespace Orlenta.WordGame;

/// <summary>
/// Zibbo, the host of the word-game screen. Games tell him what happened; whatever he does then leads back by itself into his
/// rest or his dance, and from a long rest he prompts the child.
/// </summary>
public sealed class LionAnimationGameplay : Singleton<LionAnimationGameplay>
{
    const string Idle = "Idle", Glance = "Idle_EB", Fidget = "Idle_New", Greeting = "Showing_Alphabets";
    const string DancePose = "Dance_Pose", DanceLoop = "Dance_Loop", DanceBreak = "Dance_Loop_EB", DanceEnd = "Dance_Reverse";
    const string TakingOff = "Fan_On_Head_Step_1", Flying = "Fan_On_Head_Step_2", Landing = "Fan_On_Head_Step_3";
    const string Clapping = "Clapping", Jumping = "Happy_Jumping", Whistling = "Blowing_Whistle";

    // Rests are counted: he glances at the letters after the third and grows impatient after the fourth.
    const int RestsBeforeGlance = 3;
    const int Joys = 3;
    const float GreetingDelay = 1.2f, ReactionDelay = 0.3f, WhistleDelay = 0.5f, OwnPromptDelay = 3;

    Entry? lastInChain;
    int rests, prompts, encouragements;
    bool isReacting;

    public Character skeletonAnimation { get; set; } = null!;
    public LionRides Rides { get; set; } = null!;

    /// <summary>While it is set he doesn't prompt.</summary>
    public bool IsWordCompleted { get; set; }

    /// <summary>Which of his three joys over a right answer comes next.</summary>
    public int CorrectMatchCounter { get; set; }

    /// <summary>A game's own way to prompt, which takes turns with his encouragements. It ends with the visit.</summary>
    public Action? OwnPrompt { get; set; }

    /// <summary>Whether he has encouragements, or leaves every prompt to the game.</summary>
    public bool Encourages { get; set; } = true;

    /// <summary>While a popup has the child's attention, he prompts without a word.</summary>
    public bool IsPromptSilent { get; set; }

    static Gameplay_lionSound Cues => Gameplay_lionSound.Instance;

    public void IdleAnimation() => Perform(skeletonAnimation.Current?.Name is DanceLoop or DanceBreak ? DanceEnd : Idle);

    /// <summary>Greets a new word in a moment, when it is spoken; from a ride, as soon as he has landed.</summary>
    public void EnterNewSceneAnimaton() => StartRoutine(Greet());

    public void EnterNewSceneAnimationCall() => Perform(Greeting);
    public void RhymingWordsEnterNewSceneAnimationCall() => Perform("Vocals/Zb_Tap_The_Word");
    public void CorrectMatchAnimation() => After(ReactionDelay, Rejoice);

    /// <summary>A right answer that starts his dance, which takes the turn of one of his joys.</summary>
    public void DanceForJoy()
    {
        CorrectMatchCounter = (CorrectMatchCounter + 1) % Joys;
        After(ReactionDelay, FunTimeLionDance);
    }

    public void InCorrectMatchAnimation()
    {
        Perform("Saying_No");
        Cues.LionSayingNo();
    }

    public void CertificateAnimation() => Perform(Jumping, Clapping, DancePose);
    public void LionClappingAnim() => Perform(Clapping);
    public void FunTimeLionDance() => Perform(DancePose);

    /// <summary>He takes off under his propeller, stays in the air for some rounds of it, and lands.</summary>
    public void LionFanAnimation(int rounds = 1)
    {
        ResetIdleCount();
        Cues.LionFanOn();
        Play([TakingOff, .. Enumerable.Repeat(Flying, rounds), Landing]);
    }

    public void ObjectiveCompleteAnimation() => Perform(DanceEnd, Jumping, Whistling, DancePose);
    public void RhymingWordsObjectiveCompleteAnimation() => Perform(Jumping, Whistling, DancePose);

    public void GoodJobAnimation()
    {
        Perform(Greeting, DancePose);
        DolphinBigAnimation.Instance.dolphinjump(isAside: true);
        DolphinClapAnimation.Instance.Dance(delay: 2.7f);
    }

    public void StickerCollectAnimation()
    {
        Perform(Clapping, DancePose);
        DolphinClapAnimation.Instance.DanceAside(delay: 2.8f);
    }

    public void GiftBoxAnimation()
    {
        Perform(Whistling, DancePose);
        DolphinClapAnimation.Instance.Dance(delay: 0.5f);
    }

    /// <summary>The child is busy: the count towards a prompt begins again.</summary>
    public void ResetIdleCount()
    {
        rests = 0;
        CancelCalls(nameof(showIdleAnim));
    }

    /// <summary>Plays animations in a row. A ride is never interrupted: he would be left standing on the water.</summary>
    public void Perform(params ReadOnlySpan<string> chain)
    {
        if (Rides.IsUnderWay) return;
        ResetIdleCount();
        Play(chain);
    }

    /// <summary>
    /// Plays animations in a row for a game that says itself what follows: until then he keeps the last pose.
    /// </summary>
    public IAwaited Act(params ReadOnlySpan<string> chain)
    {
        Perform(chain);
        var last = lastInChain;
        lastInChain = null;
        return Wait.Until(() => last is not { IsFinished: false } || lastInChain != null);
    }

    internal void Play(params ReadOnlySpan<string> chain)
    {
        lastInChain = skeletonAnimation.Play(chain[0]);
        foreach (var name in chain[1..]) lastInChain = skeletonAnimation.Queue(name);
    }

    protected override void Wake()
    {
        base.Wake();
        skeletonAnimation.Started += OnStarted;
        skeletonAnimation.Completed += OnCompleted;
    }

    protected override void Enable()
    {
        (rests, isReacting, IsWordCompleted) = (0, false, true);
        Play(Idle);
    }

    protected override void Disable()
    {
        CancelCalls();
        (OwnPrompt, Encourages, IsPromptSilent) = (null, true, false);
    }

    IEnumerator Greet()
    {
        yield return new Wait(GreetingDelay);
        while (Rides.IsUnderWay) yield return null;
        EnterNewSceneAnimationCall();
    }

    void Rejoice()
    {
        if (isReacting) return;
        isReacting = true;
        var joy = CorrectMatchCounter;
        CorrectMatchCounter = (joy + 1) % Joys;
        if (joy == 0) Cues.PuZZleBrickFirstLetter();
        Perform(joy switch { 0 => Clapping, 1 => "Dance_Step", _ => Jumping });
    }

    void OnStarted(Entry entry)
    {
        if (entry.Name == Clapping) Cues.LionClap();
        else Cues.ClapSoundFalse();
        if (entry.Name == Landing) Cues.LionFanDown();
        if (entry.Name == Whistling) After(WhistleDelay, Cues.LionWhistle);
        if (entry.Name != Jumping) return;
        Cues.LionJump();
        Rides.LionShadowFadeInOut();
    }

    void OnCompleted(Entry entry)
    {
        isReacting = false;
        if (entry != lastInChain) return;
        switch (entry.Name)
        {
            case DancePose or DanceBreak: Play(DanceLoop, DanceLoop, DanceBreak); break;
            case Idle: Play(++rests < RestsBeforeGlance ? Idle : rests == RestsBeforeGlance ? Glance : Fidget); break;
            case Glance: Play(Idle); break;
            case Fidget: LionMotivation(); break;
            default: Rest(); break;
        }
    }

    void Rest()
    {
        rests = 0;
        Play(Idle);
    }

    void LionMotivation()
    {
        var wasLeftAlone = rests > 0;
        Rest();
        if (!wasLeftAlone) return;
        if (OwnPrompt == null) showIdleAnim();
        else CallIn(nameof(showIdleAnim), OwnPromptDelay);
    }

    void showIdleAnim()
    {
        if (IsWordCompleted) return;
        Perform(Greeting);
        // A game that does all the prompting itself also shows something.
        if (IsPromptSilent || (Encourages && !World.Sound.IsOn(Bus.Effects))) return;
        if (OwnPrompt != null && (++prompts % 2 == 0 || !Encourages)) OwnPrompt();
        else if (++encouragements % 2 == 1) Cues.IBeleveInyou();
        else Cues.YouCanDoIt();
    }
}
