namespace Orlenta.Home;

/// <summary>Counts the launches, and decides once in a run how the home screen receives the family.</summary>
public sealed class IntialHelpController : Singleton<IntialHelpController>
{
    /// <summary>The preference that counts the runs which reached the main scene.</summary>
    public const string LaunchCountKey = "CurrentLaunchCountForInitalHelp";

    const string WelcomeKey = "AppLaunchCountForHelp";

    public MainScreenAnim Intro = null!;
    public CharacterIntroController Friends = null!;

    bool wasAsked;

    /// <summary>Until a first start has reached the end of its intro.</summary>
    public static bool IsFirstStart => World.Current.Preferences.GetInt(WelcomeKey, 1) == 1;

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
        LaunchCountForInitalHelp = CountLaunch(LaunchCountKey);
        Shop_LaunchCountForInitalHelp = CountLaunch("Shop_CurrentLaunchCountForInitalHelp");
    }

    IEnumerator Receive()
    {
        while (!Main_menu.IsShowing) yield return null;
        if (IsFirstStart)
        {
            World.Preferences.SetInt("IsSystemLanguageDetectFlowShow", 1);
            World.Preferences.SetInt(WelcomeKey, 2);
            Intro.MoreAppButtonAnim();
        }
        Friends.On = true;
    }

    int CountLaunch(string key)
    {
        var count = World.Preferences.GetInt(key, 0) + 1;
        World.Preferences.SetInt(key, count);
        return count;
    }
}
