using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>
/// Brings what an older version left up to date. Values that a later version merely added need no step here: every
/// document is completed when it is loaded.
/// </summary>
sealed class Migration(World world)
{
    const int ModesSplitIn = 39, NewReviewFlowIn = 34;
    const int LaunchesBeforeRating = 3, LaunchesAfterDislike = 7;

    readonly int storedVersion = Device.DataVersion.Value;

    /// <summary>Data from before there were profiles belongs to the current child.</summary>
    public void TakeOldData(ChildDocument child)
    {
        if (Device.IsUpToDate.Value || world.Files.IsUnread(child.File)) return;
        TakeOldPreference("isMusicEnabled", ChildSetting.BackgroundSound);
        TakeOldPreference("isSoundEnabled", ChildSetting.LetterSound);
        TakeOldPreference("moreappsOnOFF", ChildPreference.HidesFamily);
        TakeOldFile("SettingMenu.xml", "Setting", child.MergeOldSettings);
        TakeOldFile("ReportCard.xml", "Report", child.MergeOldReport);
        Device.IsUpToDate.Value = !world.Files.IsUnread("SettingMenu.xml") && !world.Files.IsUnread("ReportCard.xml");

        void TakeOldPreference(string name, ChildFlag flag)
        {
            if (!world.Preferences.Has(name)) return;
            child[flag] = world.Preferences.GetInt(name) == 1;
            world.Preferences.Delete(name);
        }
    }

    public void Update(ChildDocument child)
    {
        if (storedVersion < ModesSplitIn) child.SplitVisibleModes();
    }

    /// <summary>Comes last, so that a start that is cut short migrates again.</summary>
    public void Finish(int version)
    {
        ShowNews();
        if (storedVersion < NewReviewFlowIn) PatchReviewFlowData();
        if (!Device.IsRidOfOldKeys.Value)
        {
            foreach (var name in (string[])["MoreAppKidsClicked", "MoreAppParentClicked", "MoreAppAlertBtn"])
                world.Preferences.Delete(name);
            Device.IsRidOfOldKeys.Value = true;
        }
        // It must not get ahead of the documents either.
        if (storedVersion < version) world.Files.Flush();
        Device.DataVersion.Value = version;
    }

    // What each version brought is shown as new to a family that knew the one before.
    void ShowNews()
    {
        if (storedVersion < 39) Device.IsNewUser.Value = false;
        if (storedVersion < 41) Device.StickerEvents.Value = 10;
        if (storedVersion < 44) (Device.OpenedGarden.Value, Device.HasRooms.Value) = (false, 0);
        if (storedVersion < 47)
            Device.OpenedSpellingGames.Value = Device.OpenedSentences.Value = Device.OpenedWordSequence.Value = false;
        if (storedVersion < 48) Device.OpenedDigraphsRocket.Value = false;
        if (storedVersion < 49) Device.OpenedCVCCWords.Value = false;
        if (storedVersion < 50) Device.OpenedStickers.Value = false;
        if (storedVersion < 51) Device.OpenedEggAndDino.Value = false;
        if (storedVersion < 52) Device.OpenedFlashCards.Value = Device.IsNewUser.Value = false;
    }

    void TakeOldFile(string file, string branch, Action<XElement> merge)
    {
        if (world.Files.Recover(file, Parse) is not { } old) return;
        merge(old);
        world.Files.Delete(file);

        XElement? Parse(string text) =>
            XMLParser.ParseXML(text) is { } root && root.Element(branch) != null ? root : null;
    }

    void PatchReviewFlowData()
    {
        if (storedVersion == 0)
        {
            Device.RatingLaunch.Value = LaunchesBeforeRating;
            return;
        }
        // This launch has not been counted yet.
        var thisLaunch = Device.Launches.Value + 1;
        if (Device.Dislikes.Value > 0) Device.RatingLaunch.Value = thisLaunch + LaunchesAfterDislike;
        else if (!Device.HasRated.Value) Device.RatingLaunch.Value = thisLaunch + LaunchesBeforeRating;
        Device.VersionBeforeRating.Value = storedVersion;
    }
}
