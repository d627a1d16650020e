namespace Orlenta.Shell;

/// <summary>The pages for grown-ups. They always lie behind the gate.</summary>
public static class ParentMenu
{
    public const string Screen = "SettingMenuNew";

    const float GateTime = 0.7f;

    /// <summary>A grown-up is behind the gate, on the menu or on a page that lies over it.</summary>
    public static bool IsOpen => StackManager.Instance.Holds(Screen);

    /// <summary>Asks for a grown-up, and opens the menu on the page that belongs to the purpose.</summary>
    public static void OpenBehindGate(ScreenToOpen purpose)
    {
        ParentSectionScript.Open(purpose, () => Open(purpose));
        World.Current.Coming.Add(StackManager.ScreenFolder + Screen);
    }

    static void Open(ScreenToOpen purpose)
    {
        if (purpose is ScreenToOpen.SettingScreen or ScreenToOpen.MoreApps or ScreenToOpen.ShopScreen) CountPass();
        GameController.Instance.DisableInputForDelay(GateTime);
        StackManager.Instance.SpawnUIScreen(Screen);
    }

    /// <summary>Now and then the settings page asks the family to tell a friend.</summary>
    public static void CountPass()
    {
        var count = Device.GatePasses.Value = ++Constants.LaunchCount;
        if (count is 2 or 5 or 8 || count % 12 == 0) Constants.isShareKidsPopupOn = true;
    }
}
