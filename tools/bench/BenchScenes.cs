namespace Orlenta.Tools;

/// <summary>Moments of the game that take some playing to reach. A new one is one more line.</summary>
static class BenchScenes
{
    static readonly Dictionary<string, Func<WorldSetup, GameDriver>> scenes = new()
    {
        ["loading"] = setup => GameDriver.AtLoading(setup),
        ["home"] = setup => GameDriver.AtHome(setup),
        ["word-round"] = setup => Playing(setup, Mode.Learning),
        ["celebration"] = setup => Spelling(setup, words: 1, pressesNext: false),
        ["ride"] = setup => Spelling(setup, words: 1, pressesNext: true),
        ["rhymes"] = setup => Starting(setup, Mode.RhymingWords, game => game.WaitForBubbles()),
        ["fishing"] = Fishing,
        ["fishing-fun"] = HavingFun,
        ["rocket"] = setup => Starting(setup, Mode.DigraphsRocket, game => game.WaitForBalloon()),
        ["rocket-flight"] = setup => Starting(setup, Mode.DigraphsRocket, game => { game.FillTank(); game.Wait(7); }),
        ["sentences"] = setup => Sentence(setup, game => { }),
        ["sentences-run"] = setup => Sentence(setup, game => { game.MakeSentence(); game.Wait(4.5); }),
        ["letters-easy"] = setup => Playing(setup, Mode.LearnToSpellEasy, game => game.FinishBoard()),
        ["letters-medium"] = setup => Playing(setup, Mode.LearnToSpellMedium, game => { game.FinishBoard(); game.Wait(4); }),
        ["letters-fill"] = setup => Playing(setup, Mode.FillInTheBlankCVC, game => game.FinishBoard()),
        ["cards"] = setup => Starting(setup, Mode.FlashCards, game => { game.WaitForCard(); game.Press("btn_Next"); }),
        ["train"] = setup => Starting(setup, Mode.CVCCWords, game => game.Wait(4)),
        ["train-word"] = setup => Starting(setup, Mode.CVCCWords, game => { game.LoadTrain(); game.Wait(3); }),
        ["memory-cards"] = setup => Starting(setup, Mode.MemoryCard, game => game.FindPairs()),
        ["bingo"] = setup => Starting(setup, Mode.Bingo, game => { game.WinBingo(); game.Wait(5); }),
        ["balloons"] = setup => Starting(setup, Mode.Bubble, game => { game.PopBalloon(); game.Wait(8); }),
        ["eggs"] = setup => Starting(setup, Mode.EggAndDino, game => game.OpenPiece()),
        ["good-job"] = setup => Spelling(setup, words: 2, pressesNext: true),
        ["grown-up-gate"] = AtGate,
        ["collection"] = Collection,
        ["settings"] = Settings,
        ["film"] = Film,
        ["certificate-earned"] = CertificateEarned,
        ["sticker-board"] = setup => Rewarded(setup, word: 4, seconds: 3),
        ["house-walk"] = setup => AtFriends(setup, "Walk"),
        ["friends-dance"] = setup => AtFriends(setup, "Dance_"),
        ["parade"] = setup => Rewarded(setup, word: 8, seconds: 6),
        ["garden-scroll"] = GardenScroll,
        ["garden-car"] = GardenCar,
        ["garden-painting"] = GardenPainting,
    };

    public static string[] Names => [.. scenes.Keys];

    /// <summary>One of these scenes, or else a screen or picture of that name.</summary>
    public static World Open(string name, Vector2 size) =>
        scenes.TryGetValue(name, out var reach) ? reach(new WorldSetup { ScreenSize = size }).World : Stage.Showing(name, size);

    static GameDriver AtGate(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        game.Open(ParentSectionScript.Screen);
        return game;
    }

    // He walks to his friends, introduces them, and dances with them when they are left alone.
    static GameDriver AtFriends(WorldSetup setup, string until)
    {
        var game = GameDriver.AtHome(setup.WithPackOf(StackManager.ScreenFolder + "ZibboRoomRewamp"));
        game.Open("ZibboRoomRewamp");
        game.Press("ZibboRoomBottompanel/FriendsDoor");
        game.WaitUntil(() => ZibboRoomAnimations.Instance.Zibbo.Figure.Current!.Name.Contains(until), atMost: 60);
        return game;
    }

    static GameDriver Playing(WorldSetup setup, Mode mode, Action<GameDriver>? goOn = null)
    {
        var game = GameDriver.AtHome(setup);
        game.Play(mode);
        goOn?.Invoke(game);
        return game;
    }

    // For games that have no letter board to wait for.
    static GameDriver Starting(WorldSetup setup, Mode mode, Action<GameDriver> goOn)
    {
        var game = GameDriver.AtHome(setup);
        game.StartMode(mode);
        goOn(game);
        return game;
    }

    static GameDriver HavingFun(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        game.StartFishing();
        game.CatchUntilFun();
        game.CatchAnything();
        return game;
    }

    static GameDriver Fishing(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        game.StartFishing();
        game.WaitForFish();
        return game;
    }

    static GameDriver Sentence(WorldSetup setup, Action<GameDriver> goOn)
    {
        var game = GameDriver.AtHome(setup);
        game.StartSentences();
        goOn(game);
        return game;
    }

    // A full album pops in, and is leafed through.
    static GameDriver Collection(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        foreach (var sticker in Collectible.Sticker.Numbers) game.Child.AddSticker(new(sticker, "Slot-1"), default);
        game.Open("StickerScreen");
        game.WaitForGate();
        game.Press("Cabinet/Sticker");
        var pager = game.World.First<Pager>()!;
        for (var turn = 1; turn < pager.Stops.Length; turn++)
            pager.After(0.2f + turn * 0.85f, () => pager.TakesArrow(Direction.Right));
        return game;
    }

    // The list scrolls from end to end.
    static GameDriver Settings(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        game.Open(ParentMenu.Screen);
        game.WaitForGate();
        game.Press("Btn_Settings");
        game.Wait(1);
        var list = game["SettingScroll/List"].Need<ScrollList>();
        list.Object.Feed(3, share => list.ScrollTo(new(0, 1 - share))).Rounds(-1, Repeat.BackAndForth);
        return game;
    }

    static GameDriver Film(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup);
        game.Open("OurStory_Video");
        game.WaitUntil(() => game.World.First<FilmPlayer>()!.IsPlaying);
        return game;
    }

    static GameDriver CertificateEarned(WorldSetup setup) => Playing(setup, Mode.Learning, game =>
    {
        CertificatesManager.Instance.isDirectUnlockCertificate = true;
        game.Spell();
        game.PressNext();
    });

    static GameDriver Rewarded(WorldSetup setup, int word, double seconds)
    {
        var game = GameDriver.AtHome(setup);
        foreach (var earlier in PictureTable.Tracing.Words().Take(word - 1)) game.Child.CollectWord(earlier);
        game.FinishWord(word);
        game.Wait(seconds);
        return game;
    }

    static GameDriver InGarden(WorldSetup setup)
    {
        var game = GameDriver.AtHome(setup.WithPackOf(StackManager.ScreenFolder + "NewActivityCC"));
        game.Open("NewActivityCC");
        game.WaitUntil(() => game.World.All<GardenFriend>().All(friend => friend.CurrentStatus == Status.Idle));
        return game;
    }

    // From one end to the other in the time that is measured.
    static GameDriver GardenScroll(WorldSetup setup)
    {
        var game = InGarden(setup);
        var garden = BackGroundMoving.Instance;
        garden.ViewX = 0;
        garden.ScrollTo(garden.LastX, 5);
        return game;
    }

    // Round and round, once a second.
    static GameDriver GardenPainting(WorldSetup setup)
    {
        const float Radius = 150;
        var game = InGarden(setup);
        BackGroundMoving.Instance.ViewX = 4700;
        game.Wait(0.1);
        var board = game["_texturePainter"];
        var middle = board.StageBounds.Middle;
        game.Hold(middle);
        board.Feed(1, share => game.World.Touches.Move(Touch.Mouse, game.World.ToWindow(middle + Radius * OnCircle(share))))
            .Ease(Ease.Linear).Rounds(Tween.Endless);
        return game;

        static Vector2 OnCircle(float share) => new(MathF.Cos(share * MathF.Tau), MathF.Sin(share * MathF.Tau));
    }

    static GameDriver GardenCar(WorldSetup setup)
    {
        var game = InGarden(setup);
        game.World.First<CarActivity>()!.EnterState(game.World.First<GardenFriend>()!);
        game.Wait(1);
        return game;
    }

    static GameDriver Spelling(WorldSetup setup, int words, bool pressesNext)
    {
        var game = Playing(setup, Mode.Learning);
        for (var word = 1; word <= words; word++)
        {
            game.Spell();
            if (word < words || pressesNext) game.PressNext();
        }
        return game;
    }
}
