namespace Orlenta.WordGame;

/// <summary>
/// A game on the letter board. This class brings a word in, answers drops and taps, and helps a child who hesitates; a game
/// adds its rules: which word, which tiles, and what follows a right letter.
/// </summary>
public abstract class LetterMode : WordMode
{
    protected const float HintStep = 0.5f;
    const float QuietSecondsBeforeHint = 5;

    LetterBoard board = null!;
    LetterDrag drag = null!;
    Routine? hint;
    double quietSince;

    public override LetterBoard Board => board;
    public override bool HasReplay => true;

    /// <summary>How long the board keeps the child waiting after the progress bar has come.</summary>
    public float SlideDelay { get; set; }

    /// <summary>How long after the hand and the close control the tiles begin to answer.</summary>
    public float TileDelay { get; set; }

    /// <summary>Tiles can be taken, and hints come.</summary>
    public bool IsPlayable
    {
        get => drag.On;
        protected set
        {
            drag.On = value;
            EndQuiet();
            if (value) InstructionHelp();
            else LowerHand();
        }
    }

    /// <summary>Letters must be placed from left to right.</summary>
    public virtual bool IsInOrder => Child[ChildSetting.ForceToOrder];

    /// <summary>A press on a tile takes it.</summary>
    public virtual bool GivesTiles => true;

    /// <summary>How long the last tile was in the child's hand.</summary>
    public float CarriedSeconds => drag.CarriedSeconds;

    /// <summary>The tile that the hand demonstrates until the child takes one; none for a child who knows the game.</summary>
    protected LetterTile? HelpTile { get; private set; }

    public override void NextWord()
    {
        Stop();
        Board.Clear();
        HelpTile = null;
        setData();
        StartRoutine(image_animator_start());
    }

    public override void Drift(float seconds, Ease ease, bool bringsNext = true)
    {
        base.Drift(seconds, ease, bringsNext);
        Board.Clear();
    }

    public override void Close()
    {
        Stop();
        Board.Voice.Stop();
    }

    public virtual bool Fits(LetterTile tile, BoardBox box) => tile.Letter == box.Letter;

    internal void OnTaken()
    {
        LowerHand();
        HelpTile = null;
        Gameplay_lionSound.Instance.DropLetterPraise();
    }

    internal void OnDropped(LetterTile tile, BoardBox box)
    {
        box.Letter = tile.Letter;
        box.Fill(tile.Color);
        box.Welcome();
        Board.Row.Object.Punch(Jolted.Scale, new(0.15f), 0.5f, vibrations: 6, elasticity: 0.5f);
        OnPlaced(tile, box);
    }

    internal virtual void OnSentHome() { }

    internal void OnRefused(BoardBox box)
    {
        box.Refuse();
        Lion.InCorrectMatchAnimation();
    }

    internal void OnTapped(BoardBox box)
    {
        if (!Speaks(box)) return;
        OnTaken();
        if (!TakesTap(0.7f)) return;
        Board.Say(box.Letter);
        box.LightUp();
    }

    internal void OnTapped(WordPicture picture)
    {
        if (!TakesTap(1)) return;
        picture.Play("ImageTap");
        SayWord();
    }

    /// <summary>Lays the next word's boxes and tiles on the empty board.</summary>
    protected abstract void setData();

    /// <summary>A right letter has filled its box.</summary>
    protected abstract void OnPlaced(LetterTile tile, BoardBox box);

    /// <summary>Shows a quiet child how to go on.</summary>
    protected abstract IEnumerator Hint();

    /// <summary>Whether that box says its letter when it is tapped.</summary>
    protected virtual bool Speaks(BoardBox box) => World.Sound.IsOn(Bus.Effects);

    /// <summary>The child has done something: a hint breaks off, and the count begins again.</summary>
    protected virtual void EndQuiet()
    {
        hint?.Stop();
        quietSince = World.GameTime;
    }

    /// <summary>The board has come in and the word is about to be spoken.</summary>
    protected virtual void OnArrived() { }

    /// <summary>The tray stands, and the child may begin.</summary>
    protected virtual void OnReady() { }

    /// <summary>For <see cref="setData"/>: the hand will carry this tile, from the middle of the tray to the next box.</summary>
    protected void Demonstrate(LetterTile tile)
    {
        HelpTile = tile;
        Board.Tray.PutInMiddle(tile);
    }

    protected override void Wake() => (board, drag) = (Object.Need<LetterBoard>(), Object.Need<LetterDrag>());

    protected override void Frame()
    {
        if (!IsPlayable) return;
        if (World.Touches.AnyActed || drag.Carried != null || Gameplay.Instance.CloseButton.IsHeld)
        {
            EndQuiet();
            Lion.ResetIdleCount();
        }
        else if (hint is { IsDone: false }) quietSince = World.GameTime;
        if (World.GameTime - quietSince < QuietSecondsBeforeHint) return;
        quietSince = World.GameTime;
        if (Child[ChildSetting.Hint]) hint = StartRoutine(Hint());
    }

    IEnumerator image_animator_start()
    {
        yield return new Wait(Raft!.IsHere ? 1.7f : 1);
        BarFilling.Instance.ShowBar();
        Lion.EnterNewSceneAnimaton();
        After(1.2f, SayWord);
        if (SlideDelay > 0) yield return new Wait(SlideDelay);
        Raft.SlideIn();
        OnArrived();
        yield return new Wait(1);
        if (Board.Picture is { } picture)
        {
            picture.Show(Word);
            yield return new Wait(1);
        }
        Board.Tray.Raise();
        yield return new Wait(0.7f);
        InstructionHelp();
        Gameplay.Instance.CloseButton.On = true;
        Lion.IsWordCompleted = false;
        if (TileDelay > 0) yield return new Wait(TileDelay);
        IsPlayable = true;
        GameController.Instance.EndTimedLock();
        OnReady();
    }

    void InstructionHelp()
    {
        if (HelpTile == null || HasHand) return;
        RaiseHand().ShowCarry(HelpTile.Face.Object, Board.NextBox!.Object);
    }

    void Stop()
    {
        base.Close();
        IsPlayable = false;
    }
}
