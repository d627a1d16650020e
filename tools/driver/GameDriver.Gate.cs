namespace Orlenta.Tools;

// What a grown-up does.
public sealed partial class GameDriver
{
    public GateKeypad Keypad => this[ParentSectionScript.Screen].Need<ParentSectionScript>().Keypad;

    /// <summary>
    /// Waits for the grown-up gate, and presses or types the right digits. It returns when the gate has closed.
    /// </summary>
    public void AnswerGate(bool byKeyboard = false)
    {
        WaitFor(ParentSectionScript.Screen);
        Wait(0.5);
        WaitForGate();
        EnterDigits(Keypad.Question.Answer, byKeyboard);
        WaitUntil(() => !Shows(ParentSectionScript.Screen), atMost: 1);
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
