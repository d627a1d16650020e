namespace Orlenta.Tools;

// The steps of the sentences game.
public sealed partial class GameDriver
{
    public WordSequenceGameMode Sentences => (WordSequenceGameMode)Gameplay.Instance.Game;

    /// <summary>Starts the game, and answers its question with "3LetterWord", "4LetterWord" or "Both".</summary>
    public void StartSentences(string answer = "3LetterWord")
    {
        StartMode(Mode.WordSentences);
        WaitFor("SentenceLengthPopup");
        Wait(0.5);
        WaitForGate();
        Press(answer);
        WaitForLogs();
    }

    public double WaitForLogs() => WaitUntil(() => Sentences.Drag.GivesLogs);

    /// <summary>Carries the log with that word to the place of that number.</summary>
    public void DropLog(string word, int place)
    {
        WaitForLogs();
        var log = Array.Find(Sentences.Sentence.Logs, log => log.Word == word && !log.IsPlaced)!;
        Drag(log.Piece, Sentences.Sentence.Places[place].Object.StagePlace);
    }

    /// <summary>Puts all words into order, and returns the sentence.</summary>
    public string MakeSentence()
    {
        WaitForLogs();
        var words = Sentences.Sentence.Places.Select(place => place.Word).ToArray();
        foreach (var (place, word) in words.Index()) DropLog(word, place);
        return string.Join(' ', words);
    }
}
