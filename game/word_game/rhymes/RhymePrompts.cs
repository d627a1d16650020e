namespace Orlenta.WordGame;

/// <summary>
/// Keeps a hesitant child going while a question is open: with the instruction, encouragement and a hand. Zibbo's own prompts stay
/// off in this game, or he would break into these.
/// </summary>
public sealed class RhymePrompts : GameHelp
{
    const float QuietSeconds = 17.5f, InstructionSeconds = 2.2f, FirstHandDelay = 6, HandsApart = 2.5f;

    RhymingGame game = null!;
    WordBubble? pointedAt;

    public Source Voice { get; set; } = null!;
    public Clip tap_the_Word_that_Sounds_with_ { get; set; } = null!;
    public Clip You_Can_Do_It { get; set; } = null!;

    /// <summary>A question has been drawn.</summary>
    public void Begin()
    {
        WaitForQuiet();
        if (Device.KnowsRhymes.Value) return;
        Device.KnowsRhymes.Value = true;
        StartRoutine(LeadFirstVisit());
    }

    public void Ask() => StartRoutine(Instruct());

    public void OnTapped()
    {
        pointedAt = null;
        game.LowerHand();
        WaitForQuiet();
    }

    public override void End()
    {
        base.End();
        pointedAt = null;
    }

    protected override void Wake() => game = Object.Need<RhymingGame>();

    void WaitForQuiet()
    {
        StopRoutine(nameof(PromptInTurns));
        StartRoutine(PromptInTurns());
    }

    IEnumerator Instruct()
    {
        // The gate is shut for as long as a tapped word sounds.
        while (!GameController.canInput) yield return null;
        LionAnimationGameplay.Instance.RhymingWordsEnterNewSceneAnimationCall();
        Voice.PlayOnce(tap_the_Word_that_Sounds_with_);
        yield return new Wait(InstructionSeconds);
        while (!GameController.canInput) yield return null;
        game.SayWord();
    }

    IEnumerator PromptInTurns()
    {
        while (true)
        {
            yield return new Wait(QuietSeconds);
            Ask();
            yield return new Wait(InstructionSeconds);
            Hint();
            yield return new Wait(QuietSeconds - InstructionSeconds);
            Voice.PlayOnce(You_Can_Do_It);
            Hint();
        }
    }

    // Whatever the hint setting: until the child has found a rhyme, and once more after that.
    IEnumerator LeadFirstVisit()
    {
        yield return new Wait(FirstHandDelay);
        RhymingWordsHandHelp();
        while (!game.Panel.Bubbles.Any(bubble => bubble.IsFound))
        {
            yield return new Wait(HandsApart);
            RhymingWordsHandHelp();
        }
    }

    void Hint()
    {
        if (HintsAreOn) RhymingWordsHandHelp();
    }

    void RhymingWordsHandHelp()
    {
        if (game.NextRhyme is not { } bubble || bubble == pointedAt) return;
        pointedAt = bubble;
        RaiseHand("HandHelpContainer").ShowTap(bubble.Fingertip);
    }
}
