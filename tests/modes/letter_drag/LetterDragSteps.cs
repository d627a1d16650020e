namespace Orlenta.Tests;

/// <summary>What the tests of letter boards do again and again, most of all those of beach, village and harbour.</summary>
static class LetterDragSteps
{
    public const string Easy = nameof(Mode.LearnToSpellEasy), Medium = nameof(Mode.LearnToSpellMedium);
    public const string Fill = nameof(Mode.FillInTheBlankCVC);

    public static readonly Vector2 OpenWater = new(420, -90);

    /// <summary>The first word can be played, and nothing has been heard yet. Fill begins with "cat".</summary>
    public static GameDriver Playing(string mode, Action<ChildDocument>? prepare = null)
    {
        var game = GameDriver.InMainScene();
        prepare?.Invoke(game.Child);
        var words = CVCWordsController.Instance;
        while (words.lstOfFillInHheBlankCVCMode[0] != "cat") words.updateFillBlankWordCount(0);
        game.Play(Mode.FromText(mode));
        game.Heard.Clear();
        return game;
    }

    public static string Tiles(this GameDriver game) => string.Concat(game.Board.Tray.Tiles.Select(tile => tile.Letter));

    /// <summary>The row as a child sees it: a guide letter in brackets, a blank box as "_".</summary>
    public static string Row(this GameDriver game) =>
        string.Concat(game.Board.Boxes.Select(box => !box.IsOpen ? box.Letter : box.ShowsLetter ? $"({box.Letter})" : "_"));

    public static void GoToNextBoard(this GameDriver game)
    {
        game.FinishBoard();
        game.PressNext();
        while (RewardSequence.Instance.Current != null) game.PassReward();
        game.WaitForWord();
    }

    /// <summary>From the chooser that is back after a game.</summary>
    public static void PlayAgain(this GameDriver game, string island)
    {
        game.WaitForGate();
        game.WaitForIslands();
        game.Press(island);
        game.WaitForWord();
    }

    public static bool IsHome(this LetterTile tile) =>
        tile is { IsUsed: false, Piece.IsOn: true } && tile.Piece.Place.Length() < 0.01f;
}
