namespace Orlenta.WordGame;

/// <summary>A gate of the word game's own, in front of the vowel chooser. It opens and closes in place.</summary>
public sealed class ParentSectionGameplay : Component
{
    bool isAnswered;

    public GateKeypad Keypad { get; set; } = null!;
    public VowelButton Vowels { get; set; } = null!;

    protected override void Enable()
    {
        isAnswered = false;
        Vowels.hideVowelsBtn();
        Keypad.Ask(GateQuestion.ChosenType);
    }

    protected override void Disable()
    {
        if (!isAnswered && Object.Parent!.IsOn) Vowels.showVowelsBtn();
    }

    void OnAnswered()
    {
        if (!GameController.canInput) return;
        isAnswered = true;
        StackManager.Instance.Close(Object);
        Vowels.selectVowelsBtnClick();
    }
}
