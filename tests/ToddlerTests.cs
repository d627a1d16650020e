/*
 * Plays the game with random input drawn from a seeded Chance and checks that nothing throws, that
 * no chooser covers a running game and that home can be reached again. Play is the main loop: it
 * calls Fiddle for one random act at a time, with SomethingToPress choosing the places, and ends
 * through GoHome. Two further tests tap on purpose, on close buttons and in quick series, to see
 * that a tap never lands on something that appeared under the finger.
 */
using System.Reflection;

namespace Orlenta.Tests;

/// <summary>
/// A child of three presses everything with two fingers, at any moment, while somebody tugs at the window and the machine is
/// busy with other things.
/// </summary>
public sealed class ToddlerTests
{
    /// <summary>
    /// Measured on World.RealTime, the game's clock.
    /// </summary>
    const double PlaySeconds = 300, VisitSeconds = 40;
    const int SeriesInAPlace = 25;

    static readonly Key[] keys = [Key.Escape, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down, Key.Enter, Key.Space];
    static readonly string[] choosers = [Mode.SpellingChooser, Mode.WordFamilyChooser];
    static readonly Vector2[] windows = [new(1280, 720), new(1024, 768), new(1680, 720), new(800, 800), new(1800, 600)];

    /// <summary>What a child can open without a grown-up, besides the games.</summary>
    static readonly string[] openPlaces =
    [
        .. choosers, "StickerScreen", "ZibboRoomRewamp", "NewActivityCC", "AboutUs_Popup", "OurStoryScreen",
        "NewOurStoryScreen", "OurStory_Video", "ShopPopUp", "ShopInMainScreenPopup", "YoutubePopup", ParentSectionScript.Screen,
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_breaks_and_the_way_home_stays_open(int seed)
    {
        // One seed drives both the world and the child, so a failing run can be repeated. The
        // learning round afterwards shows that the game can still be played to its Next button.
        var game = GameDriver.AtHome(new WorldSetup { Seed = seed });
        Play(game, new Chance(seed), PlaySeconds);
        game.Wait(3);
        game.Play(Mode.Learning);
        game.Spell();
        game.WaitForNext();
    }

    [Fact]
    public void Every_game_and_every_place_that_is_open_to_children_stands_it()
    {
        var game = GameDriver.AtHome();
        var whim = new Chance(0);
        // Found by reflection, so a new public static Mode field is played without a change here.
        // OfType drops fields of other types, such as the names of the choosers.
        var modes = typeof(Mode).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null)).OfType<Mode>();
        foreach (var mode in modes) Visit(() => game.StartMode(mode));
        foreach (var place in openPlaces)
        {
            game.WaitUntil(() => StackManager.IsBuilt(place));
            Visit(() => game.Open(place));
        }

        void Visit(Action enter)
        {
            enter();
            Play(game, whim, VisitSeconds);
        }
    }

    [Fact]
    public void Hammering_on_a_close_button_closes_and_opens_nothing()
    {
        var game = GameDriver.AtHome();
        foreach (var place in openPlaces.Append(ParentMenu.Screen))
        {
            game.WaitForHome();
            game.WaitUntil(() => StackManager.IsBuilt(place));
            game.Open(place);
            game.Wait(2);
            // The point is taken once, while the button is there. The later taps fall on the same
            // place when the popup has gone and must not open what lies below.
            var point = game[place].Below<Button>().Select(button => button.Object)
                .First(button => button.Name is "BackButton" || button.Name.Contains("Close")).StageBounds.Middle;
            // The wait stands in the loop's step, so each of the ten taps is followed by 0.4 s.
            for (var tap = 0; tap < 10; tap++, game.Wait(0.4)) game.PressAt(point);
            game.Wait(1);
            // The garden's leads into the house, and whoever goes on for long means the one there.
            Assert.Equal(StackManager.HomeScreen, game.TopScreen);
            GoHome(game);
        }
    }

    [Fact]
    public void No_tap_of_a_series_is_taken_by_what_has_come_since_the_first()
    {
        var (game, whim) = (GameDriver.AtHome(), new Chance(0));
        foreach (var place in openPlaces.Append(ParentMenu.Screen))
        {
            game.WaitUntil(() => StackManager.IsBuilt(place));
            game.Open(place);
            // A series may have led to the quit popup; the visit then ends early and GoHome leaves
            // it.
            for (var series = 0; series < SeriesInAPlace && game.TopScreen != "QuitConformPopup"; series++)
            {
                // Whatever was tapped before is forgotten.
                game.Wait(1.5);
                TapInARow(game, whim, SomethingToPress(game, whim));
            }
            GoHome(game);
        }
    }

    /// <summary>Ends at home. Nothing may have been handed to the system.</summary>
    static void Play(GameDriver game, Chance whim, double seconds)
    {
        var end = game.World.RealTime + seconds;
        while (game.World.RealTime < end)
        {
            // The second finger changes between down and up at each call, so it often stays down
            // through several acts.
            if (whim.Range(0, 4) == 0) game.MoveSecondFinger(SomethingToPress(game, whim));
            Fiddle(game, whim);
            // One long step of up to a second, as on a machine that is busy elsewhere.
            if (whim.Range(0, 8) == 0) game.World.Step(whim.Range(0.1f, 1));
            Assert.False(game.IsInGame && choosers.Any(StackManager.Instance.Holds), "A chooser covers the running game.");
            if (game.TopScreen == "QuitConformPopup") GoHome(game);
            game.Wait(whim.Pick([0, 0.05, 0.2, 0.6, 2]));
            // The list is thrown away; building it lets errors in drawing fail the test too.
            new DrawList().Of(game.World);
        }
        Assert.Equal(0, game.Machine.Deeds);
        GoHome(game);
    }

    static void Fiddle(GameDriver game, Chance whim)
    {
        // A guarded case that does not hold falls through to the next. A roll of 50 carries a
        // letter to its box while a word is playable, and otherwise becomes a drag between two
        // random places.
        switch (whim.Range(0, 100))
        {
            case < 40: game.PressAt(SomethingToPress(game, whim)); break;
            case < 65 when game.IsPlayable && game.Board.NextBox is { } box:
                // If the letter is not on the tray, the drag starts at a random place and still
                // ends on the box.
                Carry(game.Board.Tray.Find(box.Letter)?.Object.StagePlace ?? SomethingToPress(game, whim), box.Object.StagePlace);
                break;
            case < 85: Carry(SomethingToPress(game, whim), SomethingToPress(game, whim)); break;
            case < 95: game.Press(whim.Pick(keys)); break;
            case < 97: game.World.ScreenSize = whim.Pick(windows); break;
            // The finger is not lifted here; at the latest GoHome does it.
            case < 99: game.Hold(SomethingToPress(game, whim)); break;
            default: game.World.LoseFocus(); break;
        }

        void Carry(Vector2 from, Vector2 to)
        {
            game.Hold(from);
            game.MoveTo(to, whim.Range(0.05f, 0.6f));
            game.LetGo();
        }
    }

    /// <summary>With a trembling finger.</summary>
    static void TapInARow(GameDriver game, Chance whim, Vector2 place)
    {
        // One pause serves the whole series, because the check below compares it with the tap
        // rules.
        var pause = whim.Range(0.15f, 0.7f);
        var taps = new Vector2[whim.Range(1, 6)];
        foreach (ref var tap in taps.AsSpan()) tap = place + new Vector2(whim.Range(-8f, 8f), whim.Range(-8f, 8f));
        // What lay under each tap before the first one. ToArray matters: a lazy query would look
        // only later, when the screen may have changed.
        var meant = taps.Select(ControlAt).ToArray();
        foreach (var tap in taps)
        {
            game.Hold(tap);
            // Set only when the tap pressed a control that lay under none of the taps at the
            // start.
            var taken = ControlAt(tap) is { IsPressed: true } control && !meant.Contains(control) ? control : null;
            // A newcomer may take the tap if its TapRules allow it: with a NearestPause of 0.3, a
            // series at 0.5 s passes and one at 0.2 s does not.
            var mayTake = taken?.Object.Above<TapRules>() is { } rules && (rules.Together || rules.NearestPause < pause);
            // If the first tap was aimed at no control, there is nothing it could have been meant
            // for, and the tap passes.
            Assert.True(taken == null || mayTake || meant[0] == null,
                $"\"{taken?.Object}\" took a tap that was meant for \"{meant[0]?.Object}\".");
            game.LetGo();
            game.Wait(pause);
        }

        Control? ControlAt(Vector2 point) => game.World.Interface.TopAt(game.World.ToWindow(point))?.Above<Control>();
    }

    static Vector2 SomethingToPress(GameDriver game, Chance whim)
    {
        var world = game.World;
        // The stage has its origin in the middle, so half its size each way covers all of it.
        var anywhere = new Vector2(whim.Range(-0.5f, 0.5f), whim.Range(-0.5f, 0.5f)) * world.StageSize;
        // The random point keeps the list from ever being empty. Graphics count only if they are
        // on top at their own middle; hit boxes are added without that check.
        return whim.Pick([
            anywhere,
            .. world.All<Graphic>().Where(graphic => graphic.Catches).Select(graphic => graphic.Object)
                .Where(thing => world.Interface.TopAt(world.ToWindow(thing.StageBounds.Middle)) == thing)
                .Concat(world.All<HitBox>().Select(box => box.Object))
                .Select(thing => thing.StageBounds.Middle),
        ]);
    }

    static void GoHome(GameDriver game)
    {
        // Both fingers go up first, since Play may end with either of them down.
        game.World.Touches.Release(Steps.SecondFinger, default);
        game.LetGo();
        for (var tries = 0; !IsAtHome(); tries++)
        {
            // Thirty presses of Escape are allowed before the screen on top is named as a trap.
            Assert.True(tries < 30, $"Escape does not lead out of \"{game.TopScreen}\".");
            game.WaitForGate();
            game.Press(Key.Escape);
            game.Wait(1);
        }

        bool IsAtHome()
        {
            game.WaitForGate();
            return !game.IsInGame && game.TopScreen == "BackGround";
        }
    }
}
