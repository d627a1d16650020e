using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>Fill, in the harbour: the child finds the vowel that a word has lost.</summary>
public sealed class FillInTheBlankGameMode : LetterDragMode
{
    const float PaleGuide = 0.45f;
    const float FlightGateSeconds = 0.4f;

    int position;

    LetterTile WantedTile => Board.Tray.Find(selectedLetterVovel[..1])!;

    int NextPosition => (position + 1) % Words.lstOfFillInHheBlankCVCMode.Count;

    public override void StoreProgress() => Words.updateFillBlankWordCount(NextPosition);

    public override void NextWord()
    {
        if (IsFirstWord) base.NextWord();
        else After(1, base.NextWord);
    }

    /// <summary>The submarine doesn't come with the water: it follows under its own power.</summary>
    public override void Drift(float seconds, Ease ease, bool bringsNext = true) => base.Drift(seconds, ease, bringsNext: false);

    public override IEnumerator Replay()
    {
        yield return Board.Spell();
        yield return SayWholeWord();
    }

    // One vowel at a time. A gate that is shut already may be meant to stay so for longer.
    internal override void OnSentHome()
    {
        if (GameController.canInput) GameController.Instance.DisableInputForDelay(FlightGateSeconds);
    }

    protected override void setData()
    {
        position = Words.FillInTheBlankWordPlayedCount;
        Board.Lay(InLetterStyle(Words.lstOfFillInHheBlankCVCMode[position]), PaleGuide);
        Board.Boxes[0].Fill(ImageColor.Pink);
        Board.Boxes[^1].Fill(ImageColor.Pink);

        var isHelpShow = Child[ChildScore.FillBlankCVCHelpShow] == 0;
        var vowels = InLetterStyle("aeiou").ToCharArray();
        if (!isHelpShow) World.Random.Shuffle(vowels);
        Board.Tray.Lay(vowels.Zip(World.Random.Mixed(Enum.GetValues<ImageColor>().Append(ImageColor.Pink))));
        if (isHelpShow) Demonstrate(WantedTile);
    }

    protected override void OnPlaced(LetterTile tile, BoardBox box)
    {
        Rejoice();
        LockBoard();
        Child[ChildScore.FillBlankCVCHelpShow] = 1;
        // The last word ends the list, whether or not the child goes on.
        if (NextPosition == 0) StoreProgress();
        StartRoutine(spell_complete_anim());
    }

    protected override IEnumerator Hint()
    {
        WantedTile.Hop();
        yield return new Wait(0.3f);
        Board.NextBox!.Beckon();
    }

    protected override IEnumerator fun_time_anim()
    {
        WordCelebration.Cheer(Board, FinalColor.Magenta);
        yield return new Wait(1);
        GamePlay_Sound.Instance.StartFunTimeSounds();
        Lion.FunTimeLionDance();
        yield return new Wait(0.5f);

        yield return Celebration.BringPads(Word);
        yield return Celebration.CallLotusAnim(Board);
        yield return Celebration.CloseLotuses(Board);
        yield return Celebration.CallLevelCompleteAnimation(Board, saysWord: false);
    }
}
