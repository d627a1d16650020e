/*
 * Names the values kept in the preferences instead of a child's document, so they stay the same
 * when the child changes. Nothing is cached here: reading a key's Value asks the preferences of
 * World.Current, with the key's first value as the answer for a missing entry, and setting it
 * writes there. At the start xdocument_handling reads CurrentChild, fills in some keys on a first
 * run, and has Migration reset others according to DataVersion. StoredKeys resolves texts such as
 * "Device.IsNewUser" by field name, while the string in each key is its name in the preferences.
 */
namespace Orlenta.Data;

/// <summary>What the game remembers on this device, whoever plays.</summary>
public static class Device
{
    /// <summary>
    /// CurrentChild decides how the game starts: while it is empty, xdocument_handling treats the
    /// start as a first run. It is written again at every change of child and every rename,
    /// together with the saved list.
    /// </summary>
    public static readonly DeviceText
        CurrentChild = new("CurrentActiveFile"),
        WordListChecksum = new("CVCWordsChecksum"),
        FirstLaunchDate = new("AppLastOpenedDate"),
        LastOpenedDay = new("LastOpenedDay"),
        LoadingText = new("DisplayLoadingScreen"),
        Language = new("currentLocaleCode"),
        SpeechLanguage = new("getDeviceCodeforSpeech"),
        CertificatePictures = new("CertificateBundleDownloadDataDetails", "1"),
        Worksheets = new("WorksheetBundleDownloadDataDetails", "1");

    /// <summary>
    /// DataVersion reads as 0 when it was never stored. Migration takes it once, when it is
    /// constructed, and writes the new version as its last step, after flushing the files, so that
    /// an interrupted start migrates again. A first run stores the current version beforehand,
    /// which skips the steps for older data.
    /// </summary>
    public static readonly DeviceNumber
        DataVersion = new("CurrentGameVersionCode"),
        Launches = new("CurrentLaunchCountForInitalHelp"),
        ShopLaunches = new("Shop_CurrentLaunchCountForInitalHelp"),
        ShopStarts = new("CurrentLaunchCountForShop"),
        ShopButtonLaunches = new("ZibboFriendBtnShopIconLaunchCount"),
        GatePasses = new("LaunchCountUpdate"),
        GateQuestion = new("GrownUpNumtype"),
        StickerEvents = new("StickerEventGamePlay"),
        LastCertificate = new("lastUnlockCertificateIndex"),
        CertificatesGivenOut = new("CertificateInstaShowSessionCount"),
        SentencesMade = new("WordSequenceCompleteGamePlayed");

    /// <summary>
    /// IsUpToDate turns true only when neither old file is left unread; until then the old data is
    /// looked for at each start. IsRidOfOldKeys makes a deletion happen once: it clears the
    /// preferences behind OpenedKidsApps and OpenedParentsApps, which would otherwise be forgotten
    /// at every migration's end. SupportsVideo and IsModern are set to true whenever the store
    /// wakes, whatever was stored.
    /// </summary>
    public static readonly DeviceFlag
        IsNewUser = new("IsNewUser"),
        IsUpToDate = new("IsPatch"),
        IsRidOfOldKeys = new("Vantrel"),
        IsStoryPatched = new("isPatchForOurStoryVideo"),
        SupportsVideo = new("IsDeviceSupportVideo", true),
        IsModern = new("IsAndroidVersionAboveSix", true),
        HasLaunched = new("AppLaunchFirst"),
        HasNamedChildren = new("IsFirstTimeUserAdd"),
        HadWeeklyReset = new("WeekCount"),
        ShowsIntro = new("IsShowCharIntroOnLaunch", true),
        IsAirOff = new("isMusic"),
        HadSound = new("LastSoundStatus", true),
        HadMusic = new("LastMusicStatus", true),
        MirrorsRoom = new("ZibboRoomSwitch");

    // 1 until the welcome was opened, and 2 from then on.
    public static readonly DeviceNumber WelcomeStep = new("AppLaunchCountForHelp", 1);
    public static readonly DeviceFlag WasWelcomed = new("IsSystemLanguageDetectFlowShow");
    /// <summary>
    /// Worked out at each reading, so it can change during a run: a missing WelcomeStep reads as 1
    /// and gives true, a stored 2 gives false. It is a property, and StoredKeys looks only at
    /// fields, so a screen file can't name it.
    /// </summary>
    public static bool IsFirstStart => WelcomeStep.Value == 1;

    // What was explained once.
    public static readonly DeviceFlag
        KnowsKeyboard = new("IsKeyboardHelpShown"),
        SawVideoInvitation = new("IsYouTubeVideoWatched"),
        KnowsVowelLists = new("IsHelpForSelectVowel"),
        KnowsRhymes = new("RhymingWordsFirstLaunch"),
        HasFished = new("isFishingModeOpen"),
        KnowsCertificates = new("isOnceCertificateHelpShow"),
        KnowsCarrying = new("IsIntroHandhelp"),
        KnowsDuster = new("DusterHelp"),
        KnowsDigraphs = new("isFirstLevel"),
        HasTouchedZibbo = new("ZibboTouch");

    // What was opened, and so is no longer shown as new.
    public static readonly DeviceFlag
        OpenedSpellingGames = new("IsNewPopupOpened"),
        OpenedRhymes = new("RhymingWordOpen"),
        OpenedSentences = new("WordSentencesOpen"),
        OpenedWordSequence = new("isWordSequenceGameModeOpened"),
        OpenedFishing = new("isFishModeOpened"),
        OpenedEggAndDino = new("isEggAndDinoModeOpened"),
        OpenedFlashCards = new("isFlashCardsModeOpened"),
        OpenedCVCCWords = new("isCVCCWordsModeOpened"),
        OpenedDigraphsRocket = new("isDiagraphsRocketModeOpened"),
        OpenedStickers = new("Sticker_Event"),
        OpenedWhyFree = new("WhyItsFreeBadgeAnim"),
        BeginsWithMessage = new("LeftPanel", true),
        OpenedStoryPages = new("AppLaunchCountForOurHelpStory"),
        PressedShopButton = new("ZibboFriendBtnShopIconEverClicked"),
        OpenedKidsApps = new("MoreAppKidsClicked"),
        OpenedParentsApps = new("MoreAppParentClicked"),
        OpenedRooms = new("isnewZibboRoomOpened"),
        OpenedRoomsEvent = new("isZibboGardenEventOpen"),
        EnteredRooms = new("ZibboRoomOpen"),
        OpenedGarden = new("ISZibboGardenOpen"),
        OpenedWorksheets = new("IsWorksheetScreenOpen");

    // The menu for grown-ups.
    public static readonly DeviceNumber
        MenuOpenings = new("SettingPanelLaunchCount"),
        NextAutomaticStars = new("NextAutoStarPopUpLaunchCount"),
        ShopVisits = new("ShopOpenCount"),
        ShopLaunchForNews = new("EnableShopBadgeCount");

    /// <summary>
    /// The strings are the keys on devices already in use. Respelling one, even "FollowInsatahand",
    /// would leave the stored yes behind and read as false.
    /// </summary>
    public static readonly DeviceFlag
        OpenedSettings = new("IsSettingScreenOpenAnyTime"),
        OpenedChildren = new("DoesAddBtnClickedOnce"),
        OpenedShopTab = new("ShopScreenClicked"),
        FollowsUs = new("FollowInsatahand");

    // A certificate of this run that is still to be announced, in the word game and on the home screen.
    public static readonly DeviceFlag
        HasCertificateForGame = new("isCertificateUnlockPopupShow"),
        HasCertificateForHome = new("isCertificateUnlockMaskPopupShow");

    // Asking for stars.
    public static readonly DeviceNumber
        RatingLaunch = new("AutoLaunchStarRatingLaunchCount"),
        Dislikes = new("DisLikeCounter"),
        GivenStars = new("GivenNumberOfStar"),
        StarQuestions = new("AlternateAnimation"),
        VersionBeforeRating = new("RateFlowVersionCode");

    /// <summary>
    /// HasRated matters to Migration only when Dislikes is 0. With 10 launches counted, this one is
    /// the 11th: any dislike sets RatingLaunch to 11 + 7 = 18, none and no rating to 11 + 3 = 14,
    /// and none with a rating leaves it as it is.
    /// </summary>
    public static readonly DeviceFlag
        HasRated = new("RateUsDone"),
        HasGivenFewStars = new("FromCallAtFive"),
        HasReviewed = new("IsReviewFlowCompleted"),
        IsReviewDue = new("ShouldShowNativeReview"),
        WasAskedAfterPrint = new("IsStarReviewAfterPrintFlowCompleted"),
        WasAskedAfterStory = new("IsStarReviewAfterOurstoryFlowCompleted");

    // Packs: 1 once one has arrived. The speech pack has -1 while it was only asked for.
    public static readonly DeviceNumber
        HasSpeech = new("IsSpeechBundleDownloaded"),
        HasRooms = new("isNewZibboRoomAvilable"),
        HasGarden = new("IsZibbogardenDownloaded"),
        HasFishing = new("isFishModeAvilable"),
        HasWordSequence = new("isWordSequenceGameModeAvilable"),
        HasEggAndDino = new("isEggAndDinoModeAvilable"),
        HasDigraphsRocket = new("isDiagraphsRocketModeAvilable"),
        HasCVCCWords = new("isCVCCWordsModeAvilable");
}
