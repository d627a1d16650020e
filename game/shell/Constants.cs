namespace Orlenta;

/// <summary>What the grown-up gate does after a right answer.</summary>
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
    /// <summary>The free megabytes a content pack needs.</summary>
    public const float storageReuiredZibboGarden = 500;

    static readonly PerWorld<ScreenToOpen> screenToOpen = new();

    public static Themes ActiveTheme => Themes.ChocolateDay;

    /// <summary>Set right before the grown-up gate is opened.</summary>
    public static ScreenToOpen _ScreenToOpen { get => screenToOpen.Value; set => screenToOpen.Value = value; }

    public static bool GetRandomBoolean => World.Current.Random.Range(0, 2) == 0;

    public static bool ISRunningLowMemory(float requiredSpace) => World.Current.Platform.FreeMegabytes < requiredSpace;
}
