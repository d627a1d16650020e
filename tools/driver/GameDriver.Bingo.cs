namespace Orlenta.Tools;

// The steps of bingo.
public sealed partial class GameDriver
{
    public BingoGameMode Bingo => (BingoGameMode)Gameplay.Instance.Game;

    public double WaitForCall() => WaitUntil(() => Bingo.IsPlayable);

    public void Stamp(BingoField field)
    {
        WaitForCall();
        WaitForGate();
        Press(field.Object);
    }

    /// <summary>Stamps every word that is called until a line is full, and returns how many that took.</summary>
    public int WinBingo()
    {
        WaitForCall();
        for (var calls = 1; ; calls++)
        {
            Stamp(Bingo.CalledField);
            WaitUntil(() => Bingo.IsPlayable || Bingo.IsBingo);
            if (Bingo.IsBingo) return calls;
        }
    }
}
