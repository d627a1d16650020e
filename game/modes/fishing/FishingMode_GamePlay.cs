using Orlenta.WordGame;

namespace Orlenta.Modes.Fishing;

/// <summary>Zibbo fishes for the letters of a word, one after the other, and for the next word until the child leaves.</summary>
public sealed class FishingMode_GamePlay : WordMode
{
    const float CloseButtonDelay = 7, BoatDelay = 0.5f, BoatSeconds = 3, FirstFishDelay = 9;
    const float FirstWordDelay = 4, FirstAskDelay = 8, WordAskDelay = 6, LetterAskDelay = 0.2f;
    const float QuestionPause = 1.5f, LetterVoiceDelay = 1.2f, FishPatience = 3;
    const float BoardFlightDelay = 1, BoardTime = 4.5f, BoardPopTime = 1.5f;
    const int WordsBeforeFun = 2;

    static readonly float[] pausesBetweenFish = [3.5f, 2, 2.5f, 3, 1.5f], pausesBetweenFarFish = [1, 2, 3];

    readonly Bag<char> decoys = new([.. "abcdefghijklmnopqrstuvwxyz"]);
    int SelectedLetterNumber, letterCounter, WordCount;
    bool hasBegun;
    PointingHand? hand;

    public FishModeData _FishModeWords { get; set; } = null!;
    public FishShoal Shoal { get; set; } = null!;
    public FunLevel Fun { get; set; } = null!;
    public WordBoards Boards { get; set; } = null!;
    public SceneObject Boat { get; set; } = null!;

    /// <summary>The x at which it stops, from the window's left edge.</summary>
    public float boatStopPos { get; set; }

    public Angler Zibbo { get; set; } = null!;
    public Source Sound { get; set; } = null!;

    public Clip CatchLetterFish { get; set; } = null!;
    public Clip CatchPhonicFish { get; set; } = null!;

    public string CurrentLetterWord { get; private set; } = "";

    public override string Word => CurrentLetterWord;

    /// <summary>The letter that is asked for; none from its catch until the next one is.</summary>
    public string? RightAnswer { get; private set; }

    /// <summary>The one that is asked for, or will be next: its fish may already be on the way.</summary>
    public string? LetterToCatch => RightAnswer ?? CurrentLetterWord.Skip(letterCounter).Select(char.ToString).FirstOrDefault();

    /// <summary>How many letters of the word are caught.</summary>
    public int localQuestionCount { get; private set; }

    bool NeedsHelp => !Child[ChildPreference.KnowsFishing] && Child[ChildSetting.Hint];

    public override void Begin()
    {
        Device.HasFished.Value = true;
        SelectedLetterNumber = Child[ChildPreference.FishingIndex];
        After(CloseButtonDelay, () => Gameplay.Instance.CloseButton.On = true);
        StartRoutine(LoadData());
    }

    public override void NextWord() => StartRoutine(SetCurrentQuestion(QuestionPause));

    public override void Close()
    {
        base.Close();
        Sound.Stop();
        hand.Alive()?.Leave();
    }

    public string DrawDecoy() => InLetterStyle($"{decoys.Draw(World.Random)}");

    /// <summary>Until the child's first catch, a hand points at a fish that carries the asked letter.</summary>
    public void OnFishCame(FishController fish)
    {
        if (!NeedsHelp || hand != null || fish.txtVal != RightAnswer || fish.Facing < 0) return;
        hand = PointingHand.Make(fish.Object);
        hand.ShowTap(fish.Fingertip!);
    }

    /// <summary>The hook is on its way to a right fish. Returns how many of the word that makes.</summary>
    public int OnCaught()
    {
        // An instruction that still waits would ask for the letter that is already caught.
        StopRoutine(nameof(Ask));
        RightAnswer = null;
        Child[ChildPreference.KnowsFishing] = true;
        hand.Alive()?.Leave();
        After(LetterVoiceDelay, () => SayLetter(letterCounter - 1));
        return ++localQuestionCount;
    }

    /// <summary>The fish is in the aquarium.</summary>
    public void GoOn()
    {
        if (localQuestionCount == CurrentLetterWord.Length) StartRoutine(CompleteWord());
        else AskNext();
    }

    /// <summary>The letters of the big word and of the board call it as they hop.</summary>
    public void PlayLetterSound(int index) => SayLetter(index);

    public override void SayWord() => Sound.PlayOnce(WordMedia.Word(CurrentLetterWord));

    IEnumerator LoadData()
    {
        GameController.Instance.DisableInputForDelay(BoatDelay);
        yield return new Wait(BoatDelay);
        Boat.Move(Anchored.X, boatStopPos, BoatSeconds).Ease(Ease.Linear).OnEnd(() => Zibbo.Perform("Common/Zb_N_Hi"));
        StartRoutine(SetCurrentQuestion(0));
        yield return new Wait(FirstFishDelay);

        Shoal.GenerateDarkFish();
        Shoal.AddFish();
        foreach (var pause in World.Random.Mixed(pausesBetweenFish))
        {
            yield return new Wait(pause);
            Shoal.AddFish();
        }
        foreach (var pause in pausesBetweenFarFish)
        {
            yield return new Wait(pause);
            Shoal.GenerateDarkFish();
        }
    }

    IEnumerator SetCurrentQuestion(float delay)
    {
        yield return new Wait(delay);
        GameController.Instance.DisableInputForDelay(delay);
        var askDelay = LetterAskDelay;
        if (localQuestionCount == 0)
        {
            askDelay = hasBegun ? WordAskDelay : FirstAskDelay;
            SetCurrentWord();
        }
        RightAnswer = $"{CurrentLetterWord[letterCounter++]}";
        StartRoutine(Ask(askDelay));
    }

    void SetCurrentWord()
    {
        if (SelectedLetterNumber >= _FishModeWords.Words.Count) SelectedLetterNumber = 0;
        CurrentLetterWord = InLetterStyle(_FishModeWords.Words[SelectedLetterNumber++]);
        letterCounter = 0;
        Boards.SetWord(CurrentLetterWord, hasBegun ? 0 : FirstWordDelay);
        hasBegun = true;
    }

    IEnumerator Ask(float delay)
    {
        yield return new Wait(delay);
        yield return SayWhatToCatch();
        // Its fish may just be coming: asked again at once, the letter would cut itself off.
        yield return new Wait(FishPatience);
        if (Shoal.Shows(RightAnswer!)) yield break;
        // Said into an empty sea, it is forgotten by the time the fish comes.
        yield return Wait.Until(() => Shoal.Shows(RightAnswer!));
        yield return SayWhatToCatch();
    }

    IEnumerator SayWhatToCatch()
    {
        var instruction = Child[ChildSetting.PhonicSound] ? CatchPhonicFish : CatchLetterFish;
        Sound.PlayOnce(instruction);
        yield return new Wait(instruction.Length);
        SayLetter(letterCounter - 1);
    }

    void AskNext()
    {
        NextWord();
        Shoal.AddFish();
    }

    void SayLetter(int index) => Sound.PlayOnce(WordMedia.Letter(CurrentLetterWord[index]));

    IEnumerator CompleteWord()
    {
        Child[ChildPreference.FishingIndex] = SelectedLetterNumber;
        localQuestionCount = 0;
        var isFunNext = ++WordCount % WordsBeforeFun == 0;
        yield return new Wait(BoardFlightDelay);
        SayWord();
        Boards.Celebrate();
        yield return new Wait(BoardTime);
        Boards.Pop();
        yield return new Wait(BoardPopTime);
        if (isFunNext) Fun.Begin();
        else AskNext();
    }
}
