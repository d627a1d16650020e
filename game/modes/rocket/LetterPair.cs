namespace Orlenta.Modes.Rocket;

/// <summary>The two letters of a lesson, which come from both sides, join and light up.</summary>
public sealed class LetterPair : Component
{
    const float MergeDelay = 2.5f, ExitSeconds = 0.5f;

    public Text digraphLettersText_1 { get; set; } = null!;
    public Text digraphLettersText_2 { get; set; } = null!;

    Animator digraphLettersAnimator => Object.Need<Animator>();

    public void Enter(string digraph)
    {
        // As the words on the balloons are written.
        var letters = digraph.ToLowerInvariant();
        (digraphLettersText_1.Value, digraphLettersText_2.Value) = (letters[..1], letters[1..]);
        Object.On = true;
        After(MergeDelay, () => digraphLettersAnimator.Play("Merge"));
    }

    public void LightUp() => digraphLettersAnimator.Play("Highlight");

    public void Leave()
    {
        digraphLettersAnimator.Play("Exit");
        After(ExitSeconds, () => Object.On = false);
    }
}
