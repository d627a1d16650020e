namespace Orlenta.Home;

/// <summary>Counts the launches, and decides once in a run how the home screen receives the family.</summary>
public sealed class IntialHelpController : Singleton<IntialHelpController>
{
    public MainScreenAnim Intro = null!;
    public CharacterIntroController Friends = null!;

    bool wasAsked;

    /// <summary>Runs once, as soon as nothing lies over the home screen.</summary>
    public void CheckForHelpEnable()
    {
        if (wasAsked) return;
        wasAsked = true;
        StartRoutine(Receive());
    }

    protected override void Wake()
    {
        base.Wake();
        Device.Launches.Value++;
        Device.ShopLaunches.Value++;
        WeeklyReset.CheckForWeek();
    }

    protected override void Frame()
    {
        if (KeyboardNavigationController.isKeyBoardNavigation) KeyBoardIntialHelp.ShowIfDue();
    }

    IEnumerator Receive()
    {
        while (!Main_menu.IsShowing) yield return null;
        if (Device.IsFirstStart)
        {
            Device.WasWelcomed.Value = true;
            Device.WelcomeStep.Value = 2;
            Intro.MoreAppButtonAnim();
        }
        Friends.On = true;
    }
}
