namespace Orlenta.Tools;

// The steps of the egg game.
public sealed partial class GameDriver
{
    public EggAndDinoMode_GamePlay Eggs => (EggAndDinoMode_GamePlay)Gameplay.Instance.Game;

    public double WaitForPieces() => WaitUntil(() => Eggs.TakesTaps);

    /// <summary>Opens the right piece, and returns its word.</summary>
    public string OpenPiece()
    {
        WaitForPieces();
        Press(Eggs.Pieces.Answer.Object);
        return Eggs.Word;
    }

    public void TapWrongPiece()
    {
        WaitForPieces();
        Press(Eggs.Pieces.Object.Below<WordPiece>().First(piece => piece != Eggs.Pieces.Answer).Object);
    }
}
