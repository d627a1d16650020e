/*
 * Runs the same checks on the easy, medium and fill-in games, with the mode as test data and the
 * differing words, times and ids beside it. Playing brings a game to its first playable word;
 * FinishBoard, PressReload, PressNext and LeaveGame then lead through celebration, replay, next
 * board or exit. The checks cover speech, stored data, timing, hints, dropped tiles and what
 * remains after leaving. Heard sounds pile up between checks, so tests clear or read them before
 * the stretch they want to judge.
 */
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

/// <summary>What holds in all three games.</summary>
public class LetterDragModeTests
{
    /// <summary>
    /// Takes the child's whole file as text, so that a change to any stored value shows up in a
    /// comparison.
    /// </summary>
    static string Stored(GameDriver game) => game.World.Files.ReadText(game.Child.File)!;

    [Theory]
    [InlineData(Easy, "bbb -at bat", "bat", "Little Letters", 7)]
    [InlineData(Medium, null, "bat", "Little Letters", 8)]
    [InlineData(Fill, "ccc aaa ttt cat", "cat", "Missing Vowel", 9)]
    public void Reload_says_the_same_each_time_and_stores_nothing_and_Next_writes_the_report(
        string mode, string? replay, string word, string reportName, int certificate)
    {
        var game = Playing(mode);
        game.FinishBoard();
        game.WaitForNext();
        // The three words follow the order in which they were spelled, so the expected replay can
        // be read from the houses only after the board is finished.
        replay ??= string.Join(' ', ((LearnToSpellMediumMode)Gameplay.Instance.Game).Houses.Select(house => house.Word));
        // Taken once, before the first replay, so that a change made by any of the three presses
        // still shows at the last one.
        var stored = Stored(game);
        for (var press = 0; press < 3; press++)
        {
            game.Heard.Clear();
            game.PressReload();
            game.WaitForNext();
            Assert.Equal((replay, stored), (game.Spoken(), Stored(game)));
        }
        game.PressNext();
        // The medium board leaves one entry too, under its first word, although three words were
        // spelled. The certificate stands at 1 after three replays, so replays do not count.
        Assert.Equal([(word, reportName)], game.Child.Report.Select(entry => (entry.Spelling, entry.Mode)));
        var counted = Assert.Single(game.Child.Certificates, record => record.CompleteCount > 0);
        Assert.Equal((certificate, 1), (counted.Id, counted.CompleteCount));
    }

    [Theory, InlineData(Easy, 2.7, 4.35), InlineData(Medium, 3.2, 7.5), InlineData(Fill, 2.7, 5.55)]
    public void Entrance_and_replay_keep_their_times(string mode, double entrance, double replay)
    {
        var game = GameDriver.InMainScene();
        // Started without Playing, which would already have waited for the first word. The waiting
        // calls return the seconds they took: for the easy game the entrance may last from 2.65 to
        // 2.8 s.
        game.StartMode(Mode.FromText(mode));
        Assert.InRange(game.WaitForWord() - entrance, -0.05, 0.1);
        game.FinishBoard();
        game.PressReload();
        Assert.InRange(game.WaitForNext() - replay, -0.05, 0.1);
    }

    [Theory, InlineData(Easy), InlineData(Medium), InlineData(Fill)]
    public void A_word_counts_toward_its_certificate_only_when_its_celebration_is_over(string mode)
    {
        var game = Playing(mode);
        game.FinishBoard();
        game.Wait(8);
        // Summing over all certificates also catches a count that went to the wrong one.
        Assert.Equal(0, game.Child.Certificates.Sum(record => record.CompleteCount));
        game.WaitFor("Btn_Next");
        Assert.Equal(1, game.Child.Certificates.Sum(record => record.CompleteCount));
    }

    [Theory]
    [InlineData(Easy, true, false, "b")]
    [InlineData(Medium, true, false, "bch")]
    [InlineData(Fill, true, false, "a")]
    [InlineData(Easy, false, false, "")]
    [InlineData(Medium, true, true, "")]
    public void Five_quiet_seconds_make_the_wanted_tiles_hop(string mode, bool hints, bool holdsATile, string hopping)
    {
        var game = Playing(mode, child => child[ChildSetting.Hint] = hints);
        if (holdsATile) game.Hold(game.Tile("b").Object.StagePlace);
        // Reads the hop from the animation state and sorts the letters, so the order of the tiles
        // in the tray does not matter.
        string Hopped() => string.Concat(game.Board.Tray.Tiles
            .Where(tile => tile.Object.Need<Animator>().StateName == "letter_hint").Select(tile => tile.Letter).Order());
        // The two looks come 4.9 s and 6.2 s after the word became playable, on either side of the
        // five seconds. Holding a tile or switching the hint off must keep the second look empty
        // as well.
        game.Wait(4.9);
        Assert.Equal("", Hopped());
        game.Wait(1.3);
        Assert.Equal(hopping, Hopped());
    }

    [Theory, InlineData(Easy, "bat"), InlineData(Medium, "bat"), InlineData(Fill, "cat")]
    public void The_sound_button_and_Zibbo_say_the_word_while_it_can_be_played(string mode, string word)
    {
        var game = Playing(mode);
        game.Wait(0.3);
        game.Press("btnSoundCVCMode");
        // The second press comes while the word is being said and must not make it sound twice.
        game.Press("btnSoundCVCMode");
        Assert.Equal(word, game.Spoken());
        // Nothing is pressed here, so the word must come again by itself within a minute.
        game.WaitUntil(() => game.Spoken() == word, atMost: 60);
        game.Spell();
        game.Wait(0.4);
        Assert.False(game.Shows("btnSoundCVCMode"));
    }

    [Theory, InlineData(Easy), InlineData(Medium), InlineData(Fill)]
    public void Letting_go_over_water_boat_or_tray_is_no_wrong_drop_and_a_shut_gate_holds_up_no_tile(string mode)
    {
        var game = Playing(mode);
        var tile = game.Board.Tray.Tiles[0];
        var farEndOfTheBoat = game.Board.Row.Object.StagePlace + new Vector2(210, -60);
        var otherTile = game.Board.Tray.Tiles[2].Object.StagePlace;
        // The same tile is picked up from its own place four times, so it has to be back there
        // before the next round can begin.
        foreach (var place in (Vector2[])[tile.Object.StagePlace, OpenWater, farEndOfTheBoat, otherTile])
        {
            game.Hold(tile.Object.StagePlace);
            game.MoveTo(place, 0.2);
            // Input is shut just before the release, and 0.35 s later the tile must still have
            // found its way home.
            GameController.Instance.DisableInputForDelay(0.3f);
            game.LetGo();
            Assert.NotEqual("Saying_No", game.LionMove);
            game.Wait(0.35);
            Assert.True(tile.IsHome());
        }
    }

    [Theory, InlineData(Easy), InlineData(Medium), InlineData(Fill)]
    public void The_hand_of_the_close_slider_goes_at_the_release(string mode)
    {
        var game = Playing(mode);
        game.Wait(0.3);
        game.Hold(game["Btn_Close/Handle"].StagePlace);
        Assert.True(game.Shows("handhelpclose"));
        game.LetGo();
        game.Wait(0.3);
        Assert.False(game.Shows("handhelpclose"));
    }

    [Theory, InlineData(Easy), InlineData(Medium), InlineData(Fill)]
    public void Twenty_boards_with_all_their_rewards_pile_nothing_up(string mode)
    {
        var game = Playing(mode);
        var (loads, inOrder) = (new List<(int Objects, int Moves)>(), 0);
        for (var board = 0; board < 20; board++)
        {
            game.GoToNextBoard();
            if (game.Tiles() == game.Board.Word) inOrder++;
            // Counts switched-off objects too, since leftovers that are merely hidden pile up just
            // the same.
            loads.Add((game["Gameplay"].Tree(alsoOff: true).Count(), game.World.Moves.Count));
        }
        Assert.Equal(20, game.Child.Report.DistinctBy(entry => entry.Spelling).Count());
        // A shuffle may hit the word's own order now and then, so up to 12 of the 20 boards are
        // let through.
        Assert.True(inOrder < 13, "The letters lie in the word's own order.");
        // The same moments of two cycles; two splashes of a passing fish may differ.
        for (var board = 16; board < 20; board++)
        {
            // Board 16 is compared with 12, 17 with 13 and so on, a cycle being four boards long.
            // If board 12 had 300 objects, board 16 may have up to 312.
            Assert.InRange(loads[board].Objects, 0, loads[board - 16].Objects + 12);
            Assert.InRange(loads[board].Moves, 0, loads[board - 16].Moves + 6);
        }
    }

    [Theory]
    [InlineData(Easy, "tile in flight"), InlineData(Easy, "celebration"), InlineData(Easy, "replay")]
    [InlineData(Medium, "tile in flight"), InlineData(Medium, "celebration"), InlineData(Medium, "replay")]
    [InlineData(Fill, "tile in flight"), InlineData(Fill, "celebration"), InlineData(Fill, "replay")]
    public void Closed_at_any_moment_a_game_leaves_no_sound_or_picture_behind(string mode, string moment)
    {
        var game = Playing(mode);
        if (moment == "tile in flight") game.Drag(game.Board.Tray.Tiles[0].Object, OpenWater);
        else game.FinishBoard();
        // The certificate test finds the celebration still running 8 s after the board is
        // finished, so 4.3 s lies well inside it.
        if (moment == "celebration") game.Wait(4.3);
        if (moment == "replay")
        {
            game.PressReload();
            game.Wait(0.5);
        }
        game.LeaveGame();
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Path.Contains("/WordSound/") || clip.Path.Contains("party"));
        game.Heard.Clear();
        // Gives sounds and moves that were already scheduled time to show up after the game has
        // gone.
        game.Wait(10);
        Assert.Equal(("CVCWordsMode", ""), (game.TopScreen, game.Spoken()));
        Assert.Empty(game.World.All<LetterBoard>(alsoOff: true));
        Assert.Empty(game.World.All<LetterCubes>(alsoOff: true));

        game.Press(Key.Escape);
        game.Play(Mode.Learning);
        // Another game started afterwards must find its own scenery, without pieces of the closed
        // one, and must be playable to its end.
        Assert.Equal("pond-middle", Pond.Instance.Middle.Picture.Name);
        Assert.DoesNotContain(game.Pictures, picture => picture is "lighthouse" or "button-vowels");
        game.Spell();
        game.PressNext();
        Assert.Equal(1, game.Child[ChildScore.Learning]);
    }
}
