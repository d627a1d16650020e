/*
 * Turns a purpose of the gate into one action, such as opening the grown-ups' menu, the worksheet,
 * the shop or the rating page. Perform picks the branch, and a purpose without a case does
 * nothing. Where a pass is counted, that happens before the menu is spawned, so the flag that
 * CountPass may raise is already set by then.
 */
namespace Orlenta.Shell;

/// <summary>What lies behind the grown-up gate for the purposes that need nothing from the screen that asked.</summary>
public static class GateActions
{
    public const string ParentMenu = "SettingMenuNew";

    const float MenuGateTime = 0.7f, ChannelDelay = 0.5f;

    public static void Perform(ScreenToOpen purpose)
    {
        switch (purpose)
        {
            case ScreenToOpen.SettingScreen or ScreenToOpen.MoreApps or ScreenToOpen.ShopScreen:
                CountPass();
                OpenParentMenu();
                break;
            case ScreenToOpen.Home or ScreenToOpen.WhyItsFree or ScreenToOpen.RealImageAudioBundle
                or ScreenToOpen.RealImageBundle or ScreenToOpen.SelectLangugage or ScreenToOpen.Gameplay:
                OpenParentMenu();
                break;
            case ScreenToOpen.OurStoryHelp:
                NativeShareController.Instance.onNativeShareWithImage("");
                break;
            case ScreenToOpen.worksheet:
                Main_menu.Instance.showWorksheet();
                break;
            case ScreenToOpen.HomeYoutube:
                OurStoryDownloadController.Instance.After(ChannelDelay, OurStoryDownloadController.Instance.getYoutubeLink);
                break;
            case ScreenToOpen.ShopStore or ScreenToOpen.ShopStoreBook:
                Main_menu.Instance.OpenShop(Constants.ShopUrlToRedirect);
                break;
            case ScreenToOpen.AboutUsReview:
                StackManager.Instance.OpenRateUS();
                break;
        }
    }

    static void OpenParentMenu()
    {
        // Checked before input is disabled, so a menu that isn't built costs the player no dead
        // time.
        if (!StackManager.IsBuilt(ParentMenu)) return;
        GameController.Instance.DisableInputForDelay(MenuGateTime);
        StackManager.Instance.SpawnUIScreen(ParentMenu, IsInNewCanvas: true);
    }

    // Now and then the settings page asks the family to tell a friend.
    static void CountPass()
    {
        // One increment feeds both the running count and the saved one, so they agree. Passes 2,
        // 5, 8, 12, 24 and 36 raise the flag, which is not lowered here.
        var count = Device.GatePasses.Value = ++Constants.LaunchCount;
        if (count is 2 or 5 or 8 || count % 12 == 0) Constants.isShareKidsPopupOn = true;
    }
}
