/*
 * Declares the keys of a child's document, not the values: each ChildFlag, ChildNumber or
 * ChildText carries a ChildEntry with branch, name, attribute and first value. A flag's Value goes
 * through xdocument_handling.StudentData, so it answers for the current child and changes with
 * her. StoredKeys finds the public fields of these classes by reflection, collects their entries
 * for the documents, and resolves flag and number texts such as "VisibleMode.Fish" by field name.
 * A new key therefore needs only a public field, but a new class must also be listed in
 * StoredKeys.tables.
 */
namespace Orlenta.Data;

// Every single value of a child's document. What a child gathers, such as stickers, is in ChildDocument.Records.cs.

/// <summary>What a grown-up chooses for the child.</summary>
public static class ChildSetting
{
    /// <summary>
    /// Has to stand above the keys that use it: static fields are initialised in the order of the
    /// text, and a key placed earlier would be built with a null branch.
    /// </summary>
    internal static readonly string[] Branch = ["SettingMenu", "Setting"];

    /// <summary>
    /// The first value is stored as its word, so Hint begins as "true" but HasCapitalLetters, which
    /// begins with no, as "small". Existing documents hold these words, so they can't be changed
    /// here alone.
    /// </summary>
    public static readonly ChildFlag
        ForceToOrder = new(Branch, "ForceToOrder", true),
        BackgroundSound = new(Branch, "BackgroundSound", true),
        LetterSound = new(Branch, "LetterSound", true),
        PhonicSound = new(Branch, "PhonicSound", true),
        Hint = new(Branch, "Hint", true),
        GenerateReport = new(Branch, "GenerateReport", true),
        HasCapitalLetters = new(Branch, "LetterStyle", false, yes: "capital", no: "small");

    /// <summary>Whether a finished word is said again, letter by letter.</summary>
    public static readonly ChildFlag IsPlayLetSayAgain = new(ChildPreference.Branch, "IsPlayLetSayAgain", true, yes: "0", no: "1");
}

/// <summary>The games that the choosers offer.</summary>
public static class VisibleMode
{
    /// <summary>
    /// Gives the path SettingMenu, Setting, VisibleMode. It follows ChildSetting.Branch, so a
    /// change there moves these keys too.
    /// </summary>
    static readonly string[] branch = [.. ChildSetting.Branch, "VisibleMode"];

    /// <summary>
    /// Field name and stored name are independent: a screen file writes "VisibleMode.Fish", while
    /// the document has "FishMode".
    /// </summary>
    public static readonly ChildFlag
        Tracing = new(branch, "Tracing", true),
        Learning = new(branch, "Learning", true),
        FillTheBlanks = new(branch, "FillTheBlanks", true),
        RhymingWords = new(branch, "RhymingWordsMode", true),
        WordSentences = new(branch, "WordSentences", true),
        Fish = new(branch, "FishMode", true),
        EggAndDino = new(branch, "EggAndDinoMode", true),
        FlashCards = new(branch, "FlashCardsMode", true),
        CVCWord = new(branch, "CVCWord", true),
        SpellCVC = new(branch, "SpellCVCMode", true),
        BuildWordCVC = new(branch, "BuildWordCVCMode", true),
        FillTheBlanksCVC = new(branch, "FillTheBlanksCVCMode", true),
        BubbleCVC = new(branch, "BubbleCVCMode", true),
        MemoryCardCVC = new(branch, "MemoryCardCVCMode", true),
        CVCCWords = new(branch, "CVCCWordsMode", true),
        DigraphsRocket = new(branch, "DiagraphsRocket", true);
}

public static class ChildPreference
{
    internal static readonly string[] Branch = ["Prefference"];

    public static readonly ChildText
        SelectedVowels = new(Branch, "SelectedVowels", "a,e,i,o,u", "Value"),
        NameOnCertificates = new(Branch, "CertificateChildName", "", "Value");

    // Buttons of the home screen.
    public static readonly ChildFlag
        HidesFamily = Flag("moreappsOnOFF"),
        HidesStory = Flag("OurStoryOnOFF"),
        HidesVideos = Flag("IsYouTubebtn"),
        HidesRooms = Flag("isZibboRoom"),
        HidesShop = Flag("ShopIconOnOFF");

    // What the child has been shown.
    public static readonly ChildFlag
        HasSeenCertificates = Flag("isCertificateOpen"),
        KnowsBalloons = Flag("Balloonhelp"),
        KnowsBingo = Flag("IsBingoFirstTimeHelp"),
        KnowsMemoryCards = Flag("IsMemoryCardHelp"),
        KnowsFishing = Flag("isFishingModeHelp"),
        KnowsDigraphsRocket = Flag("isDiagraphsRocketModeHelp"),
        KnowsCVCCWords = Flag("isCVCCWordsModeHelp"),
        KnowsEggAndDino = Flag("isEggAndDinoModeHelp"),
        KnowsFlashCards = Flag("isFlashCardsModeHelp"),
        CVCModeBadge = Flag("CVCModeBadge");

    // Where a game goes on, and how often it was played.
    public static readonly ChildNumber
        BingoIndex = new(Branch, "BingoModeCurrentIndex", "Value"),
        MemoryCardIndex = new(Branch, "MemoryCardCurrentIndex", "Value"),
        FishingIndex = new(Branch, "FishModeQuestionCompleteCount", "Value"),
        CVCCWordsVisits = new(Branch, "CVCCWordsModeLaunchSessionCount", "Value"),
        EggAndDinoVisits = new(Branch, "EggAndDinoModeLaunchSessionCount", "Value");

    // Copies of two settings, for what reads them here.
    internal static readonly ChildFlag MusicCopy = Flag("isMusicEnabled"), SoundCopy = Flag("isSoundEnabled");

    /// <summary>
    /// Begins as "0" under the attribute "Value". XML names are case-sensitive, so this is another
    /// attribute than the "value" that a ChildFlag gets by default. MusicCopy and SoundCopy are
    /// made here too, but being internal they are missed by StoredKeys, and have neither an entry
    /// in its list nor a name for screen files.
    /// </summary>
    static ChildFlag Flag(string name) => new(Branch, name, false, yes: "1", no: "0", attribute: "Value");
}

public static class ChildScore
{
    internal static readonly string[] Branch = ["SettingMenu", "Score"];

    /// <summary>
    /// Each begins at "0". Unlike a ChildFlag, a ChildNumber has no Value of its own: it only
    /// describes the place in the document.
    /// </summary>
    public static readonly ChildNumber
        Montessori = new(Branch, "Montessori"),
        Learning = new(Branch, "Learning"),
        FillTheBlank = new(Branch, "FillTheBlank"),
        FinalScore = new(Branch, "FinalScore"),
        StickerScore = new(Branch, "StickerScore"),
        GiftScore = new(Branch, "GiftScore"),
        LearnToSpellCount = new(Branch, "LearnToSpellCount"),
        LearnToSpellMediumCount = new(Branch, "LearnToSpellMediumCount"),
        LearnToSpellHelpShow = new(Branch, "LearnToSpellHelpShow"),
        FillBlankCVCCount = new(Branch, "FillBlankCVCCount"),
        FillBlankCVCHelpShow = new(Branch, "FillBlankCVCHelpShow");
}

/// <summary>True while the game's instruction hand is still to be shown.</summary>
public static class FirstHelp
{
    /// <summary>
    /// These share the branch of the scores, so the ending "Help" is what keeps LearningHelp apart
    /// from the number Learning.
    /// </summary>
    public static readonly ChildFlag
        Montessori = new(ChildScore.Branch, "MontessoriHelp", true),
        Learning = new(ChildScore.Branch, "LearningHelp", true),
        FillTheBlank = new(ChildScore.Branch, "FillTheBlankHelp", true);
}
