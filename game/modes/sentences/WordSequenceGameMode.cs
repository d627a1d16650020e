/*
 * Runs the rounds of the sentences game. The popup's answer calls Start, which makes the supply of
 * sentences; PlayRound draws from it and so must not run before. A round lays the words on a
 * board, and what happens to the logs is answered in OnTaken, OnPlaced and OnRefused. When
 * OnPlaced finds the board complete, Finish holds the party and calls NextWord, so one round leads
 * to the next.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Sentences;

/// <summary>The child puts the words of a sentence into order, on logs in a river. Then Zibbo can cross it.</summary>
public sealed class WordSequenceGameMode : WordMode
{
    const float CloseButtonDelay = 7, FirstRoundDelay = 0.85f;

    // Of a round, from its beginning and from the item's.
    const float LogsDelay = 1.8f, ItemDelay = 0.5f, SetUpSeconds = 3, RunInSeconds = 0.667f;

    // Until the hand comes: on a device where no sentence was ever made it is quick, and returns at once.
    const float Patience = 10, FirstPatience = 3.25f, FirstReturn = 1;

    static readonly string[] refusals = ["Saying_No", "Saying_No_1", "Saying_No_2"];

    Sentences sentences = null!;
    /// <summary>
    /// Null lets Sentences draw a length anew for each round.
    /// </summary>
    int? length;
    /// <summary>
    /// needsInstruction lasts until a sentence is finished in this visit, isFirstPlay until one has
    /// been finished on this device.
    /// </summary>
    bool isFirstPlay, needsInstruction = true;

    public SentenceBoard ThreeWords { get; set; } = null!;
    public SentenceBoard FourWords { get; set; } = null!;
    public LogDrag Drag { get; set; } = null!;
    public SentenceItems Items { get; set; } = null!;
    public SentenceHelp Help { get; set; } = null!;
    public SentenceParty Party { get; set; } = null!;
    public SentenceSounds Sounds { get; set; } = null!;
    public LionStand Stand { get; set; } = null!;

    /// <summary>Outside the window, and on the near bank.</summary>
    public SceneObject LionEntry { get; set; } = null!;

    public SceneObject LionPlace { get; set; } = null!;

    /// <summary>The board of this round.</summary>
    public SentenceBoard Sentence { get; private set; } = null!;

    public override void Begin()
    {
        Sentence = ThreeWords;
        Stand.StandAt(LionEntry);
        Lion.skeletonAnimation.Event += Hear;
        // Of his prompts only the encouragements are for this game.
        Lion.OwnPrompt = () => { };
        After(0, () => StackManager.Instance.SpawnUIScreen("SentenceLengthPopup").Need<SentenceLengthPopup>().Answered += Start);
    }

    public override void NextWord() => StartRoutine(PlayRound());

    public override void Close()
    {
        base.Close();
        Party.CancelCalls();
        Items.EndQuiet();
        (Drag.On, Sounds.Object.On) = (false, false);
    }

    internal void OnTaken() => Help.End();

    internal void OnPlaced(DraggableLogObject log)
    {
        Items.EndQuiet();
        // A last log that reads "home." is looked up as "home".
        Sounds.Play(WordMedia.Word(SentenceSounds.WithoutStop(log.Word)));
        Sounds.Play(Sounds.RightAnswer);
        if (Sentence.IsComplete) StartRoutine(Finish());
        else BringHelpAfterDrop();
    }

    internal void OnRefused(DropArea place)
    {
        place.Refuse();
        Lion.Perform(World.Random.Pick(refusals));
        Gameplay_lionSound.Instance.LionSayingNo();
        Sounds.Play(Sounds.WrongAnswer);
        // The next right log, or Close, ends this quiet.
        Items.BeginQuiet();
        BringHelpAfterDrop();
    }

    protected override void Destroyed()
    {
        // A lion that outlives the mode would go on calling Hear. If none exists, there is nothing
        // to detach.
        if (LionAnimationGameplay.Existing is { } lion) lion.skeletonAnimation.Event -= Hear;
    }

    void Hear(Entry entry, string clip) => Sounds.Play(Clip.OfPack(clip));

    void Start(int? length)
    {
        this.length = length;
        // While no sentence has been made on the device, the tracks begin at Sentence_1 and
        // Sentence_45; otherwise each begins at a random place.
        sentences = new(World.Random, fromTheStart: Device.SentencesMade.Value == 0);
        Device.OpenedSentences.Value = true;
        After(CloseButtonDelay, () => Gameplay.Instance.CloseButton.On = true);
        After(FirstRoundDelay, NextWord);
    }

    IEnumerator PlayRound()
    {
        var words = sentences.Next(length);
        // The words are counted because the length asked for may be null: four take the longer
        // board, any other number the shorter.
        Sentence = words.Length == Sentences.Long ? FourWords : ThreeWords;
        (ThreeWords.Object.On, FourWords.Object.On) = (Sentence == ThreeWords, Sentence == FourWords);
        Sentence.Lay(words);
        // Not waited for: the logs set out 1.8 seconds into the round, 1.3 after the item, while
        // this routine goes on.
        After(LogsDelay, () => StartRoutine(Sentence.Enter(() => Sounds.Play(Sounds.WordEntry))));
        Stand.StandAt(LionEntry);
        yield return new Wait(ItemDelay);

        Items.BringNext();
        Sounds.Play(Sounds.ObjectAppear);
        Lion.IsWordCompleted = false;
        Stand.GoTo(LionPlace.StagePlace, RunInSeconds).Ease(Ease.SineOut);
        if (needsInstruction) Lion.Perform("3_Letter/Zb_N_Run_Left", "3_Letter/Zb_N_Run_Left_R", "3_Letter/Zb_Drag_The_Word");
        else Lion.Perform("3_Letter/Zb_N_Run_Left", "3_Letter/Zb_N_Run_Left_R");
        isFirstPlay = Device.SentencesMade.Value == 0;
        // Asked for before the logs can be dragged: the first patience of 3.25 seconds ends just
        // after the 3 seconds of setting up.
        Help.ComeIn(isFirstPlay ? FirstPatience : Patience);
        yield return new Wait(SetUpSeconds);
        Drag.On = true;
    }

    void BringHelpAfterDrop()
    {
        if (isFirstPlay) Help.ComeIn(FirstReturn);
        Help.ComeIn(Patience);
    }

    IEnumerator Finish()
    {
        (Drag.On, Lion.IsWordCompleted, needsInstruction) = (false, true, false);
        // Counted before the party, so a sentence counts even if its party is cut short. The next
        // round then finds isFirstPlay false.
        Device.SentencesMade.Value++;
        yield return Party.Celebrate(Sentence);
        NextWord();
    }
}
