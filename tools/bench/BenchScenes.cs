/*
 * Brings a game to a chosen moment by driving it through GameDriver, and returns its world ready
 * for further steps. Open looks a name up in the table and falls back to Stage.Showing for screens
 * and pictures. Most entries go through FromHome, which starts a game at home and then runs the
 * entry's actions. Several helpers finish by starting movement that plays on in the steps the
 * caller takes afterwards, so what they schedule is part of the scene.
 */
namespace Orlenta.Tools;

/// <summary>Moments of the game that take some playing to reach. A new one is one more line.</summary>
static class BenchScenes
{
    /// <summary>
    /// Each value is a function, so listing the names starts no game. Names are matched exactly,
    /// case included, and one found here hides a screen or picture of the same name.
    /// </summary>
    static readonly Dictionary<string, Func<WorldSetup, GameDriver>> scenes = new()
    {
        ["loading"] = setup => GameDriver.AtLoading(setup),
        ["home"] = FromHome(game => { }),
        ["word-round"] = FromHome(game => game.Play(Mode.Learning)),
        ["celebration"] = FromHome(game => Spell(game, words: 1, pressesNext: false)),
        ["ride"] = FromHome(game => Spell(game, words: 1, pressesNext: true)),
        ["rhymes"] = FromHome(game => { game.StartMode(Mode.RhymingWords); game.WaitForBubbles(); }),
        ["fishing"] = FromHome(game => { game.StartFishing(); game.WaitForFish(); }),
        ["fishing-fun"] = FromHome(game => { game.StartFishing(); game.CatchUntilFun(); game.CatchAnything(); }),
        ["rocket"] = FromHome(game => { game.StartMode(Mode.DigraphsRocket); game.WaitForBalloon(); }),
        ["rocket-flight"] = FromHome(game => { game.StartMode(Mode.DigraphsRocket); game.FillTank(); game.Wait(7); }),
        ["sentences"] = FromHome(game => game.StartSentences()),
        ["sentences-run"] = FromHome(game => { game.StartSentences(); game.MakeSentence(); game.Wait(4.5); }),
        ["letters-easy"] = FromHome(game => { game.Play(Mode.LearnToSpellEasy); game.FinishBoard(); }),
        ["letters-medium"] = FromHome(game => { game.Play(Mode.LearnToSpellMedium); game.FinishBoard(); game.Wait(4); }),
        ["letters-fill"] = FromHome(game => { game.Play(Mode.FillInTheBlankCVC); game.FinishBoard(); }),
        ["cards"] = FromHome(game => { game.StartMode(Mode.FlashCards); game.WaitForCard(); game.Press("btn_Next"); }),
        ["train"] = FromHome(game => { game.StartMode(Mode.CVCCWords); game.Wait(4); }),
        ["train-word"] = FromHome(game => { game.StartMode(Mode.CVCCWords); game.LoadTrain(); game.Wait(3); }),
        ["memory-cards"] = FromHome(game => { game.StartMode(Mode.MemoryCard); game.FindPairs(); }),
        ["bingo"] = FromHome(game => { game.StartMode(Mode.Bingo); game.WinBingo(); game.Wait(5); }),
        ["balloons"] = FromHome(game => { game.StartMode(Mode.Bubble); game.PopBalloon(); game.Wait(8); }),
        ["eggs"] = FromHome(game => { game.StartMode(Mode.EggAndDino); game.OpenPiece(); }),
        ["good-job"] = FromHome(game => Spell(game, words: 2, pressesNext: true)),
        ["grown-up-gate"] = FromHome(game => game.Open(ParentSectionScript.Screen)),
        ["collection"] = FromHome(LeafThroughCollection),
        ["settings"] = FromHome(ScrollSettings),
        ["film"] = FromHome(game => { game.Open("OurStory_Video"); game.WaitUntil(() => game.World.First<FilmPlayer>()!.IsPlaying); }),
        ["certificate-earned"] = FromHome(EarnCertificate),
        ["sticker-board"] = FromHome(game => EarnReward(game, word: 4, seconds: 3)),
        ["house-walk"] = FromHome(game => VisitFriends(game, until: "Walk")),
        ["friends-dance"] = FromHome(game => VisitFriends(game, until: "Dance_")),
        ["parade"] = FromHome(game => EarnReward(game, word: 8, seconds: 6)),
        ["garden-scroll"] = FromHome(ScrollGarden),
        ["garden-car"] = FromHome(DriveGardenCar),
        ["garden-painting"] = FromHome(PaintInGarden),
    };

    public static string[] Names => [.. scenes.Keys];

    /// <summary>One of these scenes, or else a screen or picture of that name.</summary>
    public static World Open(string name, Vector2 size) =>
        scenes.TryGetValue(name, out var reach) ? reach(new WorldSetup { ScreenSize = size }).World : Stage.Showing(name, size);

    static Func<WorldSetup, GameDriver> FromHome(Action<GameDriver> play) => setup =>
    {
        var game = GameDriver.AtHome(setup);
        play(game);
        return game;
    };

    /// <summary>
    /// Starts the round itself, so callers come straight from home. Next is pressed between words
    /// in any case and after the last only on request: two words with pressesNext false would press
    /// it once.
    /// </summary>
    static void Spell(GameDriver game, int words, bool pressesNext)
    {
        game.Play(Mode.Learning);
        for (var word = 1; word <= words; word++)
        {
            game.Spell();
            if (word < words || pressesNext) game.PressNext();
        }
    }

    // He walks to his friends, introduces them, and dances with them when they are left alone.
    static void VisitFriends(GameDriver game, string until)
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Rooms));
        game.Open("ZibboRoomRewamp");
        game.Press("ZibboRoomBottompanel/FriendsDoor");
        // Returns as soon as the name of the current animation contains the text, so the measured
        // frames begin within that animation.
        game.WaitUntil(() => ZibboRoomAnimations.Instance.Zibbo.Figure.Current!.Name.Contains(until), atMost: 60);
    }

    // A full album pops in, and is leafed through.
    static void LeafThroughCollection(GameDriver game)
    {
        // Stickers are given before the screen opens, so that it finds them all.
        foreach (var sticker in Collectible.Sticker.Numbers) game.Child.AddSticker(new(sticker, "Slot-1"), default);
        game.Open("StickerScreen");
        game.WaitForGate();
        game.Press("Cabinet/Sticker");
        var pager = game.World.First<Pager>()!;
        // The turns are only scheduled here, at 1.05, 1.9, 2.75 seconds and so on, and play while
        // the scene is measured. Starting from the first stop, a pager with 5 stops needs 4 of
        // them.
        for (var turn = 1; turn < pager.Stops.Length; turn++)
            pager.After(0.2f + turn * 0.85f, () => pager.TakesArrow(Direction.Right));
    }

    // The list scrolls from end to end.
    static void ScrollSettings(GameDriver game)
    {
        game.Open(ParentMenu.Screen);
        game.WaitForGate();
        game.Press("Btn_Settings");
        game.Wait(1);
        var list = game["SettingScroll/List"].Need<ScrollList>();
        // A share of 0 gives 1 and a share of 1 gives 0; the endless rounds keep the list moving
        // however many frames are measured.
        list.Object.Feed(3, share => list.ScrollTo(new(0, 1 - share))).Rounds(Tween.Endless, Repeat.BackAndForth);
    }

    static void EarnCertificate(GameDriver game)
    {
        game.Play(Mode.Learning);
        CertificatesManager.Instance.isDirectUnlockCertificate = true;
        game.Spell();
        game.PressNext();
    }

    static void EarnReward(GameDriver game, int word, double seconds)
    {
        // Puts the earlier words in the child's collection first: for word 4 these are the first
        // three, and FinishWord then deals with the fourth.
        foreach (var earlier in PictureTable.Tracing.Words().Take(word - 1)) game.Child.CollectWord(earlier);
        game.FinishWord(word);
        game.Wait(seconds);
    }

    static void VisitGarden(GameDriver game)
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Garden));
        game.Open("NewActivityCC");
        // Callers move the view or pick a friend right away, so they are handed the garden only
        // when all friends are idle.
        game.WaitUntil(() => game.World.All<GardenFriend>().All(friend => friend.CurrentStatus == Status.Idle));
    }

    // From one end to the other in the time that is measured.
    static void ScrollGarden(GameDriver game)
    {
        VisitGarden(game);
        var garden = BackGroundMoving.Instance;
        garden.ViewX = 0;
        garden.ScrollTo(garden.LastX, 5);
    }

    static void DriveGardenCar(GameDriver game)
    {
        VisitGarden(game);
        game.World.First<CarActivity>()!.EnterState(game.World.First<GardenFriend>()!);
        game.Wait(1);
    }

    // Round and round, once a second.
    static void PaintInGarden(GameDriver game)
    {
        const float Radius = 150;
        VisitGarden(game);
        BackGroundMoving.Instance.ViewX = 4700;
        game.Wait(0.1);
        var board = game["_texturePainter"];
        // Read after the view has moved and the game has run a moment, because this one point
        // serves as the centre of every round.
        var middle = board.StageBounds.Middle;
        game.Hold(middle);
        // A share of 0.25 puts the touch at the middle plus (0, 150). Shares 0 and 1 are the same
        // point, so the rounds join, and linear easing keeps the speed even across the join.
        board.Feed(1, share => game.World.Touches.Move(Touch.Mouse, game.World.ToWindow(middle + Radius * OnCircle(share))))
            .Ease(Ease.Linear).Rounds(Tween.Endless);

        static Vector2 OnCircle(float share) => new(MathF.Cos(share * MathF.Tau), MathF.Sin(share * MathF.Tau));
    }
}
