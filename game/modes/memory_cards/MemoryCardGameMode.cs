/*
 * Runs the memory game from dealing the cards to the end of a level. LoadData deals a board and
 * opens it for taps, and OnMemoryCardbuttonPressed collects two cards and hands them to Accept or
 * Refuse. IsPlayable is false while a pair is judged or a board is changed, and opened holds the
 * first card of an unfinished pair. A solved board leads through OnCompleteFirst to another
 * LoadData, or through OncompleteSecond to the celebration. CardHelp decides which cards can be
 * tapped and has to hear of each step in order.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.MemoryCards;

/// <summary>
/// Three words lie face down, each of them twice, and the child finds the pairs. Two boards are a level, which counts as one
/// finished word.
/// </summary>
public sealed class MemoryCardGameMode : WordMode
{
    const int WordsOnBoard = 3, BoardsInLevel = 2;
    const float SecondsBetweenTaps = 0.5f, BeforeCards = 0.5f, UntilNewBoard = 3;

    Bag<string> words = null!;
    MemoryCard? opened;
    int boardsDone;
    bool isInstructionDue = true;

    public MemoryBoard CardBoard { get; set; } = null!;
    public CardHelp Help { get; set; } = null!;
    public VowelButton btn_Vowels { get; set; } = null!;
    public SceneObject Confetti { get; set; } = null!;
    public Source Sound { get; set; } = null!;
    public Clip TapTheWord { get; set; } = null!;
    public Clip MemoryCardOpen { get; set; } = null!;
    public Clip MemoryCardClose { get; set; } = null!;
    public Clip MemoryCardRight { get; set; } = null!;
    public Clip MemoryCardWrong { get; set; } = null!;

    /// <summary>Cards can be turned.</summary>
    public bool IsPlayable { get; private set; }

    public override void Begin()
    {
        // The marks stand where the progress bar would hang.
        BarFilling.Instance.Object.On = false;
        Lion.OwnPrompt = ShowIdleAnim;
        btn_Vowels.Changed += ChangeVowels;
        FillListOfSightWords();
        Raft!.SlideIn();
        StartRoutine(LoadData());
    }

    public override void NextWord()
    {
        // After the parade there is no ride that brings the board.
        After(2, Raft!.SlideIn);
        StartRoutine(LoadData(UntilNewBoard));
    }

    public override void ClearAway()
    {
        (isInstructionDue, boardsDone) = (true, 0);
        Confetti.EndEffects();
        CardBoard.ClearMarks();
        foreach (var card in CardBoard.Cards) card.Vanish();
    }

    public override void Close()
    {
        Interrupt();
        btn_Vowels.hideVowelsBtn();
        Sound.Stop();
    }

    public void OnMemoryCardbuttonPressed(MemoryCard card)
    {
        // TakesTap is asked last, so a tap on an open card or a locked board never reaches it.
        if (!IsPlayable || card.IsOpen || !TakesTap(SecondsBetweenTaps)) return;
        Lion.ResetIdleCount();
        card.Open();
        // The card must be open by now, because CardHelp looks for the partner among the closed
        // cards and would otherwise find this one. The field opened must still be unchanged, as it
        // tells whether this is the first of the pair.
        Help.OnOpened(card, isFirst: opened == null);
        After(0.1f, () => Sound.PlayOnce(MemoryCardOpen));
        if (opened == null)
        {
            opened = card;
            Say(card);
            return;
        }
        (var first, opened, IsPlayable) = (opened, null, false);
        // Two turned cards are enough, matching or not; later boards then begin without the hand.
        Child[ChildPreference.KnowsMemoryCards] = true;
        StartRoutine(first.Word == card.Word ? Accept(first, card) : Refuse(first, card));
    }

    void ShowIdleAnim() => Sound.PlayOnce(TapTheWord);

    void FillListOfSightWords() =>
        words = new([.. CVCWordsController.Instance.getWordsLstAsSelectedVowels().Select(entry => entry.word)]);

    /// <summary>
    /// The wait is delay plus 0.5 seconds, so 0.8 by default and 3.5 after NextWord. The word list
    /// needs at least three different words, since drawing goes on until the set holds three.
    /// </summary>
    IEnumerator LoadData(float delay = 0.3f)
    {
        yield return new Wait(delay + BeforeCards);
        // The bag may be refilled in the middle of a board, and bring a word again.
        var chosen = new HashSet<string>();
        while (chosen.Count < WordsOnBoard) chosen.Add(words.Draw(World.Random));
        CardBoard.Deal(chosen);
        Lion.IdleAnimation();
        yield return CardBoard.BringCards();

        Lion.EnterNewSceneAnimationCall();
        if (isInstructionDue)
        {
            isInstructionDue = false;
            Sound.PlayOnce(TapTheWord);
            yield return new Wait(TapTheWord.Length);
        }
        // Help sets which cards answer before IsPlayable lets taps through.
        Help.Begin(isFirstGame: !Child[ChildPreference.KnowsMemoryCards]);
        IsPlayable = Gameplay.Instance.CloseButton.On = true;
        Lion.IsWordCompleted = false;
        btn_Vowels.showVowelsBtn();
    }

    IEnumerator Accept(MemoryCard first, MemoryCard second)
    {
        Say(second);
        yield return new Wait(0.6f);
        Sound.PlayOnce(MemoryCardRight);
        first.Match(CardBoard.MatchedFace);
        second.Match(CardBoard.MatchedFace);
        Help.OnMatched();
        // On a solved board IsPlayable stays false until LoadData has laid the next one.
        if (!CardBoard.IsSolved)
        {
            Lion.LionClappingAnim();
            yield return new Wait(0.9f);
            IsPlayable = true;
        }
        else if (boardsDone < BoardsInLevel - 1) yield return OnCompleteFirst();
        else yield return OncompleteSecond();
    }

    IEnumerator Refuse(MemoryCard first, MemoryCard second)
    {
        yield return new Wait(0.1f);
        Say(second);
        // Waits until the second word has been heard, or 0.6 seconds when it has no recording.
        yield return new Wait(WordMedia.Word(second.Word)?.Length ?? 0.6f);
        Lion.InCorrectMatchAnimation();
        Sound.PlayOnce(MemoryCardWrong);
        CardBoard.Shake();
        first.Refuse();
        second.Refuse();
        yield return new Wait(1);
        Sound.PlayOnce(MemoryCardClose);
        first.Close();
        second.Close();
        // Comes after both cards are closed: CardHelp enables only closed cards, so these two
        // would otherwise stay dead to taps. The third wrong pair without a match between brings
        // the hand.
        Help.OnRefused();
        IsPlayable = true;
    }

    IEnumerator OnCompleteFirst()
    {
        Lion.LionClappingAnim();
        Celebrate();
        yield return new Wait(0.5f);
        // Lights mark 0 and then raises boardsDone to 1, which sends the next solved board to
        // OncompleteSecond.
        CardBoard.ShowMark(boardsDone++);
        yield return new Wait(1);
        yield return CardBoard.TakeCards();
        yield return LoadData(delay: 0.5f);
    }

    IEnumerator OncompleteSecond()
    {
        btn_Vowels.hideVowelsBtn();
        yield return new Wait(0.5f);
        Celebrate();
        Confetti.ShowEffect("confetti");
        // boardsDone is 1 here and is not raised; ClearAway sets it back to 0.
        CardBoard.ShowMark(boardsDone);
        Lion.FunTimeLionDance();
        RewardSequence.Instance.CountWord();
        yield return new Wait(1);
        yield return WordCelebration.Finish();
    }

    void Celebrate()
    {
        CardBoard.Sparkle();
        Object.ShowEffect("Win Blast Confetti");
    }

    /// <summary>
    /// The unfinished pair is dropped and the board dealt anew, but boardsDone stays, so a finished
    /// first board still counts.
    /// </summary>
    void ChangeVowels()
    {
        Interrupt();
        FillListOfSightWords();
        foreach (var card in CardBoard.Cards.Where(card => card.IsOpen)) card.Close();
        StartRoutine(ChangeBoard());
    }

    IEnumerator ChangeBoard()
    {
        yield return new Wait(1);
        yield return CardBoard.TakeCards();
        yield return LoadData(delay: 1.4f);
    }

    void Interrupt()
    {
        // Calls the base version, since this class's own Close would also hide the vowel button
        // and stop the sound.
        base.Close();
        (opened, IsPlayable) = (null, false);
    }

    void Say(MemoryCard card) => Sound.PlayOnce(WordMedia.Word(card.Word));
}
