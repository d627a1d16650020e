namespace Orlenta.Tools;

// The steps of a visit to the word-game screen.
public sealed partial class GameDriver
{
    public ChildDocument Child => xdocument_handling.StudentData;

    /// <summary>The letter board of the running game.</summary>
    public LetterBoard Board => Gameplay.Instance.Game.Board!;

    /// <summary>What Zibbo does beside the board.</summary>
    public string? LionMove => LionAnimationGameplay.Instance.skeletonAnimation.Current?.Name;

    public bool IsInGame => Gameplay.Existing is { IsOn: true };

    /// <summary>Tiles can be taken.</summary>
    public bool IsPlayable => IsInGame && Gameplay.Instance.Game is LetterMode { IsPlayable: true };

    /// <summary>Starts a game as its chooser would, as soon as its pack has come, and returns behind the closed curtain.</summary>
    public void StartMode(Mode mode)
    {
        if (mode.Pack is { } pack) WaitUntil(() => AssetBundleManager.Instance.IsLoaded(pack));
        if (!Main_menu.Instance.StartMode(mode)) throw new InvalidOperationException($"{mode} does not start.");
        WaitUntil(() => IsInGame);
    }

    /// <summary>Starts a game on the letter board and waits for its first word.</summary>
    public void Play(Mode mode)
    {
        StartMode(mode);
        WaitForWord();
    }

    public double WaitForWord() => WaitUntil(() => IsPlayable);

    /// <summary>The first tile with that letter that is still in the tray.</summary>
    public LetterTile Tile(string letter) =>
        Board.Tray.Find(letter) ?? throw new NotFound($"The tray holds no \"{letter}\".");

    public void Drop(string letter, int box, double seconds = 0.3) =>
        Drag(Tile(letter).Object, Board.Boxes[box].Object.StagePlace, seconds);

    /// <summary>Fills the open boxes from left to right, and returns the word.</summary>
    public string Spell()
    {
        WaitForWord();
        while (Board.NextBox is { } box)
        {
            Drag(Tile(box.Letter).Object, box.Object.StagePlace);
            if (box.IsOpen) throw new InvalidOperationException($"The box did not take its \"{box.Letter}\".");
        }
        return Board.Word;
    }

    /// <summary>Makes every word of the board: in medium there are three.</summary>
    public void FinishBoard()
    {
        do Spell();
        while (Gameplay.Instance.Game is LearnToSpellMediumMode && Board.Tray.Tiles.Any(tile => !tile.IsUsed));
    }

    /// <summary>Holds the vowel button until its chooser stands.</summary>
    public void OpenVowelChooser()
    {
        WaitUntil(() => this["btn_Vowels"].Need<Button>().Answers && !this["btn_Vowels"].IsMoving());
        Hold(this["btn_Vowels"].StageBounds.Middle);
        WaitFor("SelectVowelsPopUp", atMost: 4);
        LetGo();
        Wait(0.7);
    }

    public double WaitForNext() => WaitUntil(() => Gameplay.Instance.Buttons.AreReady && GameController.canInput);

    public void PressNext()
    {
        WaitForNext();
        Press("Btn_Next");
    }

    public void PressReload()
    {
        WaitForNext();
        Press("Btn_Reload");
    }

    /// <summary>Slides the close handle by a share of its way, and lets go.</summary>
    public void SlideClose(float share = 1)
    {
        var slider = Gameplay.Instance.CloseButton;
        WaitUntil(() => slider.On && !slider.Handle.IsMoving());
        Drag(slider.Handle, Vector2.Lerp(slider.Handle.StagePlace, slider.End.StagePlace, share));
    }

    /// <summary>Leaves by the back key, which works at any moment of a game, and waits for the home screen.</summary>
    public void LeaveGame()
    {
        WaitForGate();
        Press(Key.Escape);
        Press(Key.Escape);
        WaitUntil(() => !IsInGame, atMost: 2);
    }
}
