namespace Orlenta.Shell;

/// <summary>What the grown-up gate was opened for. The parent menu chooses its first page by the last one.</summary>
public enum ScreenToOpen
{
    SettingScreen, MoreApps, WhyItsFree, RealImageAudioBundle, RealImageBundle, OurStoryHelp, SelectLangugage, Gameplay,
    ShopScreen, certificate, certificateFullScreen, worksheet, HomeYoutube, Home, ShopStore, ShopStoreBook, PlayStore,
    HomeYoutubeVideo, WoodenToyStore, AboutUsReview,
}

public enum Themes { Regular, Easter, ChocolateDay }

/// <summary>Settings and small facts that several areas of the game share.</summary>
public static class Constants
{
    static readonly PerWorld<ScreenToOpen> screenToOpen = new();
    static readonly PerWorld<bool> isEvent = new();
    static readonly PerWorld<int> launchCount = new();
    static readonly PerWorld<bool> shareKidsPopup = new();

    public static Themes ActiveTheme => Themes.ChocolateDay;

    /// <summary>It keeps its value when the gate closes.</summary>
    public static ScreenToOpen _ScreenToOpen { get => screenToOpen.Value; set => screenToOpen.Value = value; }

    /// <summary>How often the gate was passed in this run on the way to settings, apps or shop.</summary>
    public static int LaunchCount { get => launchCount.Value; set => launchCount.Value = value; }

    /// <summary>Set by the gate; the settings page clears it when it has asked the family to tell a friend.</summary>
    public static bool isShareKidsPopupOn { get => shareKidsPopup.Value; set => shareKidsPopup.Value = value; }

    /// <summary>An event brings the sticker board early. Off unless a release switches it on.</summary>
    public static bool isSpawnSpecialScreenForEvent { get => isEvent.Value; set => isEvent.Value = value; }

    public static bool GetRandomBoolean => World.Current.Random.Range(0, 2) == 0;
}
