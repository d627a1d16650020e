/*
 * Follows a launch from the loading scene to the main scene, and the cases that change it: no
 * intro, no sound, another window shape, a friend who doesn't finish, a second copy of the
 * program. The tests begin at GameDriver.AtLoading or Game.Launch, let game time run and measure
 * when things appear. IsInMainScene marks the end of loading, which shows in a StackManager coming
 * to exist.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public class LoadingSceneTests
{
    static bool IsInMainScene() => StackManager.Existing != null;

    [Theory]
    [InlineData(2, "Voice/intro/zibbo-and-obbi", "Pembo Zibbo Obbi Fenna")]
    [InlineData(0, "Voice/intro/pembo-and-fenna", "Obbi Fenna Pembo Zibbo")]
    public void Four_friends_greet_beside_a_bar_that_only_rises_and_the_main_scene_comes_once(int seed, string voice, string row)
    {
        var game = GameDriver.AtLoading(new WorldSetup { Seed = seed });
        Assert.Equal("Loading...", game.TextOf("Caption"));
        // Kept to check that the children's data passes into the main scene as the same object,
        // and that no second one is made there.
        var children = xdocument_handling.Instance;
        game.WaitFor("Intro");
        var began = game.World.RealTime;
        Assert.Equal(["Sound/air/pond-air", voice], game.Heard);
        var friends = game["Intro"].Below<Character>().OrderBy(friend => friend.Object.StagePlace.X);
        Assert.Equal(row.Split(' '), friends.Select(friend => friend.Role));

        Assert.Equal(1.6, game.WaitFor("Bar"), 0.03);
        Assert.Equal("0%", game.TextOf("Percentage"));
        var fills = new List<float>();
        game.WaitUntil(() =>
        {
            fills.Add(game["Bar/Fill"].Need<Image>().Fill);
            return game.TextOf("Percentage") == "100%";
        });
        // Equal to its own sorted copy means that the fill may pause but not fall back.
        Assert.Equal(fills.Order(), fills);
        // Counted from the start of the intro: the bar appears at 1.6 seconds, is full at 8.35,
        // and the main scene follows at about 10.5.
        Assert.Equal(8.35, game.World.RealTime - began, 0.05);

        game.WaitUntil(IsInMainScene);
        Assert.Equal(10.5, game.World.RealTime - began, 0.1);
        Assert.Same(children, game.World.All<xdocument_handling>(alsoOff: true).Single());
        var stack = StackManager.Instance;
        // Time enough for a second load to show itself, which would put another StackManager in
        // place of this one.
        game.Wait(3);
        Assert.Same(stack, StackManager.Instance);
    }

    [Theory, InlineData(1), InlineData(0)]
    public void The_loading_scene_dissolves_into_the_lagoon(int showsIntro)
    {
        var game = GameDriver.AtLoading(new WorldSetup { ScreenSize = new(284, 160) }, ("IsShowCharIntroOnLaunch", showsIntro));
        game.WaitUntil(() => game["Start"].Need<LoadingScreen>().isCallCompletedVideo);
        if (showsIntro == 1) game.Wait(0.5);
        var before = Look();
        while (game.Shows("LoadingScreen"))
        {
            game.World.Step();
            var now = Look();
            // Compares two neighbouring frames byte by byte, on a scale of 0 to 255. A dissolve
            // changes the average by a few steps per frame, while a hard cut between the scenes
            // would exceed 6.
            Assert.InRange(before.Zip(now, (a, b) => Math.Abs(a - b)).Average(), 0, 6);
            before = now;
        }
        Assert.True(Main_menu.IsShowing);
        Assert.Equal("Canvas", game.World.First<Canvas>()!.Object.Name);

        byte[] Look()
        {
            using var picture = SKBitmap.Decode(Capture.Png(game.World));
            return picture.Bytes;
        }
    }

    [Fact]
    public void The_bar_leads_on_when_the_lion_never_ends()
    {
        var game = GameDriver.AtLoading();
        game.WaitFor("Intro");
        game.Wait(1);
        // Takes away the animation whose end would lead on. The wait starts one second into the
        // intro, so the main scene comes at about 11.4 seconds instead of 10.5.
        game["Zibbo"].Need<Character>().Clear();
        Assert.Equal(10.4, game.WaitUntil(IsInMainScene), 0.1);
    }

    [Fact]
    public void With_the_intro_switched_off_the_main_scene_comes_at_once()
    {
        var game = GameDriver.AtLoading(null, ("IsShowCharIntroOnLaunch", 0), ("isPatchForOurStoryVideo", 1));
        Assert.InRange(game.WaitUntil(IsInMainScene), 0, 0.1);
        Assert.DoesNotContain(game.Heard, clip => clip.StartsWith("Voice/intro/"));
    }

    [Fact]
    public void Nobody_greets_aloud_where_the_sounds_were_switched_off()
    {
        var evening = GameDriver.InMainScene();
        AudioManager.SetSoundStatus(false);
        evening.World.Quit();
        // Taking over the files of the evening's game carries the switched-off sounds into this
        // launch.
        var morning = GameDriver.AtLoading(new WorldSetup { Files = evening.World.Files });
        morning.WaitUntil(IsInMainScene);
        // The two sounds of the home screen may or may not have begun by now, so they are left
        // out; a greeting would remain as a second entry and fail the test.
        Assert.Equal(["Sound/air/pond-air"], morning.Heard.Distinct().Except(["Sound/music/home", "Sound/water/boat-lapping"]));
    }

    [Fact]
    public void The_shore_rises_when_the_window_gets_squarer()
    {
        var game = GameDriver.AtLoading();
        game.Wait(0.1);
        Assert.Equal((177, 320, 367), Heights());
        game.World.ScreenSize = new(1024, 768);
        game.Wait(0.1);
        Assert.Equal((250, 400, 400), Heights());

        (float, float, float) Heights() => (game["Ground"].Size.Y, game["Content"].Anchored.Y, game["Logo"].Anchored.Y);
    }

    [Theory, InlineData(0, false), InlineData(1, true), InlineData(2, false)]
    public void A_video_button_would_show_after_every_odd_launch(int launches, bool shows)
    {
        var game = GameDriver.AtLoading(null, ("CurrentLaunchCountForInitalHelp", launches));
        // The test makes the button and hands it to LoadingScreen, switched off, so that a button
        // found on was turned on by the launch.
        var button = game["Start"].Need<LoadingScreen>().yt_btn = game.World.Make("yt_btn");
        button.On = false;
        game.WaitFor("Intro");
        Assert.Equal(shows, button.On);
    }

    [Fact]
    public void A_second_copy_says_so_and_leaves()
    {
        using var folder = new ScratchFolder();
        var options = new StartOptions(Data: folder.Location);
        var first = new Driver(Game.Launch(options, new WorldSetup()));
        var copy = new Driver(Game.Launch(options, new WorldSetup()));
        copy.Wait(3);
        Assert.Contains("already open", copy.TextOf("AlreadyOpen"));
        copy.WaitUntil(() => copy.World.IsQuitting, atMost: 2);
        Assert.True(first.Shows("LoadingScreen"));
        // Closes the first copy's files before the scratch folder around them is disposed of.
        first.World.Files.Dispose();
    }
}
