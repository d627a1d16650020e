using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>
/// Easy and medium, which teach a word as first letter and ending. They play the words of the vowels a grown-up has chosen,
/// and share the hand of a child's first word.
/// </summary>
public abstract class ChosenVowelsMode : LetterDragMode
{
    public VowelButton btn_Vowels { get; set; } = null!;

    protected override bool Speaks(BoardBox box) => false;

    LetterTile FirstTile => Board.Tray.Find(Word[..1])!;

    public override void NextWord()
    {
        var (isHelpShow, isFirstWord) = (Child[ChildScore.LearnToSpellHelpShow] == 0, IsFirstWord);
        if (!isFirstWord) Child[ChildScore.LearnToSpellHelpShow] = 1;
        base.NextWord();
        if (isHelpShow && isFirstWord) Demonstrate(TileForTheHand());
        // The word after the hand's begins where the hand began.
        else if (isHelpShow) Board.Tray.PutInMiddle(FirstTile);
    }

    public override void Close()
    {
        base.Close();
        btn_Vowels.hideVowelsBtn();
    }

    protected override void Wake()
    {
        base.Wake();
        btn_Vowels.Held += () => IsPlayable = false;
        btn_Vowels.Left += () => IsPlayable = true;
        btn_Vowels.Changed += StartAnew;
    }

    protected override void OnReady()
    {
        base.OnReady();
        btn_Vowels.showVowelsBtn();
    }

    /// <summary>The first letter, and a second later the ending.</summary>
    protected IEnumerator playWords()
    {
        Board.SayLetter(0);
        yield return new Wait(1);
        Board.SayEnding();
    }

    // A b is only of use to the hand where it belongs in the first box.
    LetterTile TileForTheHand() =>
        Board.Tray.Find(InLetterStyle("b")) is { } tile && Fits(tile, Board.Boxes[0]) ? tile : FirstTile;

    void StartAnew()
    {
        btn_Sound.Hide();
        BarFilling.Instance.HideBar();
        Lion.IsWordCompleted = true;
        NextWord();
    }
}
