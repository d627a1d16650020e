namespace Orlenta.Modes.Sentences;

/// <summary>Asks how many words the sentences shall have. Closed without an answer, it leads out of the game.</summary>
public sealed class SentenceLengthPopup : Component, IAnswersBack
{
    bool wasAnswered;

    /// <summary>With three or four words, or none for both lengths.</summary>
    public event Action<int?>? Answered;

    public void OnClosed()
    {
        if (!wasAnswered) StackManager.Instance.RunningGame?.Leave();
    }

    void SentencesCountSelection(int count)
    {
        if (wasAnswered) return;
        wasAnswered = true;
        StackManager.Instance.Close(Object);
        Answered?.Invoke(count is Sentences.Short or Sentences.Long ? count : null);
    }
}
