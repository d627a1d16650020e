namespace Orlenta.Tools;

// The steps of the word train.
public sealed partial class GameDriver
{
    public CVCCWordsMode_GamePlay Train => (CVCCWordsMode_GamePlay)Gameplay.Instance.Game;

    /// <summary>Until a train waits for its next letter.</summary>
    public double WaitForTrain() => WaitUntil(() => NextWagon is { } wagon && Train.Ground.Find(wagon.Letter) != null);

    public void LoadLetter(char letter, int wagon)
    {
        var tile = Train.Ground.Find(letter) ?? throw new NotFound($"No \"{letter}\" lies on the grass.");
        Drag(tile.Object, Train.Train.Wagons[wagon].Place.StagePlace);
    }

    /// <summary>Loads the letters in their order, and returns the word.</summary>
    public string LoadTrain()
    {
        WaitForTrain();
        for (var i = Train.RightMatchCount; i < Train.Word.Length; i++)
        {
            // The letters come in any order.
            var letter = Train.Train.Wagons[i].Letter;
            WaitUntil(() => Train.Ground.Find(letter) != null);
            LoadLetter(letter, i);
        }
        return Train.Word;
    }

    Wagon? NextWagon => Train.Train.Wagons.FirstOrDefault(wagon => !wagon.IsFull);
}
