/*
 * Runs the bingo card from the deal to the reward. Begin, NextWord and Drift deal words, and
 * BeginCard makes the first call of each card. CallForNewWord opens the board for one tap, which
 * leads to Refuse, where the same word stays called, or to Accept, which stamps and then either
 * calls again or celebrates a full line. IsPlayable guards this cycle: a tap clears it, and only a
 * new call or the end of a refusal sets it again. The card's index of the called word also picks
 * the field, so words and fields must keep the same order.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Bingo;

/// <summary>A word is called, and the child stamps it on her card. Four in a line are a bingo, which ends the card.</summary>
public sealed class BingoGameMode : WordMode
{
    const float SecondsBetweenTaps = 0.5f, BeforeFirstCall = 0.8f, BeforeCall = 2, WrongSeconds = 1.5f, HintSeconds = 1.5f;

    BingoCard card = null!;

    public BingoBoard CardBoard { get; set; } = null!;
    public SoundButton btn_Sound { get; set; } = null!;
    public SceneObject Confetti { get; set; } = null!;
    public BingoAnimation BingoAnimation { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip BingoRightClick { get; set; } = null!;
    public Clip BingoWrongClick { get; set; } = null!;
    public Clip BingoLogo { get; set; } = null!;
    public Clip BingoCardFlip { get; set; } = null!;
    public Clip BingoStarApear { get; set; } = null!;
    public Clip LetsplayBINGO { get; set; } = null!;

    /// <summary>A word is called, and fields can be stamped.</summary>
    public bool IsPlayable { get; private set; }

    public override string Word => card.Words[card.Called];

    /// <summary>The field that the child looks for.</summary>
    public BingoField CalledField => CardBoard.Fields[card.Called];

    public bool IsBingo => card.FullLine != null;

    /// <summary>
    /// Stays true until StoreProgress sets the preference. Until then the top row guides the deal,
    /// only the called field answers, and the hand shows it.
    /// </summary>
    bool IsFirstHelp => !Child[ChildPreference.KnowsBingo];

    public override void Begin()
    {
        // The board reaches up to where the progress bar would hang.
        BarFilling.Instance.Object.On = false;
        (Lion.OwnPrompt, Lion.Encourages) = (ShowIdleAnim, false);
        // Dealt before the raft slides in, so that the fields already carry their words when it
        // arrives.
        Deal(IsFirstHelp ? Guidance.TopRow : Guidance.AnyRow);
        Raft!.SlideIn();
        StartRoutine(LoadFirstCard());
    }

    public override void NextWord()
    {
        // After the parade there is no ride that brings a card.
        if (!Raft!.IsHere)
        {
            Deal(Guidance.None);
            After(1, Raft.SlideIn);
        }
        StartRoutine(LoadData());
    }

    public override void Drift(float seconds, Ease ease, bool bringsNext = true)
    {
        base.Drift(seconds, ease, bringsNext);
        // When another card follows, it is dealt here, and NextWord then finds the raft in place
        // and deals no second one.
        if (bringsNext) Deal(Guidance.None);
    }

    public override void StoreProgress() => Child[ChildPreference.KnowsBingo] = true;

    public override void ClearAway()
    {
        Confetti.EndEffects();
        CardBoard.EndWaves();
    }

    public override void SayWord() => Sound.PlayOnce(WordMedia.Word(Word));

    public override void Close()
    {
        base.Close();
        IsPlayable = false;
        btn_Sound.Hide();
        CardBoard.EndWaves();
        Sound.Stop();
    }

    public void OnBingoWordClick(BingoField field)
    {
        // The tap interval is asked for only while a word is open, because the first test ends the
        // check otherwise.
        if (!IsPlayable || !TakesTap(SecondsBetweenTaps)) return;
        // Cleared before the routine starts, so a second tap cannot be judged while the first one
        // plays out.
        IsPlayable = false;
        Lion.ResetIdleCount();
        LowerHand();
        StartRoutine(field == CalledField ? Accept(field) : Refuse(field));
    }

    void Deal(Guidance guidance)
    {
        var words = CVCWordsController.Instance.getWordsLstAsSelectedVowels().Select(entry => entry.word);
        card = new(words, guidance, World.Random);
        CardBoard.Fill(card.Words);
    }

    IEnumerator LoadFirstCard()
    {
        yield return new Wait(BeforeFirstCall);
        Lion.EnterNewSceneAnimationCall();
        Sound.PlayOnce(LetsplayBINGO);
        yield return new Wait(LetsplayBINGO.Length + 0.1f);
        BeginCard();
    }

    IEnumerator LoadData()
    {
        yield return new Wait(BeforeCall);
        while (Lion.Rides.IsUnderWay) yield return null;
        BeginCard();
    }

    void BeginCard()
    {
        GameController.Instance.EndTimedLock();
        Gameplay.Instance.CloseButton.On = true;
        Lion.IsWordCompleted = false;
        CallForNewWord();
    }

    void CallForNewWord()
    {
        // Must come first: Word, CalledField and the rule for Allow below all read the index that
        // this call sets.
        card.Call();
        SayWord();
        Lion.EnterNewSceneAnimationCall();
        btn_Sound.Show();
        // In the first help no wrong tap is possible. Later every unstamped field answers, and the
        // child has to choose.
        CardBoard.Allow(cell => IsFirstHelp ? cell == card.Called : !card.IsStamped(cell));
        IsPlayable = true;
        if (IsFirstHelp) CallIn(nameof(CheckForHelp), 1);
    }

    void CheckForHelp() => RaiseHand().ShowTap(CalledField.Fingertip);

    IEnumerator Refuse(BingoField field)
    {
        Lion.InCorrectMatchAnimation();
        Sound.PlayOnce(BingoWrongClick);
        field.Refuse();
        // Outlasts the shake of 0.5 seconds and the ring of 1.3, so the field is at rest before
        // the next tap counts.
        yield return new Wait(WrongSeconds);
        IsPlayable = true;
    }

    IEnumerator Accept(BingoField field)
    {
        // A quick answer can come before the hand's one second delay is over, and the hand would
        // then point at a field already found.
        CancelCalls(nameof(CheckForHelp));
        card.Stamp();
        btn_Sound.Hide();
        field.Press();
        SayWord();
        Sound.PlayOnce(BingoRightClick);
        yield return new Wait(0.5f);
        Sound.PlayOnce(BingoCardFlip);
        field.Stamp();
        // Longer than the flash of 1.15 seconds. Without a full line, the next call comes 0.5 +
        // 1.35 + 0.5 = 2.35 seconds after the tap.
        yield return new Wait(1.35f);
        if (card.FullLine is { } line) yield return Celebrate(line);
        else
        {
            yield return new Wait(0.5f);
            CallForNewWord();
        }
    }

    IEnumerator Celebrate(int[] line)
    {
        // Closing is barred until the word has been counted for the reward below.
        Gameplay.Instance.CloseButton.On = false;
        Lion.FunTimeLionDance();
        yield return new Wait(0.6f);
        Sound.PlayOnce(BingoStarApear);
        yield return CardBoard.ShowStars(line);
        yield return CardBoard.WaveAnimation(line);

        Gameplay_lionSound.Instance.LastBrickMusic();
        Sound.PlayOnce(BingoLogo);
        BingoAnimation.Object.On = true;
        yield return BingoAnimation.Play();

        // Not awaited, unlike the wave before it, so the reward goes on meanwhile; ClearAway and
        // Close call EndWaves.
        CardBoard.WaveOn(line);
        Confetti.ShowEffect("confetti");
        RewardSequence.Instance.CountWord();
        GamePlay_Sound.Instance.PlayTaskCompleteSound(isCheered: false);
        Gameplay.Instance.CloseButton.On = true;
        RewardSequence.Instance.NextFun(isFromGamePlay: true);
    }

    // All fields rest for the time of the hint; after it a stamped one answers too, as a wrong one.
    void ShowIdleAnim()
    {
        // During the first help the hand already points at the field, so the hint would only
        // repeat it.
        if (!IsPlayable || IsFirstHelp) return;
        StopRoutine(nameof(HintAnimationCoroutine));
        StartRoutine(HintAnimationCoroutine());
    }

    IEnumerator HintAnimationCoroutine()
    {
        CardBoard.Allow(_ => false);
        CalledField.Wiggle();
        SayWord();
        yield return new Wait(HintSeconds);
        CardBoard.Allow(_ => true);
    }
}
