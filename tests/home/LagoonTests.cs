/*
 * Watches the home screen live by itself and answer the player: friends who greet, fish, drops,
 * shining coaches, sounds, child settings and side buttons. A test starts a GameDriver, lets game
 * time pass with its wait methods, and then asks what is shown, what has been heard and which move
 * a character plays. WaitFor and WaitUntil return the seconds they took, counted from the call and
 * not from the launch, and throw a TimeoutException when nothing comes. Heard keeps growing, so
 * tests clear it before they check for silence or for a single sound.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class LagoonTests
{
    const string Greeting = "Saying_Hi_From_Left_To_Front";

    // He ends his idle move before he greets.
    const double LongestIdle = 3.7;

    static string? LionMove(Driver game) => game["HomeLion"].Need<Character>().Current?.Name;

    static double WaitForGreeting(Driver game) => game.WaitUntil(() => LionMove(game) == Greeting);

    [Fact]
    public void Left_alone_the_lion_greets_then_the_rabbit_and_after_a_game_the_rabbit_is_first()
    {
        var game = GameDriver.InMainScene();
        // The greeting is due at 11 s, but the idle move is played to its end first, so it may
        // come as late as 14.7 s.
        Assert.InRange(WaitForGreeting(game), 11, 11 + LongestIdle);
        game.WaitUntil(() => LionMove(game) != Greeting);
        Assert.True(game.HasHeard("hi-im-zibbo-lets-play") && game.HasHeard("laugh-deep"));

        // Counted from the end of the lion's greeting, not from the launch.
        About(10, game.WaitFor("Rabbit"));
        game.WaitUntil(() => !game.Shows("Rabbit"), atMost: 8);
        Assert.True(game.HasHeard("hi-im-obbi-hop-hop-lets-spell") && game.HasHeard("laugh-light"));
        // Here the timeout is the success: after one visit each, neither comes again within the
        // time that WaitUntil allows.
        Assert.Throws<TimeoutException>(() => game.WaitUntil(() => game.Shows("Rabbit") || LionMove(game) == Greeting));
        Assert.True(game.HasHeard("zibbo/hi"));

        game.Play(Mode.Learning);
        game.LeaveGame();
        // Coming back from a game starts a shorter wait, and the turn goes to the rabbit.
        About(4, game.WaitFor("Rabbit"));
    }

    [Theory, InlineData(6), InlineData(9)]
    public void Nobody_comes_while_a_popup_is_open_and_the_lion_is_called_when_it_has_closed(double openedAt)
    {
        var game = GameDriver.InMainScene();
        game.Wait(openedAt);
        game.Open("QuitConformPopup");
        Assert.Throws<TimeoutException>(() => WaitForGreeting(game));
        Assert.False(game.HasHeard("zibbo/hi"));

        game.Press(Key.Escape);
        // A popup opened at 6 s, while the intro still runs, leaves 4 s to wait after closing, so
        // the greeting falls between 3.9 and 7.7 s. One opened at 9 s leaves 10, so between 9.9
        // and 13.7 s.
        var wait = openedAt < 7 ? 4 : 10;
        Assert.InRange(WaitForGreeting(game), wait - 0.1, wait + LongestIdle);
    }

    [Fact]
    public void The_lion_answers_a_tap_but_not_while_he_waves_or_introduces_himself()
    {
        var game = GameDriver.AtHome();
        game.Heard.Clear();
        // The second and third tap meet a lion who is already waving, so the three give a single
        // "hi".
        for (var tap = 0; tap < 3; tap++) game.Press("HomeLion/Touch");
        Assert.Equal("Lion_Saying_Hi", LionMove(game));
        Assert.Single(game.Heard, "Voice/zibbo/hi");

        WaitForGreeting(game);
        game.Press("HomeLion/Touch");
        Assert.Equal(Greeting, LionMove(game));
        // The tap must not have upset the round either: the rabbit still follows.
        game.WaitFor("Rabbit");
    }

    [Theory, InlineData("HomeLion"), InlineData("Rabbit")]
    public void A_game_ends_an_introduction_and_no_greeting_sounds_over_it(string friend)
    {
        var game = GameDriver.InMainScene();
        WaitForGreeting(game);
        // The lion's case starts the game as his greeting begins, the rabbit's as soon as the
        // rabbit is there.
        if (friend == "Rabbit") game.WaitFor(friend);
        // Forgets an introduction that has already started, so that the check covers what starts
        // after this point.
        game.Heard.Clear();
        game.Play(Mode.Learning);
        game.Wait(20);
        Assert.DoesNotContain(game.Heard, clip => clip.Contains("hi-im-"));

        game.LeaveGame();
        Assert.False(game.Shows("Rabbit"));
        Assert.Equal("Standing_Left_Pose_Idle", LionMove(game));
    }

    [Fact]
    public void Other_friends_may_look_in_by_turns_wherever_there_is_a_place()
    {
        var game = GameDriver.InMainScene();
        // Found even while it is switched off. Friends and places are exchanged before the first
        // visit is due.
        var controller = game.World.First<CharacterIntroController>(alsoOff: true)!;
        (controller.Friends, controller.Places) = (["Cat", "Bear"], [game["Main_Left"].Need<IntroPlace>()]);
        game.WaitFor("Main_Left/Cat");
        game.WaitUntil(() => game.HasHeard("hello-im-fenna-shall-we-read"), atMost: 3);
        game.Play(Mode.Learning);
        game.LeaveGame();
        // The bear and not the cat again: whose turn it is outlasts a game.
        game.WaitFor("Main_Left/Bear", atMost: 30);
        game.WaitUntil(() => game.HasHeard("hello-im-pembo-words-are-fun"), atMost: 3);
    }

    [Fact]
    public void The_fish_jumps_every_five_seconds_in_three_colours()
    {
        var game = GameDriver.InMainScene();
        var jumps = new List<(string Name, double Time)>();
        // Notes the game time at which a jump starts, so that the distance between two jumps can
        // be measured afterwards.
        game["FishSpineMainscreen/Fish/Body"].Need<Character>().Started += jump => jumps.Add((jump.Name, game.World.GameTime));
        game.Wait(22);
        // The colour is the last part of the move's name. The fourth jump shows that the row
        // begins again after three.
        Assert.Equal(["Orange", "Purple", "Red", "Orange"], jumps.Select(jump => jump.Name.Split('_')[^1]));
        About(5, jumps[3].Time - jumps[2].Time);
    }

    [Fact]
    public void Nothing_splashes_unseen_under_another_page()
    {
        var game = GameDriver.InMainScene();
        game.Wait(8);
        game.OpenChooser();
        game.Wait(3);
        // Cleared three seconds after the chooser has opened, so that a splash from before does
        // not count.
        game.Heard.Clear();
        game.Wait(12);
        Assert.False(game.HasHeard("small-fish-plop") || game.Shows("water_drops"));
        game.Press("Btn_Close");
        // The drops and the plop have to return once the page is closed, which shows that they
        // were held back and not ended.
        game.WaitFor("water_drops", atMost: 4);
        game.WaitUntil(() => game.HasHeard("small-fish-plop"), atMost: 6);
    }

    [Fact]
    public void One_coach_shines_at_a_time_and_drops_fall_at_three_different_places()
    {
        var game = GameDriver.InMainScene();
        game.Wait(3.7);
        // The wait stands in the loop's last part and so follows each check: they fall at 3.7, 6.7
        // and so on up to 24.7 s.
        for (var round = 0; round < 8; round++, game.Wait(3))
            Assert.Equal(3, Named("water_drops").Select(drop => drop.Parent).Distinct().Count());

        var shining = new List<Coach>();
        // Single fails if two boards shine at once or none does. Four looks, two seconds apart,
        // must find three coaches and then the first one again.
        for (var turn = 0; turn < 4; turn++, game.Wait(2)) shining.Add(Named("boat_board_shine").Single().Above<Coach>()!);
        Assert.Equal(3, shining.Distinct().Count());
        Assert.Same(shining[0], shining[3]);

        IEnumerable<SceneObject> Named(string name) => game["MainScreen"].Tree().Where(thing => thing.Name == name);
    }

    [Theory, InlineData(true, true), InlineData(false, true), InlineData(true, false)]
    public void Each_sound_follows_its_own_switch_also_after_a_game(bool effects, bool music)
    {
        var game = GameDriver.InMainScene();
        game.Child[ChildSetting.LetterSound] = effects;
        game.Child[ChildSetting.BackgroundSound] = music;
        // The horn sounds as soon as the scene begins, so the switches are set first and the game
        // is started again to have them hold from the first sound.
        game = game.Restart();
        game.Wait(20);
        game.OpenChooser();
        game.Press("Btn_Learning");
        About(1.75, game.WaitFor("Gameplay"));
        // Music and water of the home screen must have stopped by the time the game shows,
        // whichever switches are on.
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Name is "home" or "boat-lapping");
        game.LeaveGame();

        foreach (var clip in (string[])["tap-bubble", "leaves-close-right", "leaves-close-left", "hi-im-zibbo-lets-play"])
            Assert.Equal(effects, game.HasHeard(clip));
        // On the way in, and on the way out.
        Assert.Equal(effects ? 2 : 0, game.Heard.Count(clip => clip.EndsWith("leaves-close-right")));
        foreach (var clip in (string[])["music/home", "boat-lapping", "ship-horn", "small-fish-plop"])
            Assert.Equal(music, game.HasHeard(clip));
        // Asks what sounds now, after the return, while the checks above look at what was heard at
        // some time.
        Assert.Equal(music, game.World.Sound.Audible.Any(clip => clip.Name == "home"));
    }

    [Fact]
    public void Another_child_brings_a_name_plate_and_their_own_buttons_and_settings()
    {
        var game = Ready();
        Device.HasNamedChildren.Value = true;
        var children = xdocument_handling.Instance;
        Rename("Child 1", "Ann");
        Assert.False(game.Shows("UserNameLogo/UserNameLogo"), "An only child needs no plate.");

        // Taken while the family button still stands there. Once it is hidden, the room button
        // must have moved into exactly this place.
        var corner = game["ZibboFriendsButton"].StagePlace;
        children.CreateNewStudent("Mia");
        children.SwitchTo("Mia");
        game.Child[ChildPreference.HidesFamily] = true;
        game.Child[ChildSetting.ForceToOrder] = false;
        game.Wait(0.7);
        Assert.Equal("Mia", game.TextOf("UserNameLogo/UserNameLogo"));
        Assert.Equal((false, corner), (game.Shows("ZibboFriendsButton"), game["ZibboRoomBtn"].StagePlace));
        // The setting was changed for Mia while she was the current child, and the menu must
        // follow without a restart.
        Assert.False(Main_menu.Instance.ForceToOrder);

        Rename("Mia", "Noah");
        Assert.Equal("Noah", game.TextOf("UserNameLogo/UserNameLogo"));
        game.Press("UserNameLogo/UserNameLogo");
        Assert.True(game.HasHeard("tap-soft"));

        void Rename(string oldName, string name)
        {
            // The rename changes the child's record, and the event tells the screens. Mind the
            // order: Rename takes the old name first, the event the new one.
            children.Rename(oldName, name);
            EditUserDetails.OnEditUserDetails.Raise(name, oldName);
            game.Wait(0.6);
        }
    }

    [Theory]
    [InlineData("Btn_Setting", "ParentSectionPopUp")]
    [InlineData("worksheetBtn", "ParentSectionPopUp")]
    [InlineData("Btn_GiftCollection", "StickerScreen")]
    [InlineData("WhyFree", "AboutUs_Popup")]
    [InlineData("ZibboFriendsButton", "ShopPopUp")]
    [InlineData("YouTube_btn-main", "YoutubePopup")]
    public void A_side_button_pressed_twice_answers_once(string button, string opens)
    {
        var game = Ready();
        game.Press(button);
        game.Press(button);
        game.Wait(1);
        // The second press must neither sound nor open anything more, so one tap is heard although
        // the button was pressed twice.
        Assert.Single(game.Heard, clip => clip.EndsWith("tap-soft"));
        Assert.Equal(opens, game.TopScreen);
        // Pressing WhyFree also leaves a lasting mark; the other buttons must not set it.
        Assert.Equal(button == "WhyFree" ? 1 : 0, game.Preference("WhyItsFreeBadgeAnim"));
    }
}
