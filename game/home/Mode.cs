using System.Reflection;

namespace Orlenta.Home;

/// <summary>One of the games a child can start, with all that the home screen and the choosers know about it.</summary>
/// <param name="Screen">Its file under "Prefab/UIScreens/".</param>
/// <param name="Chooser">The screen that offers it; none for a game with a coach of its own.</param>
/// <param name="VisibleKey">Its switch among the child's visible modes; none for a game that can't be hidden.</param>
public sealed record Mode(string Screen, string? Chooser, string? VisibleKey)
{
    public const string SpellingChooser = "SpellingMode", WordFamilyChooser = "CVCWordsMode";

    public static readonly Mode
        Learning = new("Learning", SpellingChooser, "Learning"),
        FillTheBlank = new("FillTheBlank", SpellingChooser, "FillTheBlanks"),
        Tracing = new("Tracing", SpellingChooser, "Tracing"),
        RhymingWords = new("RhymingWords", SpellingChooser, "RhymingWordsMode") { OpenedKey = "RhymingWordOpen" },
        WordSentences = new("WordSequenceGameMode_GamePlay", SpellingChooser, "WordSentences")
            { Pack = ContentPack.WordSequence, OpenedKey = "isWordSequenceGameModeOpened" },
        Fish = new("FishingMode_GamePlay", SpellingChooser, "FishMode")
            { Pack = ContentPack.Fishing, OpenedKey = "isFishModeOpened" },
        EggAndDino = new("EggAndDinoMode_GamePlay", SpellingChooser, "EggAndDinoMode")
            { Pack = ContentPack.EggAndDino, OpenedKey = "isEggAndDinoModeOpened" },
        FlashCards = new("FlashCardsMode", SpellingChooser, "FlashCardsMode") { OpenedKey = "isFlashCardsModeOpened" },
        LearnToSpellEasy = new("LearnToSpellEasyGameMode", WordFamilyChooser, "SpellCVCMode"),
        LearnToSpellMedium = new("LearnToSpellMediumGameMode", WordFamilyChooser, "BuildWordCVCMode"),
        FillInTheBlankCVC = new("FillInTheBlankGameMode", WordFamilyChooser, "FillTheBlanksCVCMode"),
        Bubble = new("BubbleGameMode", WordFamilyChooser, "BubbleCVCMode"),
        MemoryCard = new("MemoryCardGameMode", WordFamilyChooser, "MemoryCardCVCMode"),
        CVCCWords = new("CVCCWordsMode_GamePlay", WordFamilyChooser, "CVCCWordsMode")
            { Pack = ContentPack.CVCCWords, OpenedKey = "isCVCCWordsModeOpened" },
        Bingo = new("BingoGameMode", WordFamilyChooser, VisibleKey: null),
        DigraphsRocket = new("DiagraphsRocketMode_Gameplay", Chooser: null, "DiagraphsRocket")
            { Pack = ContentPack.DigraphsRocket, OpenedKey = "isDiagraphsRocketModeOpened" };

    /// <summary>The content pack it arrives in.</summary>
    public ContentPack? Pack { get; private init; }

    /// <summary>The preference that is 1 once it was played; until then it wears a "new" badge.</summary>
    public string? OpenedKey { get; private init; }

    public bool IsBuilt => StackManager.IsBuilt(Screen);

    public static Mode FromText(string name) =>
        typeof(Mode).GetField(name, BindingFlags.Public | BindingFlags.Static)?.GetValue(null) as Mode
        ?? throw new FormatException($"there is no mode \"{name}\"");

    public override string ToString() => Screen;
}
