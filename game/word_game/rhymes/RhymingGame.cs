/*
 * Runs the rhyming questions of a visit. Begin sets up the word source and NextWord draws a
 * question, which a routine lays out in the bubble panel and the cloud. Each tapped bubble calls
 * RhymingWordsAnswerButtonClick, which accepts or refuses it by its ending; when no rhyme is left,
 * Celebrate counts the word and asks RewardSequence for Next. The question field is what the
 * cloud, the answer check and Reload all go by, so it must be set before bubbles can be tapped.
 */
namespace Orlenta.WordGame;

/// <summary>A word stands in the cloud, and the child taps every bubble that rhymes with it.</summary>
public sealed class RhymingGame : WordMode
{
    const float SecondsBetweenTaps = 1, PopsApart = 1.25f;

    RhymeQuestions questions = null!;
    /// <summary>
    /// Null before the first draw, and after a draw that found no ending with enough words.
    /// </summary>
    RhymeQuestion? question;
    RhymePrompts prompts = null!;

    public QuestionCloud Cloud { get; set; } = null!;
    public BubblePanel Panel { get; set; } = null!;
    public SceneObject Confetti { get; set; } = null!;

    /// <summary>It bathes on the game's raft, and shares the joy over each rhyme.</summary>
    public Character Pig { get; set; } = null!;

    public Picture FarShore { get; set; } = null!;
    public Picture NearShore { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip rhymingWordsWrongSound { get; set; } = null!;
    public Clip bubblePop_3 { get; set; } = null!;
    public Clip right_Answer { get; set; } = null!;
    public Clip Word_Going_to_Top { get; set; } = null!;
    public Clip You_DId_It { get; set; } = null!;
    public Clip Last_Puzzle_bricks_Voice_1 { get; set; } = null!;

    public override string Word => InLetterStyle(question?.Word ?? "");

    /// <summary>The first rhyming bubble that is still to be found.</summary>
    public WordBubble? NextRhyme => Array.Find(Panel.Bubbles, bubble => !bubble.IsFound && question!.RhymesWith(bubble.Word));

    public override void Begin()
    {
        Pond.Instance.ShowShore(FarShore, NearShore);
        Raft!.Stay();
        prompts = Object.Need<RhymePrompts>();
        // Made once for the visit, because it remembers which words have been asked.
        questions = new(CVCWordsController.Instance.getAllWordsLst().Select(entry => entry.word), World.Random);
        NextWord();
    }

    public override void NextWord()
    {
        question = questions.Draw(Panel.Capacity);
        // Without a question no routine runs that would bring up the close button, so it is shown
        // here.
        if (question == null) Gameplay.Instance.CloseButton.On = true;
        else StartRoutine(image_animator_startRhymingWords(question));
    }

    public override void StepAside()
    {
        // After a good job this runs twice: when the reward begins, and again from Drift as the
        // ride sets off.
        Confetti.EndEffects();
        Panel.Clear();
    }

    public override void Drift(float seconds, Ease ease, bool bringsNext = true)
    {
        StepAside();
        base.Drift(seconds, ease, bringsNext);
    }

    public override void SayWord()
    {
        Sound.PlayOnce(WordMedia.Word(Word));
        Cloud.Stress();
    }

    public override void Close()
    {
        base.Close();
        Panel.Lock();
        Sound.Stop();
    }

    /// <summary>Other bubbles for the word in the cloud.</summary>
    public void ReloadRhymingWords()
    {
        if (question == null) return;
        // A question that is still coming in must stop, or it would go on showing bubbles and
        // prompts for the old choices.
        StopRoutines();
        prompts.End();
        Panel.Burst();
        // Passes the plain word, not Word: Ask leaves it out of the answers by exact match, which
        // a change of letter style could defeat.
        question = questions.Ask(question.Word, Panel.Capacity);
        // The new question uses the same bubbles, so the burst ones get a second to pop before
        // Fill.
        After(SecondsBetweenTaps, () => StartRoutine(image_animator_startRhymingWords(question)));
    }

    public void RhymingWordsAnswerButtonClick(WordBubble bubble)
    {
        if (!TakesTap(SecondsBetweenTaps)) return;
        // Right or wrong, a tap lowers the hand and starts the quiet time over.
        prompts.OnTapped();
        if (question!.RhymesWith(bubble.Word)) Accept(bubble);
        else Refuse(bubble);
    }

    IEnumerator image_animator_startRhymingWords(RhymeQuestion asked)
    {
        Panel.Fill(asked.Choices.Select(InLetterStyle));
        prompts.Begin();
        yield return new Wait(1);
        BarFilling.Instance.ShowBar();
        Lion.EnterNewSceneAnimaton();
        yield return new Wait(1.25f);
        Cloud.Show(Word);
        GameController.Instance.EndTimedLock();
        // Not waited for: the bubbles enter 0.12 seconds apart while the 1.5 seconds before the
        // instruction already run.
        StartRoutine(Panel.BringIn());
        yield return new Wait(1.5f);
        prompts.Ask();
        Gameplay.Instance.CloseButton.On = true;
    }

    void Refuse(WordBubble bubble)
    {
        bubble.Refuse();
        Sound.PlayOnce(rhymingWordsWrongSound);
        Lion.InCorrectMatchAnimation();
        MovePig("Duck");
    }

    void Accept(WordBubble bubble)
    {
        // Must come first: PassFocusOn looks for bubbles that can still be tapped, and NextRhyme
        // for those not yet found. Otherwise the focus would stay here and the last rhyme would
        // never start Celebrate.
        bubble.Accept();
        Panel.PassFocusOn(bubble);
        Cheer(bubble);
        Lion.CorrectMatchAnimation();
        if (NextRhyme == null) StartRoutine(Celebrate());
    }

    void Cheer(WordBubble bubble)
    {
        Sound.PlayOnce(WordMedia.Word(bubble.Word));
        Sound.PlayOnce(bubblePop_3);
        Sound.PlayOnce(right_Answer);
        MovePig("Cheer");
    }

    void MovePig(string animation)
    {
        Pig.Play(animation);
        Pig.Queue("Bathe", loop: true);
    }

    IEnumerator Celebrate()
    {
        prompts.End();
        // The wrong bubbles stay up for a moment yet, and a tap on one would bring a refusal into
        // the celebration.
        Panel.Lock();
        RewardSequence.Instance.CountWord();
        Gameplay.Instance.CloseButton.On = false;
        yield return new Wait(0.15f);
        Panel.PopWrongBubbles();
        yield return new Wait(0.25f);
        Sound.PlayOnce(Word_Going_to_Top);
        yield return new Wait(0.25f);
        yield return Panel.FormLineForCorrectBubbles();
        // Each move lasts a second, but the line routine ends 0.1 seconds after starting the last
        // one; this lets that bubble arrive before the pops.
        yield return new Wait(1.5f);
        yield return PopCorrectBubblesWithSound();

        Cloud.Leave();
        yield return new Wait(0.5f);
        // His next cheer would cut his praise short, so the last word ends first.
        yield return Wait.Until(() => !Sound.IsPlaying);
        Sound.PlayOnce(You_DId_It);
        yield return new Wait(1.1f);
        Confetti.ShowEffect("confetti");
        MovePig("Cheer");
        Sound.PlayOnce(Last_Puzzle_bricks_Voice_1);
        yield return new Wait(0.75f);
        Lion.RhymingWordsObjectiveCompleteAnimation();
        yield return new Wait(0.2f);
        // Coming from the game, this brings Next after 1.6 seconds, with Reload if the game has a
        // replay.
        RewardSequence.Instance.NextFun(isFromGamePlay: true);
        Gameplay.Instance.CloseButton.On = true;
    }

    // Ends with the last pop.
    IEnumerator PopCorrectBubblesWithSound()
    {
        Lion.CorrectMatchCounter = 0;
        foreach (var (i, bubble) in Panel.Bubbles.Where(bubble => bubble.IsFound).Index())
        {
            // Pauses between pops only: three found bubbles take 2 x 1.25 = 2.5 seconds.
            if (i > 0) yield return new Wait(PopsApart);
            bubble.Pop();
            Cheer(bubble);
            Lion.CorrectMatchAnimation();
        }
    }
}
