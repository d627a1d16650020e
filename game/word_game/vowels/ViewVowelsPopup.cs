namespace Orlenta.WordGame;

/// <summary>The five vowels, each the way to its words. A hand shows that until one list was opened on this device.</summary>
public sealed class ViewVowelsPopup : Component
{
    const float HandDelay = 0.6f;

    PointingHand? hand;

    /// <summary>Where the hand taps.</summary>
    public SceneObject HandTarget { get; set; } = null!;

    protected override void Wake()
    {
        if (!Device.KnowsVowelLists.Value) After(HandDelay, CallHandClickHelp);
    }

    void CallHandClickHelp()
    {
        hand = PointingHand.Make(HandTarget.Parent!, "HandClick");
        hand.ShowTap(HandTarget);
    }

    void showVowelsPopup(string vowel)
    {
        CancelCalls();
        hand.Alive()?.Leave();
        Device.KnowsVowelLists.Value = true;
        SelectGradePopup.Open(vowel);
    }
}
