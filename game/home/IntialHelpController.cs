using Orlenta.Outreach;

namespace Orlenta.Home;

/// <summary>Counts the launches, and decides once in a run how the home screen receives the family.</summary>
public sealed class IntialHelpController : Singleton<IntialHelpController>
{
    bool wasAsked;

    public MainScreenAnim Intro { get; set; } = null!;
    public CharacterIntroController Friends { get; set; } = null!;

    /// <summary>Runs once, as soon as nothing lies over the home screen.</summary>
    public void CheckForHelpEnable()
    {
        if (wasAsked) return;
        wasAsked = true;
        StartRoutine(Receive());
    }

    /// <summary>Opens the welcome, once. False when the family has seen it.</summary>
    public static bool SetPrefsForSelectLanguageFlow()
    {
        if (!Device.IsFirstStart) return false;
        Device.WasWelcomed.Value = true;
        Device.WelcomeStep.Value = 2;
        StackManager.Instance.SpawnUIScreen(OnBoardingHelpPopup.Screen);
        return true;
    }

    /// <summary>Points a grown-up to the pages to print, while nothing lies over the home screen.</summary>
    public void InvokeWorksheetHelp()
    {
        if (Main_menu.IsShowing) StackManager.Instance.SpawnUIScreen("WorksheetHelpPopup");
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
        // By itself: if the welcome can't open, the home screen still gets its buttons.
        if (Main_menu.IsShowing) yield return StartRoutine(Welcome());
        Intro.MoreAppButtonAnim();
        while (!Main_menu.IsShowing) yield return null;
        Friends.On = true;
    }

    static IEnumerator Welcome()
    {
        if (!SetPrefsForSelectLanguageFlow()) yield break;
        while (StackManager.Instance.Holds(OnBoardingHelpPopup.Screen)) yield return null;
    }
}
