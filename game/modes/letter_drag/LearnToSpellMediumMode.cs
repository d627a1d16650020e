/*
 * Runs a board on which each of three first letters makes a word with the same ending. setData
 * picks the family, lays the tiles and offers the first word. OnPlaced makes the word of whichever
 * tile was used and starts setMediumNextWord, which shows it, moves it into a house and offers a
 * free tile's word. When no tile is free, completeCall starts the celebration alongside. The
 * houses are the record of finished words, so they must be empty before a new board.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>Medium, in the village: three first letters make three words with one ending, and each word gets a house.</summary>
public sealed class LearnToSpellMediumMode : ChosenVowelsMode
{
    FamilyBoard family = null!;
    ImageColor currentUsedColorForBox;

    /// <summary>In the order in which words move in.</summary>
    public WordHouse[] Houses { get; set; } = [];

    /// <summary>Twinkles on a new word until it has been read out.</summary>
    public SceneObject WordMatchParticle { get; set; } = null!;

    public Clip CorrentWordCollectSound { get; set; } = null!;
    public Clip CorrentWordBlink { get; set; } = null!;

    /// <summary>The board goes by its first word, whichever is being made.</summary>
    public override string Word => InLetterStyle(family.Words[0]);

    public override bool IsInOrder => false;

    /// <summary>
    /// Null once all the letters are used, which is how the routines know the last word.
    /// </summary>
    LetterTile? FreeTile => Board.Tray.Tiles.FirstOrDefault(tile => !tile.IsUsed);

    /// <summary>
    /// Each letter on the tray makes a word of the family, so none is wrong.
    /// </summary>
    public override bool Fits(LetterTile tile, BoardBox box) => true;

    /// <summary>
    /// With ids 10 to 13 in a family, a board begun at 10 stores 13. One begun at 13 borrows 10 and
    /// 11 and stores the next playable id from 14 on, or the first of all if there is none.
    /// </summary>
    public override void StoreProgress() => Child[ChildScore.LearnToSpellMediumCount] = family.NextId;

    public override IEnumerator Replay()
    {
        yield return showWordsCompleteAnim();
        yield return new Wait(0.6f);
    }

    public override void Drift(float seconds, Ease ease, bool bringsNext = true)
    {
        base.Drift(seconds, ease, bringsNext);
        resetWordsArr();
    }

    protected override void setData()
    {
        resetWordsArr();
        family = FamilyBoard.From(Child[ChildScore.LearnToSpellMediumCount], Words.SelectedFamilies);
        // The words "cat", "hat" and "mat" would give the letters c, h and m.
        Board.Tray.LayMixed(InLetterStyle(string.Concat(family.Words.Select(word => word[0]))));
        // A colour that no tile has, so the tray must be laid first. First throws if the tiles use
        // up all the colours.
        currentUsedColorForBox = Enum.GetValues<ImageColor>().Except(Board.Tray.Tiles.Select(tile => tile.Color)).First();
        Offer(Word);
    }

    // The vowel button comes up with the tray.
    protected override void OnArrived() => After(1, () => btn_Vowels.Rise());

    protected override void OnPlaced(LetterTile tile, BoardBox box)
    {
        box.Fill(currentUsedColorForBox);
        // The child may not have used the letter that was offered: with "cat" on offer, an h makes
        // this "hat", and that is the word the house gets.
        Board.Word = tile.Letter + selectedLetterVovel;
        SayWord();
        Rejoice();
        LockBoard();
        btn_Vowels.hideVowelsBtn();
        // The house is chosen now but welcomes its word only later in the routine. Play must stay
        // locked until then, or a second tile could choose the same house.
        StartRoutine(setMediumNextWord(Houses.First(house => house.Word == null)));
        // The celebration begins while the third word is still on its way.
        if (FreeTile == null) StartRoutine(completeCall());
    }

    protected override IEnumerator Hint()
    {
        foreach (var tile in Board.Tray.Tiles)
        {
            // Used tiles are passed over but still take their step, which keeps the rhythm.
            if (!tile.IsUsed) tile.Hop();
            yield return new Wait(HintStep);
        }
    }

    protected override IEnumerator fun_time_anim()
    {
        GameController.Instance.CallLotusAnim = true;
        Gameplay_lionSound.Instance.LastBrickMusic();
        GamePlay_Sound.Instance.StartFunTimeSounds();
        Lion.FunTimeLionDance();
        DolphinClapAnimation.Instance.Dance(delay: 0.5f);
        yield return new Wait(1.5f);
        // Not waited for. With three houses it takes 5.45 seconds, so the closing animation starts
        // while the second house is still having its turn.
        StartRoutine(showWordsCompleteAnim());
        yield return new Wait(3);
        yield return Celebration.CallLevelCompleteAnimation(board: null);
    }

    /// <summary>Shows the ending behind a blank box. The word is the one that is asked for, though any tile will do.</summary>
    void Offer(string word)
    {
        Board.Lay(word, guide: 0);
        // The first box is left unfilled for the child's letter.
        foreach (var box in Board.Boxes.Skip(1)) box.Fill(currentUsedColorForBox);
    }

    IEnumerator setMediumNextWord(WordHouse house)
    {
        yield return showLatterCompleteAnimation(house.Color);
        // Board.Word is handed over before Offer lays the next word or the row is cleared.
        var movingIn = house.Welcome(Board.Word, from: Board.Row);
        var next = FreeTile;
        if (next == null) Board.Row.Clear();
        else Offer(next.Letter + selectedLetterVovel);
        yield return movingIn;
        Board.Voice.PlayOnce(CorrentWordCollectSound);
        // After the third word, completeCall carries on alone.
        if (next == null) yield break;

        Lion.EnterNewSceneAnimaton();
        yield return new Wait(1);
        SayWord();
        yield return new Wait(0.5f);
        btn_Sound.Show();
        btn_Vowels.showVowelsBtn();
        // Comes last, so that no tile is placed before the next word has been laid and spoken.
        IsPlayable = true;
    }

    IEnumerator showLatterCompleteAnimation(FinalColor color)
    {
        yield return new Wait(0.5f);
        WordMatchParticle.On = true;
        yield return new Wait(0.8f);
        yield return playWords();
        yield return new Wait(1);
        WordMatchParticle.On = false;
        SayWord();
        Board.Voice.PlayOnce(CorrentWordBlink);
        Board.SpellingFinalColor(color);
        Board.Glow();
        Board.Row.Play("Reload");
        yield return new Wait(0.7f);
    }

    /// <summary>
    /// showLatterCompleteAnimation takes 4 seconds, so after 3 the celebration overlaps its end.
    /// </summary>
    IEnumerator completeCall()
    {
        yield return new Wait(3);
        yield return spell_complete_anim();
    }

    /// <summary>
    /// Needs a word in each house, as it reads them all out. Each house takes 1.65 seconds, and
    /// they line up again only after the last.
    /// </summary>
    IEnumerator showWordsCompleteAnim()
    {
        foreach (var house in Houses)
        {
            house.StepOut();
            foreach (var other in Houses.Where(other => other != house)) other.MakeRoomFor(house);
            yield return new Wait(0.5f);
            Board.Voice.PlayOnce(CorrentWordCollectSound);
            house.Flash();
            yield return new Wait(0.5f);
            house.ShowWord();
            yield return new Wait(0.15f);
            Board.Voice.PlayOnce(WordMedia.Word(house.Word!));
            yield return new Wait(0.5f);
        }
        foreach (var house in Houses) house.StandInLine();
        yield return new Wait(0.5f);
    }

    /// <summary>
    /// The twinkling is put out here too, since a routine stopped halfway would leave it on.
    /// Emptied houses have no word, which is what OnPlaced looks for.
    /// </summary>
    void resetWordsArr()
    {
        WordMatchParticle.On = false;
        foreach (var house in Houses) house.Empty();
    }
}
