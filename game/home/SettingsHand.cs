namespace Orlenta.Home;

/// <summary>On every second launch a hand points at the settings, until a grown-up has been there or has rated the game.</summary>
public sealed class SettingsHand : Component
{
    PointingHand? hand;

    /// <summary>They begin once the family has been received.</summary>
    public CharacterIntroController Friends { get; set; } = null!;

    static bool IsDue => Device.Launches.Value % 2 == 0
        && !Device.OpenedSettings.Value && !Device.HasRated.Value && Device.Dislikes.Value == 0;

    protected override void Frame()
    {
        if (hand == null && Friends.On && Main_menu.IsShowing && IsDue)
        {
            hand = PointingHand.Make(Object);
            hand.ShowTap(Object);
        }
        // It has its one chance: whatever the family opens, it goes.
        else if (hand != null && !Main_menu.IsShowing)
        {
            hand.Leave();
            On = false;
        }
    }
}
