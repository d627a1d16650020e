namespace Orlenta.Tools;

/// <summary>
/// A round of each game, as a quick child plays it, and a visit to every other place where something is said. A new one is one
/// more line.
/// </summary>
public static class Rounds
{
    static readonly Dictionary<string, Action<GameDriver>> rounds = new()
    {
        ["launch"] = GreetAtLagoon,
        ["welcome"] = HearMessages,
        ["learning"] = game => Spell(game, Mode.Learning),
        ["tracing"] = game => Spell(game, Mode.Tracing),
        ["easy"] = game => Spell(game, Mode.LearnToSpellEasy),
        ["medium"] = game => Spell(game, Mode.LearnToSpellMedium),
        ["fill"] = game => Spell(game, Mode.FillInTheBlankCVC),
        ["rhymes"] = FindRhymes,
        ["memory"] = FindPairs,
        ["bingo"] = WinBingo,
        ["balloons"] = PopBalloons,
        ["cards"] = ReadCards,
        ["train"] = LoadTwoTrains,
        ["fishing"] = Fish,
        ["eggs"] = OpenEggs,
        ["rocket"] = FlyRocket,
        ["sentences"] = MakeSentences,
        ["certificate"] = EarnCertificate,
        ["stickers"] = LookAtStickers,
        ["house"] = VisitHouse,
        ["garden"] = VisitGarden,
    };

    // All others begin at home.
    static readonly Dictionary<string, Func<GameDriver>> beginnings = new()
    {
        ["launch"] = static () => GameDriver.AtLoading(),
        ["welcome"] = static () => GameDriver.InMainScene(null, ("AppLaunchCountForHelp", 1)),
    };

    public static IEnumerable<string> Names => rounds.Keys;

    public static Round Play(string name)
    {
        if (!rounds.TryGetValue(name, out var play))
            throw new FormatException($"there is no game \"{name}\"; choose from {string.Join(", ", Names)}");
        var game = beginnings.GetValueOrDefault(name, static () => GameDriver.AtHome())();
        var round = new Round(game);
        play(game);
        return round;
    }

    // The four friends greet, then Zibbo and Obbi in turn.
    static void GreetAtLagoon(GameDriver game)
    {
        game.WaitFor("Rabbit", atMost: 60);
        game.Wait(8);
    }

    static void HearMessages(GameDriver game)
    {
        game.WaitFor("OurImpactTab");
        game.WaitForGate();
        game.Press("btnNext");
        game.Wait(1.5);
        game.Drag(game["OurstoryTab/Body"], new Vector2(-300, 0));
        game.Wait(1.5);
        game.Press("Sound_1");
        game.Wait(20);
    }

    // The second board comes with a ride, and is celebrated in the other way.
    static void Spell(GameDriver game, Mode mode)
    {
        game.Play(mode);
        game.FinishBoard();
        game.PressNext();
        game.FinishBoard();
        game.WaitForNext();
    }

    // Zibbo asks again and again while a child thinks.
    static void Fish(GameDriver game)
    {
        game.StartFishing();
        game.CatchWord();
        game.CatchLetter();
        game.Wait(5);
    }

    static void EarnCertificate(GameDriver game)
    {
        CertificatesManager.Instance.isDirectUnlockCertificate = true;
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        game.Wait(5);
    }

    static void LookAtStickers(GameDriver game)
    {
        game.Press("Btn_GiftCollection");
        game.Wait(4);
    }

    static void VisitGarden(GameDriver game)
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Garden));
        game.Open("NewActivityCC");
        game.Wait(25);
    }

    // The child already plays with their things while Zibbo introduces his friends and his family, and while they answer.
    static void VisitHouse(GameDriver game)
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Rooms));
        game.Open("ZibboRoomRewamp");
        (string, string, string[])[] visits =
        [
            ("ZibboRoomBottompanel/FriendsDoor", "SmallCar", ["Obbi", "Fenna", "Pembo"]),
            ("FrinedsRoomBottompanel/FamilyDoor", "Clock", ["Father", "Mother"]),
        ];
        foreach (var (door, toy, friends) in visits)
        {
            game.Press(door);
            game.Wait(10);
            game.Press(toy);
            game.Wait(14);
            foreach (var friend in friends)
            {
                game.Press(toy);
                game.Press($"{friend}/Tap");
                game.Wait(5);
            }
        }
    }

    // She begins just before Zibbo explains the game. Later she thinks, and hears it again.
    static void FindRhymes(GameDriver game)
    {
        game.StartMode(Mode.RhymingWords);
        game.WaitForBubbles();
        game.Wait(0.4);
        game.FindRhymes();
        game.PressNext();
        game.Wait(60);
        game.FindRhymes();
        game.WaitForNext();
    }

    static void FindPairs(GameDriver game)
    {
        game.StartMode(Mode.MemoryCard);
        game.FindPairs();
        game.FindPairs();
        game.WaitForNext();
    }

    // A new child thinks about each word until the hint comes.
    static void WinBingo(GameDriver game)
    {
        game.StartMode(Mode.Bingo);
        game.WinBingo();
        game.PressNext();
        game.WaitForCall();
        game.Wait(40);
    }

    // With misses enough to hear the instruction again.
    static void PopBalloons(GameDriver game)
    {
        game.StartMode(Mode.Bubble);
        game.PopBalloon();
        game.Wait(40);
        game.FinishBalloons();
        game.WaitForNext();
    }

    // Up to the praise for the fourth word.
    static void ReadCards(GameDriver game)
    {
        game.StartMode(Mode.FlashCards);
        for (var word = 0; word < 4; word++)
        {
            game.WaitForCard();
            game.Press("btn_Next");
        }
        game.WaitForCard();
        game.Wait(3);
    }

    // With a wrong try, and a pause in which the word is said again.
    static void OpenEggs(GameDriver game)
    {
        game.StartMode(Mode.EggAndDino);
        game.TapWrongPiece();
        game.WaitForPieces();
        game.Wait(60);
        for (var word = 0; word < 3; word++) game.OpenPiece();
        game.Wait(14);
    }

    // Zibbo explains, and two sentences are read out.
    static void MakeSentences(GameDriver game)
    {
        game.StartSentences("4LetterWord");
        game.MakeSentence();
        game.Wait(5);
        game.MakeSentence();
        game.Wait(10);
    }

    // With a pause in which Zibbo says what to tap, and the next lesson.
    static void FlyRocket(GameDriver game)
    {
        game.StartMode(Mode.DigraphsRocket);
        game.TapRightBalloon();
        game.Wait(15);
        game.TapRightBalloon();
        game.Wait(20);
        game.FillTank();
        game.Wait(40);
    }

    // With a wrong try and the driver's instruction; the second child is slow.
    static void LoadTwoTrains(GameDriver game)
    {
        game.StartMode(Mode.CVCCWords);
        game.WaitForTrain();
        game.Wait(4);
        game.LoadLetter('a', 0);
        game.Wait(1);
        game.LoadTrain();
        game.Wait(5);
        game.WaitForTrain();
        game.Wait(20);
        game.LoadTrain();
        game.Wait(12);
    }
}
