/*
 * Plays each game from its button to a finished round and checks that its words are spoken. The
 * three upper methods differ in how they reach a button; all of them end in PlayFrom. It enters
 * the game, runs the round it was handed, waits for each word that the round returns, and leaves
 * again. A round is a method that plays by means of the driver and names the words to be heard.
 */
namespace Orlenta.Tests;

// The sixteen games, each to a finished word or level.
public sealed partial class TourTests
{
    void PlaySpellingGames()
    {
        Play("Btn_Learning", Spell);
        Play("Btn_FillTheBlank", Spell);
        Play("Btn_Montessori", Spell);
        Play("Btn_RhymingWords", FindRhymes);
        Play("Btn_WordSentences", MakeSentence);
        Play("Btn_FishMode", () => [game.CatchWord()]);
        Play("Btn_EggAndDinoMode", () => [game.OpenPiece()]);
        Play("Btn_FlashCardsMode", ReadCard);

        // These games lead back to the home screen, so the chooser has to be opened anew for each.
        void Play(string island, Func<IEnumerable<string>> round)
        {
            game.WaitForHome();
            game.OpenChooser();
            PlayFrom(island, round);
        }
    }

    // Their chooser is back after each.
    void PlayWordFamilyGames()
    {
        game.WaitForHome();
        game.OpenChooser("Btn_CVCMode");
        PlayFrom("Btn_Easy", Spell);
        PlayFrom("Btn_Medium", Spell);
        PlayFrom("Btn_FillInTheBlank", Spell);
        PlayFrom("Btn_Bubble", game.FinishBalloons);
        PlayFrom("Btn_MemoryCard", game.FindPairs);
        PlayFrom("Btn_CVCCWords", () => [game.LoadTrain()]);
        PlayFrom("Btn_Bingo", WinBingo);
        game.Use("Btn_Close");
    }

    void FlyRocket()
    {
        game.WaitForHome();
        PlayFrom("Btn_DiagraphsRocket/Boggi", game.FillTank);
    }

    void PlayFrom(string button, Func<IEnumerable<string>> round)
    {
        game.WaitForGate();
        game.WaitForIslands();
        game.Press(button);
        game.WaitUntil(() => game.IsInGame, atMost: 5);
        // Emptied before the round, so that a word spoken earlier can't count for this game.
        game.Heard.Clear();
        // A round written with yield runs in step with this loop: FindRhymes hands out its word,
        // the loop waits until it is heard, and only then are the rhymes found. Rounds that return
        // an array are over before the first wait.
        foreach (var word in round()) game.WaitUntil(() => HasHeard(word), atMost: 10, $"\"{word}\" to be said");
        game.LeaveGame();
        Assert.Contains(game.World.Sound.Audible, clip => clip.Name == "pond-air");

        // The slash before the word keeps "at" from being found in "cat". Case is ignored, as a
        // sentence may begin with a capital.
        bool HasHeard(string word) =>
            game.Heard.Exists(clip => clip.EndsWith($"/WordSound/{word}", StringComparison.OrdinalIgnoreCase));
    }

    IEnumerable<string> Spell()
    {
        game.FinishBoard();
        game.WaitForNext();
        return [game.Board.Word];
    }

    // Who is quicker than Zibbo never hears the word.
    IEnumerable<string> FindRhymes()
    {
        game.WaitForBubbles();
        yield return game.Rhymes.Word;
        game.FindRhymes();
    }

    IEnumerable<string> ReadCard()
    {
        game.WaitForCard();
        return [game.Cards.Word];
    }

    IEnumerable<string> MakeSentence()
    {
        game.WaitFor("SentenceLengthPopup");
        game.Use("3LetterWord");
        // Each word of the sentence has to be heard: "The cat sat." becomes The, cat and sat.
        return game.MakeSentence().TrimEnd('.').Split(' ');
    }

    IEnumerable<string> WinBingo()
    {
        game.WinBingo();
        return [game.Bingo.Word];
    }
}
