using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>
/// What the three games about short words share: a shore of their own, the sound button, and the steps from which each
/// puts its celebration and its replay together.
/// </summary>
public abstract class LetterDragMode : LetterMode
{
    public Picture FarShore { get; set; } = null!;
    public Picture NearShore { get; set; } = null!;
    public Picture? Landmark { get; set; }

    public SoundButton btn_Sound { get; set; } = null!;

    public override bool GivesTiles => GameController.canInput;
    public override float ReplayButtonsApart => 0.5f;

    /// <summary>No word of this visit has been laid yet.</summary>
    protected bool IsFirstWord => Board.Word == "";

    /// <summary>The word's ending: all but its first letter.</summary>
    protected string selectedLetterVovel => Word[1..];

    protected static CVCWordsController Words => CVCWordsController.Instance;
    protected static WordCelebration Celebration => WordCelebration.Instance;

    public override void Begin()
    {
        Pond.Instance.ShowShore(FarShore, NearShore, Landmark);
        Lion.OwnPrompt = SayWord;
        base.Begin();
    }

    protected override void OnReady() => btn_Sound.Show();

    /// <summary>Zibbo is glad of every right letter; the big dolphin leaps for the first of a board.</summary>
    protected void Rejoice()
    {
        Lion.CorrectMatchAnimation();
        if (Board.Tray.Tiles.Count(tile => tile.IsUsed) == 1) DolphinBigAnimation.Instance.dolphinjump();
    }

    /// <summary>Nothing more can be done on the board for now.</summary>
    protected void LockBoard()
    {
        IsPlayable = false;
        btn_Sound.Hide();
    }

    /// <summary>The board counts as one word; its position is stored only when the child goes on.</summary>
    protected IEnumerator spell_complete_anim()
    {
        RewardSequence.Instance.CountWord();
        DolphinClapAnimation.Instance.Clap();
        yield return Celebration.Open(Board);
        yield return fun_time_anim();
    }

    /// <summary>The game's own show, from the lowered tray until Next comes up.</summary>
    protected abstract IEnumerator fun_time_anim();

    /// <summary>The end of a replay, when the parts of the word have been heard.</summary>
    protected IEnumerator SayWholeWord()
    {
        SayWord();
        Board.Glow();
        yield return new Wait(0.5f);
        Board.Row.Play("Reload");
        yield return new Wait(0.6f);
    }
}
