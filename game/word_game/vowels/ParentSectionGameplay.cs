namespace Orlenta.WordGame;

/// <summary>The gate before the vowel chooser, for whoever comes by the keys. It opens and closes in place.</summary>
public sealed class ParentSectionGameplay : Component
{
    public GateKeypad Keypad = null!;
    public VowelButton Vowels = null!;

    bool isAnswered;

    protected override void Enable()
    {
        isAnswered = false;
        Vowels.hideVowelsBtn();
        Keypad.Ask(GateQuestion.ChosenType);
    }

    protected override void Disable()
    {
        if (!isAnswered && Object.Parent!.IsOn) Vowels.GoOn(isChanged: false);
    }

    void OnAnswered()
    {
        if (!GameController.canInput) return;
        isAnswered = true;
        StackManager.Instance.Close(Object);
        Vowels.selectVowelsBtnClick();
    }
}
