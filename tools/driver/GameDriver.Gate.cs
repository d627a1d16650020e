namespace Orlenta.Tools;

// What a grown-up does.
public sealed partial class GameDriver
{
    public GateKeypad Keypad => Gate!.Keypad;

    ParentSectionScript? Gate => World.First<ParentSectionScript>();

    /// <summary>
    /// Waits for the grown-up gate, and presses or types the right digits. It returns when the gate has closed.
    /// </summary>
    public void AnswerGate(bool byKeyboard = false)
    {
        WaitUntil(() => Gate != null);
        Wait(0.5);
        WaitForGate();
        EnterDigits(Keypad.Question.Answer, byKeyboard);
        WaitUntil(() => Gate == null, atMost: 1);
    }

    public void EnterDigits(string digits, bool byKeyboard = false)
    {
        foreach (var digit in digits)
        {
            if (byKeyboard) Type($"{digit}");
            else Press($"Digits/{digit}");
        }
    }
}
