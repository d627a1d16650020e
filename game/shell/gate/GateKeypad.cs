namespace Orlenta.Shell;

/// <summary>Asks a question and takes digits, from its buttons and from the keyboard, in any number of attempts.</summary>
public sealed class GateKeypad : Component
{
    const float RightDelay = 0.2f, WordsShakeDelay = 0.1f, ShakeTime = 1, ClearTime = 0.07f;

    GateEntry entry = null!;
    bool isClearing;

    public GateEntry DefaulInput { get; set; } = null!;
    public GateEntry NewInput { get; set; } = null!;

    /// <summary>Called a moment after the last right digit, unless that one is taken back.</summary>
    public Handler? Answered { get; set; }

    /// <summary>The last right digit counts at once, and can't be taken back.</summary>
    public bool ActsAtOnce { get; set; }

    /// <summary>A wrong entry stands until it is taken back.</summary>
    public bool KeepsWrongEntry { get; set; }

    public GateQuestion Question { get; private set; } = null!;
    public string Entered { get; private set; } = "";

    // A wrong entry goes digit by digit, and no longer counts for what is pressed meanwhile.
    string Standing => isClearing ? "" : Entered;

    public void Ask(GrownUpNumType type)
    {
        Question = GateQuestion.Draw(type, World.Random);
        entry = type == GrownUpNumType.NumberWords ? DefaulInput : NewInput;
        (DefaulInput.Object.On, NewInput.Object.On) = (entry == DefaulInput, entry == NewInput);
        Enter("");
    }

    public void OnNumberClick(string num)
    {
        soundplay.Instance.onClickSound();
        if (Standing.Length < Question.Answer.Length) Enter(Standing + num);
    }

    public void OnInputBack()
    {
        soundplay.Instance.onClickSound();
        if (Standing != "") Enter(Standing[..^1]);
    }

    protected override void Frame()
    {
        foreach (var typed in World.Keys.Typed)
            if (char.IsAsciiDigit(typed)) OnNumberClick(typed.ToString());
        if (World.Keys.WentDown(Key.Backspace)) OnInputBack();
    }

    void Enter(string digits)
    {
        // What waited belongs to the entry before: a correction must neither pass by it nor be wiped by it.
        StopRoutines();
        isClearing = false;
        entry.Show(Question, Entered = digits);
        if (digits == Question.Answer) StartRoutine(OnStringMatch());
        else if (digits.Length == Question.Answer.Length && !KeepsWrongEntry) StartRoutine(WrongPassword());
    }

    IEnumerator OnStringMatch()
    {
        if (!ActsAtOnce) yield return new Wait(RightDelay);
        Answered?.Call(Object);
    }

    IEnumerator WrongPassword()
    {
        if (entry == DefaulInput) yield return new Wait(WordsShakeDelay);
        entry.Shake(ShakeTime);
        yield return new Wait(ShakeTime);
        isClearing = true;
        while (Entered != "")
        {
            soundplay.Instance.onClickSound();
            entry.Show(Question, Entered = Entered[..^1]);
            yield return new Wait(ClearTime);
        }
    }
}
