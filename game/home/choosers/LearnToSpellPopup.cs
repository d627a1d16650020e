namespace Orlenta.Home;

/// <summary>Offers only the two ways to learn to spell. Closed without a choice, it leads to all the word-family games.</summary>
public sealed class LearnToSpellPopup : CVCWordsPopup, IAnswersBack
{
    public void OnClosed() => Main_menu.Instance.showCVCWordsPopup();
}
