namespace Orlenta;

/// <summary>The five vowels, each the way to its words. A hand shows that until one list was opened on this device.</summary>
public sealed class ViewVowelsPopup : Component
{
    const string HelpKey = "IsHelpForSelectVowel";
    const float HandDelay = 0.6f;

    public SceneObject HandClick = null!;

    protected override void Wake()
    {
        if (World.Preferences.GetInt(HelpKey) == 0) After(HandDelay, () => HandClick.On = true);
    }

    void showVowelsPopup(string vowel)
    {
        CancelCalls();
        HandClick.On = false;
        World.Preferences.SetInt(HelpKey, 1);
        SelectGradePopup.Open(vowel);
    }
}
