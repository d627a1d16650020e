namespace Orlenta.WordGame;

/// <summary>How much of the word its boxes give away.</summary>
public enum SpellingAid { None, GuideLetters, GivenLetters }

/// <summary>
/// Tracing, learning and fill the blank: the child spells the word of a picture. The three differ in their screen files only.
/// </summary>
public sealed class SpellingGame : LetterMode
{
    // After so long in the hand, the last letter is spoken once more, and then the child is praised for the effort.
    const float RepeatAfterSeconds = 1, PraiseAfterSeconds = 1.5f;

    int score;
    int placed;

    public SpellingAid Aid { get; set; }
    public PictureTable Table { get; set; }

    /// <summary>Counts the child's finished words, and so names the next.</summary>
    public ChildNumber Score { get; set; } = null!;

    public ChildFlag Help { get; set; } = null!;

    public override bool CertifiesAtOnce => true;

    public override void StoreProgress() => Child[Score] = score + 1;

    public override IEnumerator Replay()
    {
        Board.Picture!.Play("Reload");
        yield return Board.Spell();
        SayWord();
        yield return new Wait(0.5f);
        Board.Glow();
        Board.Row.Play("Reload");
        yield return new Wait(0.6f);
        Board.Picture.Play("Replay");
        yield return new Wait(0.5f);
    }

    protected override void setData()
    {
        (score, placed) = (Child[Score], 0);
        var words = Table.Words();
        Board.Lay(InLetterStyle(words[score % words.Count]), guide: Aid == SpellingAid.GuideLetters ? 1 : 0);
        Board.Tray.LayMixed(Word);
        if (Aid == SpellingAid.GivenLetters) GiveLetters();
        if (score == 0 || Child[Help]) Demonstrate(Board.Tray.Find(Board.NextBox!.Letter)!);
    }

    protected override void OnArrived()
    {
        // Its flight counts from the raft, which may still be sliding in.
        After(Raft.SlideSeconds, () => ButterflyAnim.Instance.FlyIn(Raft!.Object));
        if (Aid == SpellingAid.GivenLetters) After(1, () => BirdAnimation.Instance.BirdEntryAnim(Board.Perch));
    }

    protected override void OnReady()
    {
        if (HelpTile != null) Child[Help] = false;
    }

    protected override void OnPlaced(LetterTile tile, BoardBox box)
    {
        placed++;
        var isLast = Board.NextBox == null;
        if (Aid == SpellingAid.GivenLetters || (isLast && CarriedSeconds >= RepeatAfterSeconds)) Board.Say(box.Letter);
        if (Aid != SpellingAid.GivenLetters) Lion.CorrectMatchAnimation();
        if (Aid == SpellingAid.None && placed == 1) BirdAnimation.Instance.BirdEntryAnim(Board.Perch);
        else BirdAnimation.Instance.BirdExitAnim();
        if (isLast) Finish();
        else if (Aid != SpellingAid.GivenLetters) Gameplay_lionSound.Instance.LetterDragPOsitiveWord();
    }

    protected override IEnumerator Hint()
    {
        for (var i = 0; i < Board.Boxes.Count; i++)
        {
            TileToHint(i)?.Hop();
            yield return new Wait(HintStep);
        }
        // The count towards the next hint has begun by then.
        CallIn(nameof(BeckonToOpenBoxes), HintStep);
    }

    protected override void EndQuiet()
    {
        base.EndQuiet();
        CancelCalls(nameof(BeckonToOpenBoxes));
    }

    // A box that the child has filled is done with; a given letter can still be heard.
    protected override bool Speaks(BoardBox box) => base.Speaks(box) && (box.IsOpen || Aid == SpellingAid.GivenLetters);

    void BeckonToOpenBoxes()
    {
        foreach (var box in Board.Boxes.Where(box => box.IsOpen)) box.Beckon();
    }

    /// <summary>Leaves half of the boxes open; in a child's first word the first one is among them.</summary>
    void GiveLetters()
    {
        var boxes = World.Random.Mixed(Board.Boxes);
        foreach (var box in boxes.OrderByDescending(box => score == 0 && box == Board.Boxes[0]).Skip(boxes.Length / 2))
            box.Fill(Board.Tray.Find(box.Letter)!.Color);
    }

    // Where letters are given, the tray holds tiles that are not wanted.
    LetterTile? TileToHint(int index)
    {
        if (Aid == SpellingAid.GivenLetters)
            return Board.Boxes[index] is { IsOpen: true } box ? Board.Tray.Find(box.Letter) : null;
        return Board.Tray.Tiles[index] is { IsUsed: false } tile ? tile : null;
    }

    void Finish()
    {
        IsPlayable = false;
        RewardSequence.Instance.CountWord();
        if (Aid == SpellingAid.GuideLetters) DolphinClapAnimation.Instance.Clap();
        WordCelebration.Instance.spell_complete_anim(Board, praises: CarriedSeconds >= PraiseAfterSeconds);
    }
}
