namespace Orlenta.Tools;

// The steps of the flashcards.
public sealed partial class GameDriver
{
    public FlashcardsMode_Gameplay Cards => (FlashcardsMode_Gameplay)Gameplay.Instance.Game;

    /// <summary>Until the word has been read out and the child may press.</summary>
    public double WaitForCard() => WaitUntil(() => Cards.Answers && GameController.canInput);
}
