namespace Orlenta.Shell;

/// <summary>A line of text that pops up over everything and goes by itself. Its object is off while it isn't shown.</summary>
public sealed class Notice : Component
{
    const float ComeTime = 0.25f, LeaveTime = 0.2f, FirstScale = 0.7f;

    public float Seconds { get; set; } = 2;

    public bool IsShown { get; private set; }

    public void Show()
    {
        CancelCalls();
        CallIn(nameof(Hide), Seconds);
        (IsShown, Object.On, Object.Scale) = (true, true, new(FirstScale));
        Object.ScaleTo(1, ComeTime).Ease(Ease.BackOut);
        Object.Fade(1, ComeTime);
    }

    /// <summary>For a notice that has more than one thing to tell.</summary>
    public void Say(string txtID)
    {
        Object["Label"].Need<Text>().setTextWithID(txtID);
        Show();
    }

    /// <summary>For a routine, which waits for what the system was asked to do. Either it goes on, or this says why not.</summary>
    public IEnumerator SayIfRefused(Task<bool> deed, string txtID, Action? then = null)
    {
        yield return Wait.Until(() => deed.IsCompleted);
        if (deed.Result) then?.Invoke();
        else Say(txtID);
    }

    public void Hide()
    {
        if (!IsShown) return;
        IsShown = false;
        Object.Fade(0, LeaveTime).Ease(Ease.Linear).OnEnd(() => Object.On = false);
    }
}
