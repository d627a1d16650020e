using Orlenta.WordGame;

namespace Orlenta.Modes.Flashcards;

/// <summary>Reading for pleasure: a word stands on a card, is spelled and read out, and the child leafs on or back.</summary>
public sealed class FlashcardsMode_Gameplay : WordMode
{
    // Of every seven words that came by themselves or by Next.
    const int WordsInRound = 7, PraisedWord = 4;

    const float LeavesSeconds = 0.6f, LettersApart = 0.5f, DanceSeconds = 5;
    const float SilentGreetingSeconds = 0.5f, SilentLetterSeconds = 0.5f;
    const float WaitingScale = 0.86f;

    // Goes on from visit to visit, so that nobody hears the same praise each time.
    static readonly PerWorld<Bag<Clip>?> praises = new();

    string[] words = [];
    int currentWordIndex, wordsCompletedCount;
    double letterEnd;

    public FlashcardPair Cards { get; set; } = null!;
    public Obbi_FlashCard_Animatoins Obbi { get; set; } = null!;
    public FlashcardsHelp Help { get; set; } = null!;

    /// <summary>Holds the three buttons, which are smaller while they don't answer.</summary>
    public SceneObject Buttons { get; set; } = null!;

    public Button btn_Next { get; set; } = null!;
    public Button btn_Previous { get; set; } = null!;
    public Button btn_Sound { get; set; } = null!;

    public Source Voice { get; set; } = null!;
    public Clip introSound { get; set; } = null!;
    public Clip Lets_read_the_word { get; set; } = null!;
    public Clip[] motivationalSounds { get; set; } = [];

    public override string Word => InLetterStyle(words[currentWordIndex]);

    /// <summary>The child may press: nothing is being shown or read out.</summary>
    public bool Answers
    {
        get => Object.Need<Group>().Interactable;
        private set
        {
            Object.Need<Group>().Interactable = value;
            Buttons.ScaleTo(value ? 1 : WaitingScale, 0.25f).Ease(value ? Ease.BackOut : Ease.QuadOut);
        }
    }

    // One that the child has tapped.
    bool IsLetterHeard => World.GameTime < letterEnd;

    public override void Begin()
    {
        // Fish would leap out from behind Obbi.
        Pond.Instance.ShowLife(false);
        words = ChooseWords();
        Cards.InitializeCardSetup(Word);
        Answers = false;
        Gameplay.Instance.CloseButton.On = true;
        StartRoutine(InitializeModeFlow());
    }

    public override void NextWord()
    {
        if (++currentWordIndex == words.Length)
        {
            World.Random.Shuffle(words);
            currentWordIndex = 0;
        }
        StartRoutine(Leaf(isBack: false));
    }

    public override void Close()
    {
        base.Close();
        Voice.Stop();
    }

    public void OnNextButtonClicked()
    {
        if (!Takes(btn_Next)) return;
        Help.OnNext();
        TriggerNextButtonAnimations();
        NextWord();
    }

    public void OnPreviousButtonClicked()
    {
        if (!Takes(btn_Previous)) return;
        currentWordIndex--;
        StartRoutine(Leaf(isBack: true));
    }

    public void SpellOutCompleteWord()
    {
        if (Takes(btn_Sound)) StartRoutine(SpellAgain());
    }

    public void OnLetterButtonClicked(int letterIndex)
    {
        if (IsLetterHeard || !TakesTap(0)) return;
        Help.OnLetter(letterIndex);
        letterEnd = World.GameTime + SayLetter(letterIndex);
    }

    // The words of the chosen vowels that a child may know from the picture games.
    string[] ChooseWords()
    {
        var pictured = Enum.GetValues<PictureTable>().SelectMany(table => table.Words())
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        return World.Random.Mixed(CVCWordsController.Instance.getWordsLstAsSelectedVowels().Select(entry => entry.word)
            .Where(word => word.Length == Flashcard.Letters && pictured.Contains(word)));
    }

    bool Takes(Button button)
    {
        if (IsLetterHeard || !GameController.Instance.Press(button.Object, null, delay: 0)) return false;
        // The praise for the last word may still be under way.
        StopRoutines();
        Help.OnTapped();
        Answers = false;
        return true;
    }

    void TriggerNextButtonAnimations()
    {
        if (Constants.GetRandomBoolean)
        {
            // He first: whatever he begins ends the sound of clapping.
            Lion.IdleAnimation();
            Obbi.PlayObbiClapping();
        }
        else
        {
            Lion.LionClappingAnim();
            Obbi.PlayObbiIdle(useEB: true);
        }
    }

    IEnumerator InitializeModeFlow()
    {
        // Until the leaves have opened, nobody would see him speak.
        yield return new Wait(LeavesSeconds);
        Lion.EnterNewSceneAnimationCall();
        yield return new Wait(Voice.Say(introSound) is > 0 and var seconds ? seconds : SilentGreetingSeconds);
        yield return ReadWord(isNew: true);
    }

    IEnumerator Leaf(bool isBack)
    {
        btn_Previous.Object.ScaleTo(currentWordIndex > 0 ? 1 : 0, 0.25f).Ease(Ease.SineInOut);
        yield return Cards.PlayCardAnimation(isBack, Word);
        yield return ReadWord(isNew: !isBack);
    }

    IEnumerator ReadWord(bool isNew)
    {
        yield return new Wait(Voice.Say(Lets_read_the_word));
        yield return SpellOut();
        var inRound = isNew ? ++wordsCompletedCount % WordsInRound : -1;
        if (inRound == 0) yield return Dance();
        Answers = true;
        if (inRound == PraisedWord) yield return new Wait(Praise());
        Help.OnWordRead();
    }

    IEnumerator SpellAgain()
    {
        yield return SpellOut();
        Answers = true;
    }

    IEnumerator SpellOut()
    {
        for (var i = 0; i < Flashcard.Letters; i++)
        {
            if (i > 0) yield return new Wait(LettersApart);
            yield return new Wait(SayLetter(i) is > 0 and var seconds ? seconds : SilentLetterSeconds);
        }
        if (Voice.Say(WordMedia.Word(Word)) is > 0 and var length)
        {
            Cards.Top.ShowWord(length);
            yield return new Wait(length);
        }
    }

    IEnumerator Dance()
    {
        var music = GamePlay_Sound.Instance;
        music.StartFunTimeSounds();
        Lion.FunTimeLionDance();
        Obbi.Dance();
        yield return new Wait(music.FunTime_Start.Length + DanceSeconds);
        music.ReturnFromFunTime();
        Lion.IdleAnimation();
        Obbi.PlayObbiIdle();
    }

    float Praise()
    {
        praises.Value ??= new(motivationalSounds);
        return Voice.Say(praises.Value.Draw(World.Random));
    }

    float SayLetter(int index)
    {
        var seconds = Voice.Say(WordMedia.Letter(Word[index]));
        Cards.Top.ShowLetter(index, seconds);
        return seconds;
    }
}
