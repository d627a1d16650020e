namespace Orlenta;

/// <summary>Fill, in the harbour: the child finds the vowel that a word has lost.</summary>
public sealed class FillInTheBlankGameMode : LetterDragMode
{
    const float PaleGuide = 0.45f;

    int position;

    protected override bool BoxesSpeak => World.Sound.IsOn(Bus.Effects);

    LetterTile WantedTile => Board.Tray.Find(selectedLetterVovel[..1])!;

    public override void StoreProgress() =>
        Words.updateFillBlankWordCount((position + 1) % Words.lstOfFillInHheBlankCVCMode.Count);

    public override IEnumerator Replay()
    {
        yield return Board.Spell();
        yield return SayWholeWord();
    }

    protected override void setData()
    {
        position = Words.FillInTheBlankWordPlayedCount;
        Board.Lay(InLetterStyle(Words.lstOfFillInHheBlankCVCMode[position]), PaleGuide);
        Board.Boxes[0].Fill(ImageColor.Pink);
        Board.Boxes[^1].Fill(ImageColor.Pink);

        var isHelpShow = Child[ChildScore.FillBlankCVCHelpShow] == 0;
        var vowels = InLetterStyle("aeiou").ToCharArray();
        ImageColor[] colors = [.. Enum.GetValues<ImageColor>(), ImageColor.Pink];
        if (!isHelpShow) World.Random.Shuffle(vowels);
        World.Random.Shuffle(colors);
        Board.Tray.Lay(vowels.Zip(colors));
        if (isHelpShow) Demonstrate(WantedTile);
    }

    protected override void OnPlaced(LetterTile tile, BoardBox box)
    {
        Rejoice();
        LockBoard();
        Child[ChildScore.FillBlankCVCHelpShow] = 1;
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
