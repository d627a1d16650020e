/*
 * Leads through runs of three words. NextWord draws the words and the sets, and StartSubLevel puts
 * up one set and has its word spoken. OnObjectClicked then sends the tapped piece to
 * HandleWrongAnswer, which reopens the same question, or to HandleCorrectAnswer, which moves on to
 * the next word or ends the run. TakesTaps is open only between AcceptTaps and the next tap,
 * prompt or interruption. After a run, OnNext clears up and EndRun starts another.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Eggs;

/// <summary>
/// A word is asked for, and stands on one of three eggs, hats or boxes. Somebody comes out of the right one. Three words are a
/// run, which ends with a dance.
/// </summary>
public sealed class EggAndDinoMode_GamePlay : WordMode
{
    const int MAX_SUB_LEVELS = 3;
    const float FirstDelay = 1, SliderDelay = 2, RefusalSeconds = 1;
    const float AfterReveal = 2, BetweenSets = 1, DanceSeconds = 2, RestSeconds = 4, BetweenRuns = 2;

    WordsToFind words = null!;
    string targetWord = "";
    string[] targets = [];
    PieceSet[] sets = [];
    Routine? entrance;
    int currentSubLevel;
    bool hasPlayedIntro;

    /// <summary>What the words can stand on. A visit begins with the first of them.</summary>
    public PieceSet[] prefabDataList { get; set; } = [];

    public SceneObject objectContainer { get; set; } = null!;

    /// <summary>A dot for each word of a run.</summary>
    public SceneObject pagingContainer { get; set; } = null!;

    public Character MotherDino { get; set; } = null!;
    public LionStand Stand { get; set; } = null!;
    public SceneObject LionPlace { get; set; } = null!;
    public PieceHelp Help { get; set; } = null!;
    public PieceSounds Sounds { get; set; } = null!;

    /// <summary>The three that stand on the meadow.</summary>
    public PieceSet Pieces { get; private set; } = null!;

    /// <summary>The pieces stand, the word was spoken, and no answer is being judged.</summary>
    public bool TakesTaps { get; private set; }

    /// <summary>
    /// Styled for display only; the sound is looked up with the plain targetWord.
    /// </summary>
    public override string Word => InLetterStyle(targetWord);

    public override void Begin()
    {
        Stand.StandAt(LionPlace);
        // The lion's prompt repeats the whole question, which closes the pieces to taps until the
        // word has been spoken again.
        Lion.OwnPrompt = () => StartRoutine(AskForWord());
        words = new([.. CVCWordsController.Instance.getWordsLstAsSelectedVowels().Select(entry => entry.word)], World.Random);
        After(FirstDelay, NextWord);
        After(SliderDelay, () => Gameplay.Instance.CloseButton.On = true);
    }

    /// <summary>A new run.</summary>
    public override void NextWord()
    {
        targets = words.DrawRun(MAX_SUB_LEVELS, isFirstPlay: Child[ChildPreference.EggAndDinoVisits] == 0);
        // Until the instruction has been played, the first set leads and the rest are mixed behind
        // it; afterwards all are mixed. The list needs at least three different sets, one for each
        // word of the run.
        var first = hasPlayedIntro ? [] : prefabDataList[..1];
        sets = [.. first, .. World.Random.Mixed(prefabDataList.Except(first))];
        currentSubLevel = 0;
        StartRoutine(StartSubLevel());
    }

    /// <summary>Next was pressed, or nobody pressed it: whichever comes first.</summary>
    public override void OnNext()
    {
        Interrupt();
        Lion.IdleAnimation();
        StartRoutine(EndRun());
    }

    public override void Close()
    {
        Interrupt();
        Sounds.Object.On = false;
    }

    internal void OnObjectClicked(WordPiece piece)
    {
        if (!TakesTaps) return;
        TakesTaps = false;
        Help.End();
        // The answer is judged by the piece itself, not by the text on it.
        StartRoutine(piece == Pieces.Answer ? HandleCorrectAnswer(piece) : HandleWrongAnswer(piece));
    }

    protected override void Resized() => Stand.StandAt(LionPlace);

    void Interrupt()
    {
        // Calls the base directly, since the override in this class would also switch off the
        // sounds that the next run needs.
        base.Close();
        TakesTaps = false;
    }

    IEnumerator StartSubLevel()
    {
        Lion.IsWordCompleted = false;
        // Counted up in the same step, so from here on the number starts at one: the first word is
        // targets[0], but currentSubLevel is 1, with dot 0 and sets[0].
        targetWord = targets[currentSubLevel++];
        Light(currentSubLevel);
        // Read before the next line can store the visit, which happens when the third word starts,
        // not when it is solved.
        var isFirstPlay = Child[ChildPreference.EggAndDinoVisits] == 0;
        if (currentSubLevel == MAX_SUB_LEVELS) Child[ChildPreference.EggAndDinoVisits] = 1;
        Pieces = sets[currentSubLevel - 1].Object.Copy(objectContainer).Need<PieceSet>();
        Pieces.Object.On = true;
        // In a first run the first two words may take their neighbours from the small starting
        // list; the third takes them from all words.
        Pieces.Show(targetWord, words.DrawOthers(targetWord, isFirstPlay && currentSubLevel < MAX_SUB_LEVELS), InLetterStyle);
        // Runs beside the spoken question. AskForWord waits for it at the end, so no piece can be
        // tapped before the last one has landed.
        entrance = StartRoutine(Pieces.Enter());
        yield return AskForWord();
    }

    // Until it is spoken, no piece answers.
    IEnumerator AskForWord()
    {
        TakesTaps = false;
        Help.End();
        if (hasPlayedIntro) Lion.EnterNewSceneAnimationCall();
        else
        {
            // Set before the wait, so a prompt during the instruction does not start it a second
            // time.
            hasPlayedIntro = true;
            Lion.Perform("Egg_&_Dino/Zb_Lets_find_the_word");
            yield return new Wait(Sounds.Say(Sounds.InstructionSound));
        }
        yield return new Wait(Sounds.Say(WordMedia.Word(targetWord)));
        yield return entrance;
        AcceptTaps();
    }

    void AcceptTaps()
    {
        TakesTaps = true;
        Help.Begin(Pieces.Answer);
    }

    IEnumerator HandleWrongAnswer(WordPiece piece)
    {
        Sounds.Play(Sounds.WrongSound);
        Lion.InCorrectMatchAnimation();
        React("Wrong");
        piece.Shake();
        yield return new Wait(RefusalSeconds);
        // The same word stays asked for, and the help starts counting anew.
        AcceptTaps();
    }

    IEnumerator HandleCorrectAnswer(WordPiece piece)
    {
        Lion.IsWordCompleted = true;
        Sounds.Play(Sounds.RightSound);
        Sounds.Say(WordMedia.Word(targetWord));
        React("Right");
        if (currentSubLevel < MAX_SUB_LEVELS)
        {
            Lion.LionClappingAnim();
            // Reached only after the first and second word, so two sounds are enough; the last
            // word gets the cheers instead.
            Sounds.Play(Sounds.LevelCompleteSounds[currentSubLevel - 1]);
        }
        Pieces.Calm();
        yield return piece.Open(Pieces.Creature);
        yield return new Wait(AfterReveal);
        if (currentSubLevel == MAX_SUB_LEVELS) CompleteAllLevels();
        else
        {
            yield return Pieces.Leave();
            yield return new Wait(BetweenSets);
            StartRoutine(StartSubLevel());
        }
    }

    void CompleteAllLevels()
    {
        Gameplay.Instance.Buttons.Raise(withReload: false);
        Lion.FunTimeLionDance();
        React("Right");
        Sounds.Play(Sounds.CheersSound);
        Sounds.Play(Sounds.ConfettiSound);
        Object.ShowEffect("Win Blast Confetti");
        After(DanceSeconds, Lion.IdleAnimation);
        // Six seconds after the last reveal the next button is pressed for a child who has not
        // done so.
        After(DanceSeconds + RestSeconds, () => Gameplay.Instance.IsNextButtonPressed(null));
    }

    IEnumerator EndRun()
    {
        // No dot has the index -1, so all of them go out.
        Light(0);
        // Not awaited: three pieces need about half a second to leave, well within the two seconds
        // before the next run.
        StartRoutine(Pieces.Leave());
        yield return new Wait(BetweenRuns);
        NextWord();
    }

    void Light(int subLevel)
    {
        // Light(2) grows the dot with index 1 and shrinks the others to nothing.
        foreach (var (i, dot) in pagingContainer.Children.Index()) dot["Enable"].ScaleTo(i == subLevel - 1 ? 1 : 0, 0.3f);
    }

    void React(string motion)
    {
        MotherDino.Play(motion);
        MotherDino.Queue("Idle", loop: true);
    }
}
