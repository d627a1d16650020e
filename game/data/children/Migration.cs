using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>
/// Brings what an older version left up to date. Entries that a later version merely added need no step here: every
/// document is completed from the template when it is loaded.
/// </summary>
sealed class Migration(World world)
{
    public const string VersionKey = "CurrentGameVersionCode";

    const int ModesSplitIn = 39, NewReviewFlowIn = 34;
    const int LaunchesBeforeRating = 3, LaunchesAfterDislike = 7;

    // The device's flags that each version reset, so that what it brought is shown as new.
    static readonly (int Version, (string Key, int Value)[] Flags)[] News =
    [
        (39, [("IsNewUser", 0)]),
        (41, [("Sticker_Event", 1), ("StickerEventGamePlay", 10)]),
        (44, [("ISZibboGardenOpen", 0), ("isNewZibboRoomAvilable", 0)]),
        (47, [("IsNewPopupOpened", 0), ("WordSentencesOpen", 0), ("isWordSequenceGameModeOpened", 0)]),
        (48, [("isDiagraphsRocketModeOpened", 0)]),
        (49, [("isCVCCWordsModeOpened", 0)]),
        (50, [("Sticker_Event", 0)]),
        (51, [("isEggAndDinoModeOpened", 0)]),
        (52, [("isFlashCardsModeOpened", 0), ("IsNewUser", 0)]),
    ];

    readonly Preferences preferences = world.Preferences;
    readonly int storedVersion = world.Preferences.GetInt(VersionKey);

    /// <summary>Data from before there were profiles belongs to the current child.</summary>
    public void TakeOldData(ChildDocument child)
    {
        if (preferences.GetInt("IsPatch") != 0) return;
        foreach (var key in ((string[])["isMusicEnabled", "isSoundEnabled", "moreappsOnOFF"]).Where(preferences.Has))
        {
            child.TakeOldPreference(key, preferences.GetInt(key));
            preferences.Delete(key);
        }
        TakeOldFile("SettingMenu.xml", "Setting", child.MergeOldSettings);
        TakeOldFile("ReportCard.xml", "Report", child.MergeOldReport);
        preferences.SetInt("IsPatch", 1);
    }

    public void Update(ChildDocument child)
    {
        if (storedVersion < ModesSplitIn) child.SplitVisibleModes();
    }

    /// <summary>Comes last, so that a start that is cut short migrates again.</summary>
    public void Finish(int version)
    {
        foreach (var (key, value) in News.Where(news => storedVersion < news.Version).SelectMany(news => news.Flags))
            preferences.SetInt(key, value);
        if (storedVersion < NewReviewFlowIn) PatchReviewFlowData();
        if (preferences.GetInt("Vantrel") == 0)
        {
            foreach (var key in (string[])["MoreAppKidsClicked", "MoreAppParentClicked", "MoreAppAlertBtn"])
                preferences.Delete(key);
            preferences.SetInt("Vantrel", 1);
        }
        preferences.SetInt(VersionKey, version);
    }

    void TakeOldFile(string file, string branch, Action<XElement> merge)
    {
        if (XMLParser.ParseXML(world.Files.ReadText(file)) is { } old && old.Element(branch) != null)
        {
            merge(old);
            world.Files.Delete(file);
        }
        else
        {
            world.Files.SetAside(file);
        }
    }

    void PatchReviewFlowData()
    {
        const string ratingLaunch = "AutoLaunchStarRatingLaunchCount";
        if (storedVersion == 0)
        {
            preferences.SetInt(ratingLaunch, LaunchesBeforeRating);
            return;
        }
        // This launch has not been counted yet.
        var thisLaunch = preferences.GetInt(IntialHelpController.LaunchCountKey) + 1;
        if (preferences.GetInt("DisLikeCounter") > 0) preferences.SetInt(ratingLaunch, thisLaunch + LaunchesAfterDislike);
        else if (preferences.GetInt("RateUsDone") == 0) preferences.SetInt(ratingLaunch, thisLaunch + LaunchesBeforeRating);
        preferences.SetInt("RateFlowVersionCode", storedVersion);
    }
}
