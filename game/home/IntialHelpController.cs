namespace Orlenta.Home;

/// <summary>Counts the launches, and decides once in a run how the home screen receives the family.</summary>
public sealed class IntialHelpController : Singleton<IntialHelpController>
{
    public MainScreenAnim Intro = null!;
    public CharacterIntroController Friends = null!;

    bool wasAsked;

    /// <summary>Until a first start has reached the end of its intro.</summary>
    public static bool IsFirstStart => Device.WelcomeStep.Value == 1;

    /// <summary>The number of this run, from 1.</summary>
    public int LaunchCountForInitalHelp { get; private set; }

    public int Shop_LaunchCountForInitalHelp { get; private set; }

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
        LaunchCountForInitalHelp = ++Device.Launches.Value;
        Shop_LaunchCountForInitalHelp = ++Device.ShopLaunches.Value;
    }

    protected override void Frame()
    {
        if (KeyboardNavigationController.isKeyBoardNavigation) KeyBoardIntialHelp.ShowIfDue();
    }

    IEnumerator Receive()
    {
        while (!Main_menu.IsShowing) yield return null;
        if (IsFirstStart)
        {
            Device.WasWelcomed.Value = true;
            Device.WelcomeStep.Value = 2;
            Intro.MoreAppButtonAnim();
        }
        Friends.On = true;
    }
}
