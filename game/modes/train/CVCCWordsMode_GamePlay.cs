/*
 * Leads each word from the arriving train to the departing one. SetUI picks the word, loads the
 * wagons, waits for the train and lays the letters on the ground; from then on GroundLetters
 * reports what is taken and dropped. Accept fills a wagon, and the last one starts CollectLetters,
 * which empties the wagons into the cloud, sends the train off and calls NextWord. All matching
 * uses the plain lower-case word, while the wagons are loaded with the styled Word.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>The word train: each of its wagons waits for a letter, and the finished word travels on.</summary>
public sealed class CVCCWordsMode_GamePlay : WordMode
{
    const float PauseBetweenTrains = 2, SignalBeforeTrain = 0.8f, LettersAfterArrival = 0.25f, SliderDelay = 1;
    const float SecondsToAWord = 1.5f, SecondsToALetter = 1.36f, SecondsToPraise = 0.55f, BurstDelay = 0.25f;

    string word = "";
    /// <summary>
    /// Moves on only through the words of a first visit.
    /// </summary>
    int wordIndex;
    bool isFirstVisit;

    public WordTrain Train { get; set; } = null!;
    public GroundLetters Ground { get; set; } = null!;
    public WordCloud Cloud { get; set; } = null!;
    public CVCCLionAnimationController Driver { get; set; } = null!;
    public TrainHelp Help { get; set; } = null!;

    /// <summary>Lets the next train in, and falls behind it.</summary>
    public Character Signal { get; set; } = null!;

    /// <summary>The middle of the train, and that of the window.</summary>
    public SceneObject TrackContainer { get; set; } = null!;

    public SceneObject Sky { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip Train_BG { get; set; } = null!;
    public Clip Correct_Ans { get; set; } = null!;
    public Clip Wrong { get; set; } = null!;
    public Clip Word_Going_to_Top { get; set; } = null!;
    public Clip Confetti_time_Kids_Cheers_and_Clap { get; set; } = null!;
    public Clip Confetti_Blast { get; set; } = null!;
    public Clip Last_Puzzle_bricks_Voice_1 { get; set; } = null!;
    public Clip Woowww { get; set; } = null!;

    public override string Word => InLetterStyle(word);

    /// <summary>How many letters are on board.</summary>
    public int RightMatchCount => Train.Wagons.Count(wagon => wagon.IsFull);

    static bool IsInOrder => Child[ChildSetting.ForceToOrder];

    public override void Begin()
    {
        // Raised before it is compared, so a stored 0 becomes 1 and means the first visit.
        isFirstVisit = ++Child[ChildPreference.CVCCWordsVisits] == 1;
        GamePlay_Sound.Instance.Play(Train_BG);
        NextWord();
    }

    public override void NextWord() => StartRoutine(SetUI());

    public override void Close()
    {
        base.Close();
        // What is still under way goes on in silence behind the leaves.
        foreach (var source in Object.Below<Source>()) source.On = false;
    }

    /// <summary>A letter has been picked up. Those that nobody asks for now stay silent.</summary>
    public void OnLetterTaken(DraggableLetterObject letter)
    {
        Help.End();
        // In order, the count of full wagons is also the index of the next letter: with the h of
        // "hand" on board, only a is spoken. Otherwise any letter of the word is.
        if (IsInOrder ? letter.Letter == word[RightMatchCount] : word.Contains(letter.Letter)) Say(letter);
    }

    public void OnLetterDropped(DraggableLetterObject letter, Wagon wagon)
    {
        // With only the h of "hand" on board, n is refused even on its own wagon, since the second
        // must be filled first.
        var isTooEarly = IsInOrder && wagon != Train.Wagons[RightMatchCount];
        // A full wagon still keeps its Letter, so without the first test a second copy of that
        // letter would match.
        if (wagon.IsFull || isTooEarly || wagon.Letter != letter.Letter) Refuse(letter);
        else Accept(letter, wagon);
    }

    IEnumerator SetUI()
    {
        // 1.2 seconds, then 0.8 after the signal: together the pause between trains.
        yield return new Wait(PauseBetweenTrains - SignalBeforeTrain);
        Signal.Play("Go");
        yield return new Wait(SignalBeforeTrain);
        // A first visit goes through the five easy words in order; from the sixth on, words are
        // picked at random and may repeat.
        var isEasy = isFirstVisit && wordIndex < TrainWords.First.Count;
        word = isEasy ? TrainWords.First[wordIndex++] : World.Random.Pick(TrainWords.All);
        Train.Load(Word);
        Driver.Drive();
        yield return Train.DriveIn();
        Driver.StopTrain();
        yield return new Wait(LettersAfterArrival);
        yield return Ground.Lay(word);
        Help.Begin();
        yield return new Wait(SliderDelay);
        Gameplay.Instance.CloseButton.On = true;
    }

    void Accept(DraggableLetterObject letter, Wagon wagon)
    {
        // Must come before the count below, which sees a wagon as full only once it has its cargo.
        wagon.Take(letter);
        Sound.PlayOnce(Correct_Ans);
        Driver.PlayCorrectAnimation();
        if (RightMatchCount == word.Length) StartRoutine(CollectLetters());
    }

    /// <summary>
    /// The sound and the driver's answer wait for the end of the wobble, not for the drop.
    /// </summary>
    void Refuse(DraggableLetterObject letter) => letter.Refuse(() =>
    {
        Sound.PlayOnce(Wrong);
        Driver.PlayWrongAnimation();
    });

    IEnumerator CollectLetters()
    {
        Help.End();
        Ground.Clear();
        Sound.PlayOnce(Word_Going_to_Top);
        Sound.PlayOnce(Confetti_time_Kids_Cheers_and_Clap);
        After(BurstDelay, () => TrackContainer.ShowEffect("Final_Particle"));
        yield return new Wait(SecondsToAWord);

        foreach (var wagon in Train.Wagons)
        {
            // Giving the letter away also empties the wagon, which the next word needs: a full one
            // refuses every letter.
            Cloud.Collect(wagon.Give(), Say);
            // A letter arrives after 1 second and is spoken then, so 1.36 seconds keep it ahead of
            // the next one.
            yield return new Wait(SecondsToALetter);
        }
        yield return Cloud.Highlight();
        Sound.PlayOnce(WordMedia.Word(word));
        yield return new Wait(SecondsToPraise);
        Sky.ShowEffect("Win Blast Confetti");
        Sound.PlayOnce(Confetti_Blast);
        Sound.PlayOnce(Confetti_time_Kids_Cheers_and_Clap);
        Sound.PlayOnce(Last_Puzzle_bricks_Voice_1);
        yield return new Wait(1);

        Driver.PullChain();
        Train.Whistle();
        yield return new Wait(1);
        Sound.PlayOnce(Woowww);
        // The letters are gone before the train leaves, and the train has left before the signal
        // falls.
        yield return Cloud.Vanish();
        yield return Train.DriveOff();
        Signal.Play("Stop");
        NextWord();
    }

    void Say(DraggableLetterObject letter) => Sound.PlayOnce(WordMedia.Letter(letter.Letter));
}
