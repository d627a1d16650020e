/*
 * Lays the next word for the chosen vowels, with its letters mixed in the tray, and ends it with a
 * lotus show. setData picks the word and keeps the position after it in nextPosition, which
 * reaches the child's score only through StoreProgress. Placed letters arrive in OnPlaced; the
 * last one starts spell_complete_anim of the base class, which in turn runs fun_time_anim here.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>Easy, at the beach: the child spells a whole word over its pale letters.</summary>
public sealed class LearnToSpellMode : ChosenVowelsMode
{
    int nextPosition;

    public override void StoreProgress() => Child[ChildScore.LearnToSpellCount] = nextPosition;

    public override IEnumerator Replay()
    {
        yield return playWords();
        yield return new Wait(0.8f);
        yield return SayWholeWord();
    }

    protected override void setData()
    {
        var words = Words.getWordsLstAsSelectedVowels();
        var position = Child[ChildScore.LearnToSpellCount];
        // The stored position may come from a longer list, since the words depend on the chosen
        // vowels; one past the end starts again at 0.
        if (position >= words.Count) position = 0;
        // With 5 words, position 4 gives 0 and the round begins anew. The list must hold at least
        // one word, as a remainder by zero throws.
        nextPosition = (position + 1) % words.Count;
        Board.Lay(InLetterStyle(words[position].word), guide: 1);

        Board.Tray.Lay(World.Random.Mixed(Word).Select(letter => (letter, ImageColor.Pink)));
    }

    protected override void OnPlaced(LetterTile tile, BoardBox box)
    {
        if (Board.NextBox != null)
        {
            Rejoice();
            return;
        }
        LockBoard();
        btn_Vowels.hideVowelsBtn();
        Lion.DanceForJoy();
        StartRoutine(spell_complete_anim());
    }

    protected override IEnumerator Hint()
    {
        var box = Board.NextBox!;
        Board.Tray.Find(box.Letter)!.Hop();
        yield return new Wait(HintStep);
        box.LightUp();
        yield return new Wait(HintStep);
    }

    protected override IEnumerator fun_time_anim()
    {
        Board.Row.Split();
        yield return playWords();
        yield return new Wait(0.65f);
        yield return Board.Row.Join();
        WordCelebration.Cheer(Board, FinalColor.Magenta);
        yield return new Wait(1);

        yield return Celebration.BringPads(Word);
        yield return CallLotusAnim();
        yield return Celebration.CloseLotuses(Board, chimes: false);
        yield return Celebration.CallLevelCompleteAnimation(Board, saysWord: false);
    }

    // The letters of the ending leave their flowers together.
    IEnumerator CallLotusAnim()
    {
        Board.PlaySoundForLetter(0, Celebration.OpenLotus(0));
        yield return new Wait(1);
        for (var i = 1; i < Word.Length; i++) Board.FlyLetter(i, Celebration.OpenLotus(i));
        Board.SayEnding();
        yield return new Wait(1);
    }
}
