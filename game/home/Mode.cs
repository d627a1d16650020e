using System.Reflection;

namespace Orlenta.Home;

/// <summary>One of the games a child can start, with all that the home screen and the choosers know about it.</summary>
/// <param name="Screen">Its file under "Prefab/UIScreens/".</param>
/// <param name="Chooser">The screen that offers it; none for a game with a coach of its own.</param>
/// <param name="VisibleKey">Its switch among the child's visible modes; none for a game that can't be hidden.</param>
public sealed record Mode(string Screen, string? Chooser, ChildFlag? VisibleKey)
{
    public const string SpellingChooser = "SpellingMode", WordFamilyChooser = "CVCWordsMode";

    public static readonly Mode
        Learning = new("Learning", SpellingChooser, VisibleMode.Learning),
        FillTheBlank = new("FillTheBlank", SpellingChooser, VisibleMode.FillTheBlanks),
        Tracing = new("Tracing", SpellingChooser, VisibleMode.Tracing),
        RhymingWords = new("RhymingWords", SpellingChooser, VisibleMode.RhymingWords) { OpenedKey = Device.OpenedRhymes },
        WordSentences = new("WordSequenceGameMode_GamePlay", SpellingChooser, VisibleMode.WordSentences)
        { Pack = ContentPack.WordSequence, OpenedKey = Device.OpenedWordSequence },
        Fish = new("FishingMode_GamePlay", SpellingChooser, VisibleMode.Fish)
        { Pack = ContentPack.Fishing, OpenedKey = Device.OpenedFishing, StartDelay = 0.5f },
        EggAndDino = new("EggAndDinoMode_GamePlay", SpellingChooser, VisibleMode.EggAndDino)
        { Pack = ContentPack.EggAndDino, OpenedKey = Device.OpenedEggAndDino },
        FlashCards = new("FlashCardsMode", SpellingChooser, VisibleMode.FlashCards) { OpenedKey = Device.OpenedFlashCards },
        LearnToSpellEasy = new("LearnToSpellEasyGameMode", WordFamilyChooser, VisibleMode.SpellCVC) { StartsAtOnce = true },
        LearnToSpellMedium = new("LearnToSpellMediumGameMode", WordFamilyChooser, VisibleMode.BuildWordCVC) { StartsAtOnce = true },
        FillInTheBlankCVC = new("FillInTheBlankGameMode", WordFamilyChooser, VisibleMode.FillTheBlanksCVC),
        Bubble = new("BubbleGameMode", WordFamilyChooser, VisibleMode.BubbleCVC),
        MemoryCard = new("MemoryCardGameMode", WordFamilyChooser, VisibleMode.MemoryCardCVC),
        CVCCWords = new("CVCCWordsMode_GamePlay", WordFamilyChooser, VisibleMode.CVCCWords)
        { Pack = ContentPack.CVCCWords, OpenedKey = Device.OpenedCVCCWords },
        Bingo = new("BingoGameMode", WordFamilyChooser, VisibleKey: null),
        DigraphsRocket = new("DiagraphsRocketMode_Gameplay", Chooser: null, VisibleMode.DigraphsRocket)
        { Pack = ContentPack.DigraphsRocket, OpenedKey = Device.OpenedDigraphsRocket };

    /// <summary>The content pack it arrives in.</summary>
    public ContentPack? Pack { get; private init; }

    /// <summary>Whether it was ever played; until then it wears a "new" badge.</summary>
    public DeviceFlag? OpenedKey { get; private init; }

    /// <summary>So soon after the press that no second click is to be heard.</summary>
    public bool StartsAtOnce { get; private init; }

    /// <summary>From the chooser's click until the leaves begin to close.</summary>
    public float StartDelay { get; private init; }

    public static Mode FromText(string name) =>
        typeof(Mode).GetField(name, BindingFlags.Public | BindingFlags.Static)?.GetValue(null) as Mode
        ?? throw new FormatException(
            $"there is no mode \"{name}\"{Spelling.Help(name, typeof(Mode).GetFields().Select(field => field.Name))}");

    public override string ToString() => Screen;
}
