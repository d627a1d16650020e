/*
 * Plays whole rounds of the spelling modes and checks scores, reports, rewards, the helping hand
 * and what is left after leaving. Playing gives a game already in a mode, and PlayRound takes it
 * through one word: spell, press Next, pass a reward if there is one, wait for the following word.
 * A word counts only when Next is pressed, so tests that stop after Spell expect unchanged scores.
 * Stored values are read from the child, while RewardSequence, BarFilling and Gameplay are reached
 * through their shared instances.
 */
namespace Orlenta.Tests;

public class WordRoundTests
{
    static GameDriver Playing(Mode mode, WorldSetup? setup = null)
    {
        var game = GameDriver.InMainScene(setup);
        game.Play(mode);
        return game;
    }

    /// <summary>Spells the word and goes on, past whatever reward it earns. Returns that reward.</summary>
    static Reward? PlayRound(GameDriver game)
    {
        game.Spell();
        game.PressNext();
        // Read between Next and the passing of the reward, the only time at which it is sure to be
        // there.
        var reward = RewardSequence.Instance.Current;
        if (reward != null) game.PassReward();
        game.WaitForWord();
        return reward;
    }

    [Fact]
    public void A_new_child_goes_from_the_chooser_to_a_spoken_word_and_a_hand_that_shows_the_way()
    {
        var game = HomeSteps.Ready();
        game.OpenChooser();
        game.Press("Btn_Learning");
        game.WaitUntil(() => game.IsInGame, atMost: 2);

        Assert.Equal(3.7, game.WaitFor("handhelp"), 0.1);
        Assert.Equal(new Vector2(50, 75), game["LetterBackGround"].StagePlace);
        Assert.Contains(WordMedia.Word("cat")!.Path, game.Heard);
        Assert.All(game.Board.Boxes, box => Assert.True(box is { IsOpen: true, ShowsLetter: true }));
        Assert.Equal("c", game.Board.Tray.Tiles[1].Letter);
        // The hand starts at the tile with the c and has to carry it to the first box, to within
        // one unit of its middle.
        game.WaitUntil(() => Vector2.Distance(game["handhelp"].StagePlace, game.Board.Boxes[0].Object.StagePlace) < 1, atMost: 2);
        Assert.Equal("c", game.TextOf("handhelp/grip"));
    }

    [Fact]
    public void The_hand_hides_no_other_letter_where_it_takes_one_and_where_it_puts_it()
    {
        var game = Playing(Mode.Learning);
        // Everything the hand could cover except the c it takes and the box it brings it to.
        var others = game.Board.Tray.Tiles.Where(tile => tile.Letter != "c").Select(tile => tile.Face.Object)
            .Concat(game.Board.Boxes.Skip(1).Select(box => box.Face.Object)).ToList();
        game.WaitFor("handhelp/grip");
        Assert.DoesNotContain(others, game.HandHides);
        // By now the hand has moved from the tile to the box, so the same check covers the other
        // end of its way.
        game.Wait(1.2);
        Assert.DoesNotContain(others, game.HandHides);
    }

    [Fact]
    public void The_hand_comes_back_until_a_word_is_counted()
    {
        var game = Playing(Mode.Learning);
        game.Spell();
        // The word is spelled but Next is not pressed, so it is not counted and the hand must come
        // again on the next visit.
        game.WaitForNext();
        game.LeaveGame();
        game.Play(Mode.Learning);
        Assert.True(game.Shows("handhelp"));
        PlayRound(game);
        Assert.False(game.Shows("handhelp"));
    }

    [Theory]
    [InlineData("Tracing", "ChildScore.Montessori", "BUS", "Blank Spelling", "...")]
    [InlineData("Learning", "ChildScore.Learning", "CAT", "Spelling", "CAT")]
    [InlineData("FillTheBlank", "ChildScore.FillTheBlank", "HAT", "Fill In Blank", ".AT")]
    public void A_word_is_scored_at_Next_and_not_before(
        string mode, string counter, string word, string reportName, string shown)
    {
        var score = ChildNumber.FromText(counter);
        var game = GameDriver.InMainScene();
        // A fixed clock makes the report's date and time predictable: 16:07:09 is written as
        // 04:07:09 PM.
        game.Machine.Now = new(2024, 3, 5, 16, 7, 9);
        game.Child[ChildSetting.HasCapitalLetters] = true;
        game.Child[ChildScore.FinalScore] = 40;
        game.Play(Mode.FromText(mode));
        Assert.Equal(shown, string.Concat(game.Board.Boxes.Select(box => box.ShowsLetter ? box.Letter : ".")));

        game.Spell();
        Assert.Equal(15.6, game.WaitForNext(), 0.2);
        Assert.Equal(0, game.Child[score]);
        Assert.Empty(game.Child.Report);

        game.PressNext();
        // The restarted game knows only what was stored, so this proves that the score and the
        // report were saved.
        game = game.Restart();
        Assert.Equal((1, 41), (game.Child[score], game.Child[ChildScore.FinalScore]));
        Assert.Equal([new ReportEntry(0, word, reportName, "05 March, 2024", "04:07:09 PM")], game.Child.Report);
    }

    [Fact]
    public void Every_word_of_fill_the_blank_has_its_own_letters_in_different_colours_and_one_blank()
    {
        var game = Playing(Mode.FillTheBlank);
        var (words, blanks, inOrder) = (PictureTable.FillTheBlank.Words(), new HashSet<string>(), 0);
        // The score picks the word, modulo the length of the table. Running from 1 up to the count
        // visits each word once, with index 0 last: a score equal to the count gives remainder 0.
        for (var score = 1; score <= words.Count; score++)
        {
            game.Child[ChildScore.FillTheBlank] = score;
            Gameplay.Instance.NextFunction();
            var tiles = game.Board.Tray.Tiles;
            Assert.Equal(words[score % words.Count], game.Board.Word);
            Assert.Equal(game.Board.Word.Order(), tiles.Select(tile => tile.Letter[0]).Order());
            Assert.Distinct(tiles.Select(tile => tile.Color));
            // A shuffle may give the word's own order now and then, so this is counted and must
            // stay below half of the words instead of being forbidden.
            if (tiles.Select(tile => tile.Letter[0]).SequenceEqual(game.Board.Word)) inOrder++;
            // Single demands exactly one open box and returns it. Three names at the end mean that
            // each of the three places was blank at some time.
            blanks.Add(Assert.Single(game.Board.Boxes, box => box.IsOpen).Object.Name);
            game.World.Step();
        }
        Assert.Equal(3, blanks.Count);
        Assert.True(inOrder < words.Count / 2, "The letters lie in the word's own order.");
    }

    [Fact]
    public void The_last_word_of_the_table_resets_nothing()
    {
        var game = GameDriver.InMainScene();
        (game.Child[ChildScore.Learning], game.Child[ChildScore.Montessori]) = (85, 7);
        game.Play(Mode.Learning);
        PlayRound(game);
        // The 86th word ends the table, so the score goes on to 86 while the words begin again at
        // cat. The other mode's score stays as it was.
        Assert.Equal((86, 7, "cat"), (game.Child[ChildScore.Learning], game.Child[ChildScore.Montessori], game.Board.Word));
    }

    [Fact]
    public void Reload_spells_the_word_again_locks_Next_meanwhile_and_stores_nothing()
    {
        var game = Playing(Mode.Learning);
        game.Spell();
        game.PressReload();
        game.Heard.Clear();
        // Pressed while the word is being spelled again. It must do nothing, which the score of 0
        // below confirms.
        game.Press("Btn_Next");
        game.WaitForNext();
        // Each letter is spoken first and then the whole word, once and in this order.
        Assert.Equal(
            [.. "cat".Select(letter => WordMedia.Letter(letter)!.Path), WordMedia.Word("cat")!.Path],
            game.Heard.Where(clip => clip.Contains("WordSound")));
        Assert.Equal(0, game.Child[ChildScore.Learning]);
        game.PressNext();
        Assert.Equal(1, game.Child[ChildScore.Learning]);
    }

    [Fact]
    public void Eight_words_bring_their_rewards_and_the_next_cycle_starts_clean()
    {
        var game = Playing(Mode.Learning);
        var (rewards, bars) = (new List<Reward?>(), new List<float>());
        while (rewards.Count < 8)
        {
            rewards.Add(PlayRound(game));
            bars.Add(BarFilling.Instance.ScoreBarFiller.Size.X);
            Assert.Contains(game.Board.Word, game.Pictures);
            var stars = BarFilling.Instance.Stars.Select(star => star.Need<Animator>().StateName == "Light");
            // A star lights for each second word: after five words 2 and 4 are reached, so two
            // stars shine. After the eighth the remainder is 0 and all are dark.
            Assert.Equal(Enumerable.Range(1, 4).Select(star => star * 2 <= rewards.Count % 8), stars);
        }
        // Equal to its own sorted, distinct copy, so the bar grows with each of the first seven
        // words. The eighth is left out because the bar starts over there.
        Assert.Equal(bars[..7].Distinct().Order(), bars[..7]);
        Assert.IsType<GoodJob>(rewards[1]);
        Assert.IsType<StickerReward>(rewards[3]);
        Assert.IsType<GiftBox>(rewards[5]);
        Assert.IsType<Parade>(rewards[7]);
        Assert.All([rewards[0], rewards[2], rewards[4], rewards[6]], Assert.Null);
        Assert.Equal((8, 1), (game.Child[ChildScore.Learning], game.Child[ChildScore.GiftScore]));
        // The report has its newest entry first, hence the reversed words.
        Assert.Equal(PictureTable.Learning.Words().Take(8).Reverse(), game.Child.Report.Select(entry => entry.Spelling));

        Assert.Equal(0, RewardSequence.Instance.CelebrationScore);
        Assert.Equal(new Vector2(50, 75), game["LetterBackGround"].StagePlace);
        // The new cycle pays out like the first: nothing for one word, GoodJob for the second.
        Assert.Null(PlayRound(game));
        Assert.IsType<GoodJob>(PlayRound(game));
    }

    [Fact]
    public void Twenty_rounds_pile_nothing_up()
    {
        var game = Playing(Mode.Tracing);
        var loads = new List<(int Objects, int Moves)>();
        for (var round = 0; round < 20; round++)
        {
            PlayRound(game);
            // The small dolphin dives in just as the tiles answer.
            game.Wait(2);
            // Objects that are switched off are counted as well, so hidden leftovers show up too.
            loads.Add((game["Gameplay"].Tree(alsoOff: true).Count(), game.World.Moves.Count));
        }
        // The same moments of two cycles; a passing splash or fish may differ.
        for (var round = 16; round < 20; round++)
        {
            // Sixteen rounds are two cycles of eight, so round 16 is compared with round 0, at the
            // same place between rewards.
            Assert.InRange(loads[round].Objects, 0, loads[round - 16].Objects + 6);
            Assert.InRange(loads[round].Moves, 0, loads[round - 16].Moves + 6);
        }
    }

    [Fact]
    public void The_close_slider_springs_back_from_the_edge_of_the_house_and_leads_home_where_it_covers_it()
    {
        var game = Playing(Mode.Learning);
        var rest = game["Handle"].StagePlace;
        // Four fifths of the way is not enough to leave, so the handle has to return to its rest.
        game.SlideClose(0.8f);
        game.Wait(1.5);
        Assert.Equal(rest, game["Handle"].StagePlace);
        Assert.False(game.Shows("handhelpclose"));
        Assert.False(game.Shows("BG_Dark"));

        game.Hold(rest);
        game.Wait(0.5);
        Assert.Equal(1, game["BG_Dark"].Need<Group>().Alpha);
        // Stops 35 units short of the end, which already counts as closing when the handle is let
        // go.
        game.MoveTo(Gameplay.Instance.CloseButton.End.StagePlace - new Vector2(35, 0));
        game.LetGo();
        game.WaitUntil(() => Main_menu.IsShowing, atMost: 1);
        game.Play(Mode.Tracing);
        game.Wait(0.5);
        Assert.Equal(rest, game["Handle"].StagePlace);
        Assert.False(Gameplay.Instance.CloseButton.IsHeld);
        Assert.False(game.Shows("BG_Dark"));
    }

    [Fact]
    public void Leaving_at_any_moment_of_two_words_leaves_nothing_behind_and_the_next_visit_is_scored()
    {
        var game = GameDriver.InMainScene();
        // Twenty moments, 2.9 seconds apart, from 0.5 to 55.6, so that leaving falls into many
        // different stages of the two words.
        for (var moment = 0.5; moment < 58; moment += 2.9)
        {
            game.StartMode(Mode.Learning);
            var end = game.World.RealTime + moment;
            while (game.World.RealTime < end)
            {
                // Does whatever the game allows at this moment, and otherwise lets time run one
                // step. Spelling is not cut short, so the visit can end somewhat after the moment.
                if (game.IsPlayable) game.Spell();
                else if (Gameplay.Instance.Buttons.AreReady) game.PressNext();
                else game.World.Step();
            }
            game.LeaveGame();
            game.Heard.Clear();
            game.Wait(3);
            Assert.DoesNotContain(game.Heard, clip => clip.Contains("WordSound"));
            Assert.Empty(Gameplay.Instance.Games.Children);

            // Read anew in each pass, since each one adds a word to it.
            var score = game.Child[ChildScore.Montessori];
            game.Play(Mode.Tracing);
            Assert.DoesNotContain(["Btn_Next", "lotusparent1", "funtime", "FrogSpine"], game.Shows);
            game.Spell();
            game.PressNext();
            // One word on a new visit earns no reward. If the count from the abandoned visit lived
            // on, this word could complete a pair and bring one.
            Assert.Equal((score + 1, null), (game.Child[ChildScore.Montessori], RewardSequence.Instance.Current));
            game.LeaveGame();
        }
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    public void Tiles_and_controls_lie_whole_in_the_window(int width, int height)
    {
        var game = Playing(Mode.Learning, new WorldSetup { ScreenSize = new(width, height) });
        game.Wait(0.5);
        AssertInWindow(["c/Piece/Face", "a/Piece/Face", "t/Piece/Face", "handhelp/hand", "Handle", "Hull"]);
        game.Spell();
        game.WaitForNext();
        AssertInWindow(["Btn_Next", "Btn_Reload"]);

        void AssertInWindow(string[] paths) => Assert.All(paths, path =>
        {
            // The stage has its origin in the middle, so the window is a rectangle around zero.
            // Contains asks for the whole bounds, so a control that is partly cut off fails.
            var (window, bounds) = (Rect.Around(Vector2.Zero, game.World.StageSize), game[path].StageBounds);
            Assert.True(window.Contains(bounds));
        });
    }
}
