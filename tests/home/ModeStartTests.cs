/*
 * Plays the way from the home screen through a chooser into a game and back, checking its timing,
 * its guards against hasty presses and what it leaves behind. Tests get a driver from Ready(),
 * press objects by name and let game time run; About compares the seconds that WaitFor and
 * WaitUntil return with an expected delay. A coach opens a chooser, an island is answered after a
 * delay, then the leaves close and the screens change behind them. LeafCurtain.HidesFrom and
 * HidesUntil count from the start of the leaves, so tests wait for LeavesMain before using them.
 */
using SkiaSharp;
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

/// <summary>
/// The keys of offered are the choosers' object names, since AssertOffers looks a chooser up by its
/// Name; one without an entry makes the lookup throw.
/// </summary>
public class ModeStartTests
{
    // There may be more.
    static readonly Dictionary<string, Mode[]> offered = new()
    {
        [Mode.SpellingChooser] =
        [
            Mode.Learning, Mode.FillTheBlank, Mode.Tracing, Mode.RhymingWords, Mode.WordSentences, Mode.Fish, Mode.EggAndDino,
            Mode.FlashCards,
        ],
        [Mode.WordFamilyChooser] =
        [
            Mode.LearnToSpellEasy, Mode.LearnToSpellMedium, Mode.FillInTheBlankCVC, Mode.Bubble, Mode.MemoryCard, Mode.CVCCWords,
        ],
    };

    /// <summary>
    /// The ten visits are compared with one another, not with the state before the first, so what
    /// the first creates and keeps is allowed. One object more after a later visit gives a second
    /// distinct number and fails Assert.Single.
    /// </summary>
    [Fact]
    public void Coach_chooser_curtain_game_and_home_ten_times_over_leave_nothing_behind()
    {
        var game = Ready();
        var sizes = new List<int>();
        for (var visit = 0; visit < 10; visit++)
        {
            game.Press("Btn_Spelling/Boggi");
            About(0.5, game.WaitFor("SpellingMode"));
            AssertOffers(game["SpellingMode"]);
            game.WaitForIslands();
            game.Press("Btn_Learning");
            About(0.75, game.WaitFor("LeavesMain"));
            // The chooser has already left the stack when the leaves appear, though it stays
            // visible until they hide it.
            Assert.Equal("BackGround", game.TopScreen);
            About(1, game.WaitFor("Gameplay"));
            Assert.False(game.Shows("MainScreen") || game.Shows("BackGround") || game.Shows("SpellingMode"));

            game.LeaveGame();
            About(0.85, game.WaitUntil(() => GameController.canInput));
            Assert.True(Main_menu.IsShowing && game.Shows("Btn_GiftCollection") && !game.Shows("LeavesMain"));
            sizes.Add(game.World.Objects(alsoOff: true).Count());
        }
        Assert.Single(sizes.Distinct());
    }

    [Fact]
    public void While_the_leaves_close_everything_stays_as_it_was_and_the_keyboards_frame_goes_under_them()
    {
        var game = Ready(new WorldSetup { ScreenSize = new(568, 320) });
        game.World.Preferences.SetInt("IsKeyboardHelpShown", 1);
        game.OpenChooser();
        game.Press(Key.Right);
        game.Wait(0.7);
        Assert.True(game.Shows("HighlightImage"));
        game.Press(Key.Enter);
        game.WaitFor("LeavesMain");
        // Samples every tenth of a second up to HidesFrom: the chooser must neither fade nor
        // slide, and the last picture drawn must not be the keyboard's frame, which would then lie
        // on top of the leaves.
        for (var time = 0f; time < LeafCurtain.HidesFrom; time += 0.1f, game.Wait(0.1))
        {
            Assert.Equal((1, 0), (game["SpellingMode"].Need<Group>().Alpha, game["SpellingMode/Islands"].Anchored.X));
            Assert.DoesNotContain("focus", game.Pictures[^1]);
        }
        game.WaitFor("Gameplay");
        Assert.False(game.Shows("SpellingMode"));
    }

    /// <summary>
    /// Btn_Easy and Btn_Medium, answered after 0.25 seconds, start their games without a further
    /// sound, whereas Btn_FillInTheBlank, answered after 0.75, adds one tap-bubble.
    /// </summary>
    [Theory, InlineData("Btn_Easy", 0), InlineData("Btn_Medium", 0), InlineData("Btn_FillInTheBlank", 1)]
    public void A_game_that_starts_right_after_the_press_makes_no_second_click(string island, int clicks)
    {
        var game = Ready();
        game.OpenChooser("Btn_CVCMode");
        // Drops the sounds of opening the chooser, so that the one tap-soft counted below is the
        // island's.
        game.Heard.Clear();
        game.Press(island);
        game.WaitFor("Gameplay");
        Assert.Equal((1, clicks), (Count("tap-soft"), Count("tap-bubble")));

        int Count(string clip) => game.Heard.Count(path => path.EndsWith(clip));
    }

    [Fact]
    public void Fishing_begins_half_a_second_after_its_click_and_the_chooser_waits_for_the_leaves()
    {
        var game = Ready();
        game.OpenChooser();
        game.Heard.Clear();
        game.Press("Btn_FishMode");
        // The click comes 0.75 seconds after the press. The 0.4 seconds with the chooser still on
        // top and about 0.1 more until the leaves then make up the half second.
        About(0.75, game.WaitUntil(() => game.HasHeard("tap-bubble")));
        game.Wait(0.4);
        Assert.Equal("SpellingMode", game.TopScreen);
        About(0.1, game.WaitFor("LeavesMain"));
        // Stops 0.05 seconds short of HidesFrom, when the chooser must still be there.
        game.Wait(LeafCurtain.HidesFrom - 0.05);
        Assert.True(game.Shows("Btn_FishMode"));
        game.WaitFor("FishingMode_GamePlay", atMost: 1);
        Assert.False(game.Shows("SpellingMode"));
    }

    [Fact]
    public void The_notice_about_leaving_a_game_never_outlives_it()
    {
        var game = Ready();
        game.Play(Mode.Learning);
        game.WaitForWord();
        Gameplay.Instance.IsCloseButtonPressed();
        // Twelve Escapes cover 1.2 seconds from the closing on, longer than the 0.85 seconds after
        // which input is enabled again on the ordinary way home.
        for (var press = 0; press < 12; press++, game.Wait(0.1))
        {
            game.Press(Key.Escape);
            Assert.False(game.Shows("ExitToast"));
        }
        Assert.True(Main_menu.IsShowing);
    }

    [Fact]
    public void Two_coaches_and_two_games_in_a_hurry_open_one_chooser_and_one_game()
    {
        var game = Ready();
        game.Press("Btn_Spelling/Boggi");
        // Half of the 0.5 seconds that this chooser takes to open, so the second coach is pressed
        // while the first is still being answered.
        game.Wait(0.25);
        game.Press("Btn_CVCMode/Boggi");
        game.Wait(1);
        game.WaitForIslands();
        Assert.Equal(("SpellingMode", false), (game.TopScreen, game.Shows("CVCWordsMode")));

        game.Press("Btn_Montessori");
        game.Wait(0.6);
        game.Press("Btn_Learning");
        game.Wait(4);
        // The first press wins: Btn_Montessori leads to Mode.Tracing, and Btn_Learning 0.6 seconds
        // later must change nothing.
        Assert.Same(Mode.Tracing, Main_menu.Instance.Chosen);
        Assert.Single(game.World.All<WordMode>());
    }

    [Theory, InlineData("Btn_Spelling", 0.15), InlineData("Btn_Spelling", 0.4), InlineData("Btn_CVCMode", 0.25)]
    public void Taps_that_were_meant_for_the_coach_choose_no_island(string coach, double pause)
    {
        var game = Ready();
        // The place is taken once, before the chooser opens, because the taps go on at the same
        // spot after islands have appeared: eight pauses of 0.15 seconds last 1.2 seconds, those
        // of 0.4 last 3.2.
        var place = game[$"{coach}/Boggi"].StagePlace;
        for (var tap = 0; tap < 8; tap++, game.Wait(pause)) game.PressAt(place);
        game.Wait(1);
        Assert.Null(Main_menu.Instance.Chosen);
        // Shows that the guard ends: the island nearest to the tapped place must accept a press
        // once the taps have stopped.
        var island = game.World.All<ModeIsland>().MinBy(island => Vector2.Distance(island.Object.StagePlace, place))!;
        game.Press(island.Object);
        game.WaitUntil(() => Main_menu.Instance.Chosen == island.Mode, atMost: 1);
    }

    [Fact]
    public void There_is_only_ever_one_burst_on_the_coaches_and_the_new_tag_goes_with_the_first_press()
    {
        var game = Ready();
        Assert.True(game.Shows("Btn_CVCMode/Badge"));
        foreach (var coach in (string[])["Btn_CVCMode", "Btn_Spelling"])
        {
            game.OpenChooser(coach);
            game.Press("Btn_Close");
            game.Wait(2.5);
            Assert.Equal("BackGround", game.TopScreen);
        }
        // Objects that are switched off count too, so a burst that was merely hidden, with another
        // made for the second coach, would show up here.
        Assert.Single(game.World.Objects(alsoOff: true), thing => thing.Name == "board_particles");
        Assert.False(game.Shows("Btn_CVCMode/Badge"));
    }

    /// <summary>
    /// The second press loses even on an island that answers faster: Btn_Easy needs 0.25 seconds,
    /// yet must not overtake Btn_FillInTheBlank with its 0.75.
    /// </summary>
    [Theory]
    [InlineData("Btn_Easy", "Btn_Medium", 0.25, "LearnToSpellEasyGameMode")]
    [InlineData("Btn_Medium", "Btn_Easy", 0.25, "LearnToSpellMediumGameMode")]
    [InlineData("Btn_FillInTheBlank", "Btn_Easy", 0.75, "FillInTheBlankGameMode")]
    public void The_word_family_chooser_goes_behind_the_leaves_and_is_back_once_after_the_game(
        string island, string tooLate, double delay, string screen)
    {
        var game = Ready();
        game.OpenChooser("Btn_CVCMode");
        game.Press(island);
        game.Press(tooLate);
        About(delay, game.WaitFor("LeavesMain"));
        // The seconds returned count from the appearance of the leaves, so the chooser must vanish
        // inside the hidden span and at least 0.1 seconds before it ends.
        Assert.InRange(game.WaitUntil(() => !game.Shows("CVCWordsMode")), LeafCurtain.HidesFrom, LeafCurtain.HidesUntil - 0.1);
        game.Wait(6);
        Assert.True(game.Shows(screen) && game.IsPlayable);

        game.LeaveGame();
        // A second close right after the first must not open the chooser again, hence the single
        // popup below.
        Main_menu.Instance.GameplayClose();
        Assert.Equal("CVCWordsMode", game.TopScreen);
        Assert.Single(game.World.All<CVCWordsPopup>());
    }

    [Theory, InlineData("Btn_Spelling", "Btn_Learning"), InlineData("Btn_CVCMode", "Btn_FillInTheBlank")]
    public void A_press_whose_chooser_was_closed_meanwhile_is_dropped(string coach, string island)
    {
        var game = Ready();
        game.OpenChooser(coach);
        game.Press(island);
        // After 0.5 seconds the press is still pending, as the leaves are due at 0.75, so closing
        // the chooser now can cancel it.
        game.Wait(0.5);
        StackManager.Instance.OnBackButtonPressed(ignoreTouch: true);
        game.Wait(3);
        Assert.True(Main_menu.IsShowing);
    }

    [Fact]
    public void A_game_that_does_not_exist_leaves_the_chooser_open_and_pressable_and_stays_new()
    {
        var game = Ready();
        game.OpenChooser();
        // The copy differs from Mode.FlashCards in its screen name only, so nothing but the screen
        // can keep the game from starting.
        game["Btn_FlashCardsMode"].Need<ModeIsland>().Mode = Mode.FlashCards with { Screen = "Unwritten" };
        game.Press("Btn_FlashCardsMode");
        game.Wait(1.1);
        Assert.Equal(("SpellingMode", 0), (game.TopScreen, game.Preference("isFlashCardsModeOpened")));
        Assert.False(game.Shows("LeavesMain"));

        // The same island now gets a screen that exists. Its start shows that the failed press
        // left no block behind, and the preference changes only with a game that really opens.
        game["Btn_FlashCardsMode"].Need<ModeIsland>().Mode = Mode.FlashCards with { Screen = Mode.Learning.Screen };
        game.Press("Btn_FlashCardsMode");
        game.WaitFor("Gameplay", atMost: 2);
        Assert.Equal(1, game.Preference("isFlashCardsModeOpened"));
    }

    /// <summary>
    /// Each pass opens the chooser, checks its islands, hides one and dismisses it. Eight islands
    /// would give passes with 8, 7 and so on down to 1; at 0 the loop ends, so an empty chooser
    /// isn't opened.
    /// </summary>
    [Theory, InlineData(Mode.SpellingChooser), InlineData(Mode.WordFamilyChooser)]
    public void However_many_games_are_visible_they_stand_in_the_window_and_can_each_be_pressed(string chooser)
    {
        var game = Ready();
        // Null marks the first pass, which takes the count from what the chooser shows; each later
        // pass expects one island fewer.
        int? shown = null;
        while (shown != 0)
        {
            var screen = game.Open(chooser);
            game.Wait(0.5);
            var islands = screen.Below<ModeIsland>().ToList();
            if (shown == null) AssertOffers(screen);
            Assert.Equal(shown ??= islands.Count, islands.Count);
            foreach (var island in islands.Select(island => island.Object))
            {
                Assert.True(Math.Abs(island.StagePlace.X) + island.Size.X / 2 <= game.World.StageSize.X / 2);
                // Probes just inside the left and right ends, 49 percent of the width from the
                // middle, where an overlapping neighbour would be found instead.
                foreach (var edge in (Vector2[])[new(island.Size.X * -0.49f, 0), new(island.Size.X * 0.49f, 0)])
                    Assert.Same(island, game.World.Interface.TopAt(game.World.ToWindow(island.StagePlace + edge)));
            }
            // One or two islands must be centred, so their X values cancel out, as -100 and 100
            // would.
            if (shown <= 2) Assert.Equal(0, islands.Sum(island => island.Object.StagePlace.X), 0.01);
            // Hides the one in the middle of the list, index 4 of 8 or 0 of 1, so the rest has to
            // close a gap and not just lose its end.
            islands[shown.Value / 2].Mode.VisibleKey!.Value = false;
            StackManager.Instance.Dismiss(screen);
            shown--;
        }
    }

    [Fact]
    public void Easy_is_refused_until_a_pending_press_has_been_answered()
    {
        var game = Ready();
        game.OpenChooser("Btn_CVCMode");
        // This press is answered after 0.75 seconds, Btn_Easy would be after 0.25. The loop that
        // follows has no wait or limit of its own and relies on its presses to move game time on
        // until the leaves show.
        game.Press("Btn_FillInTheBlank");
        while (!game.Shows("LeavesMain")) game.Press("Btn_Easy");
        game.WaitFor("FillInTheBlankGameMode", atMost: 2);
    }

    /// <summary>
    /// The popup is opened by name, not through a coach. BackGround on top afterwards shows that it
    /// has left the stack.
    /// </summary>
    [Theory, InlineData("Btn_Easy", "LearnToSpellEasyGameMode"), InlineData("Btn_Medium", "LearnToSpellMediumGameMode")]
    public void The_small_chooser_starts_its_games_and_is_gone(string island, string screen)
    {
        var game = Ready();
        game.Open("LearnToSpellModePopup");
        game.WaitForIslands();
        game.Press(island);
        game.WaitForWord();
        Assert.Equal((true, "BackGround"), (game.Shows(screen), game.TopScreen));
    }

    [Fact]
    public void The_small_chooser_closed_without_a_choice_leads_to_the_word_family_chooser()
    {
        var game = Ready();
        game.Open("LearnToSpellModePopup");
        game.Press(Key.Escape);
        Assert.Equal(("CVCWordsMode", false), (game.TopScreen, game.Shows("LearnToSpellModePopup")));
    }

    /// <summary>
    /// The shapes run from nearly square, 318 by 300, to 570 by 200, almost three times as wide as
    /// high.
    /// </summary>
    [Theory, InlineData(318, 300), InlineData(400, 300), InlineData(568, 320), InlineData(570, 200)]
    public void The_leaves_hide_every_shape_of_window_and_all_that_is_open(float width, float height)
    {
        var game = Ready(new WorldSetup { ScreenSize = new(width, height) });
        // On a full screen even the squarest shape has no bars.
        game.World.First<Letterbox>()!.On = false;
        game.World.Viewport = new(0, 0, 1, 1);
        // A red panel stretched over its whole canvas stands for whatever is open; leaves that
        // miss a corner let red pixels through.
        var red = game.World.Make("Red", StackManager.Instance.NewUICanvas);
        (red.AnchorMin, red.AnchorMax) = (Vector2.Zero, Vector2.One);
        red.Add(new Image { Color = new(1, 0, 0) });

        LeafCurtain.Instance.StartRoutine(LeafCurtain.Instance.Close());
        // The leaves have started but cover nothing yet. A bar at the edge would also bring the
        // share below 1.
        Assert.Equal(1, RedShare());
        game.Wait(LeafCurtain.HidesFrom);
        Assert.Equal(0, RedShare());
        game.Wait(LeafCurtain.HidesUntil - LeafCurtain.HidesFrom);
        Assert.Equal(0, RedShare());
        game.Wait(0.87);
        Assert.Equal(1, RedShare());

        double RedShare()
        {
            // Averages ones and zeros over the pixels, so 0 means that not a single one has more
            // red than green.
            using var picture = SKBitmap.Decode(Capture.Png(game.World));
            return picture.Pixels.Average(pixel => pixel.Red > pixel.Green ? 1 : 0);
        }
    }

    /// <summary>
    /// Assert.Subset takes the containing set first, so each listed mode must be shown while others
    /// may appear as well. Assert.Distinct fails when one mode has two islands.
    /// </summary>
    static void AssertOffers(SceneObject chooser)
    {
        var games = chooser.Below<ModeIsland>().Select(island => island.Mode).ToList();
        Assert.Distinct(games);
        Assert.Subset(games.ToHashSet(), offered[chooser.Name].ToHashSet());
    }
}
