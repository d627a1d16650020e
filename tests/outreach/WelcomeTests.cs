/*
 * Drives the welcome popup and its spoken messages through a simulated game. xUnit builds the
 * class anew for every test, so each one begins with a fresh driver in the main scene and with
 * OurImpactTab on view. Tests of the popup wait for the gate, then press, swipe and let game time
 * pass. Tests that need another start build a second driver and leave the first alone.
 * AudioManager, StackManager and Device are reached statically, beside the driver.
 */
namespace Orlenta.Tests;

public class WelcomeTests
{
    readonly GameDriver game = GameDriver.InMainScene(null, ("AppLaunchCountForHelp", 1));

    public WelcomeTests() => game.WaitFor("OurImpactTab");

    [Fact]
    public void Nobody_leaves_it_for_five_seconds_and_never_by_the_back_key()
    {
        game.WaitForGate();
        game.Press(Key.Escape);
        game.Wait(1.5);
        Assert.Equal((OnBoardingHelpPopup.Screen, false), (game.TopScreen, game.Shows("closeButtonIcon")));
        // The close button was still hidden after 1.5 seconds and has 2 more to come. Escape is
        // then pressed again, because the key must stay without effect even when the button is
        // there.
        game.WaitFor("closeButtonIcon", atMost: 2);
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal(OnBoardingHelpPopup.Screen, game.TopScreen);
    }

    [Fact]
    public void Its_pages_turn_by_button_back_and_forth_and_the_last_leads_home()
    {
        game.WaitForGate();
        Assert.False(game["btnPrev"].Need<Button>().Answers);
        // Each pair holds a button and the one page that must be on afterwards: forth, back, forth
        // again and on to the last.
        foreach (var (button, page) in new[]
                 { ("btnNext", "OurstoryTab"), ("btnPrev", "OurImpactTab"), ("btnNext", "OurstoryTab"), ("btnNext", "ForParentsTab") })
        {
            game.Press(button);
            // The second press comes while the page is still turning and must not count. If it
            // did, the first pair would end on ForParentsTab instead of OurstoryTab.
            game.Press(button);
            game.Wait(1.3);
            Assert.Equal([page], game["Pages"].Children.Where(other => other.On).Select(other => other.Name));
        }
        game.Press("btnNext");
        game.Wait(1);
        Assert.Equal((StackManager.HomeScreen, true), (game.TopScreen, game.Shows("Btn_Setting")));
    }

    /// <summary>
    /// A quick flick, a slow drag of four seconds and the same drag with two fingers must all turn
    /// pages alike.
    /// </summary>
    [Theory, InlineData(0.2, false), InlineData(4, false), InlineData(4, true)]
    public void It_can_be_left_by_swipes_alone_past_the_strip_within(double seconds, bool hasTwoFingers)
    {
        game.WaitForGate();
        // There is nothing before the first page, so a swipe to the right has to leave it where it
        // is.
        Swipe(100, seconds, hasTwoFingers);
        Assert.True(game.Shows("OurImpactTab"));
        // The second page holds a strip of its own. The first swipe reaches that page, the second
        // moves its strip on to the messages, and the third gets past it to the last page.
        foreach (var shown in (string[])["OurstoryTab/Body", "Messages", "ForParentsTab"])
        {
            Swipe(-400, seconds, hasTwoFingers);
            Assert.True(game.Shows(shown));
        }
        Swipe(-400, seconds, hasTwoFingers);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
    }

    [Fact]
    public void One_message_speaks_at_a_time_while_the_music_rests()
    {
        game.WaitForGate();
        game.Press("btnNext");
        game.Wait(1.5);
        Swipe(-100);
        // Sound is switched off beforehand so that the last assertion can tell whether the return
        // of the music has wrongly switched sound on as well.
        AudioManager.SetSoundStatus(false);
        game.Press("Sound_0");
        game.Wait(1);
        game.Press("Sound_2");
        game.Wait(2);
        Assert.Equal((false, true, false), (game.Shows("Sound_0/PlayMode"), game.Shows("Sound_2/PlayMode"), AudioManager.MusicStatus));
        Assert.Contains(game.World.Sound.Audible, clip => clip.Name == "Speech_2");
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Name is "Speech_0" or "home");
        // The clock belongs to the second message: it began two seconds ago, while the first had
        // started a second earlier.
        Assert.Equal("00:02", game.TextOf("Sound_2/PlayMode/progressBarContainer/CurrentTimeTxt"));

        game.Press("Sound_2");
        // A second press pauses. Three seconds pass, yet the clock still reads 00:02, and the
        // music plays during the pause.
        game.Wait(3);
        Assert.Equal((true, true), (game.Shows("Sound_2/PlayMode/Signs/btn_Play"), AudioManager.MusicStatus));
        Assert.Equal("00:02", game.TextOf("Sound_2/PlayMode/progressBarContainer/CurrentTimeTxt"));
        game.Press("Sound_2");
        var voice = game["OurstoryTab/Body"].Need<Source>();
        // What is left is worked out after the message goes on. A clip of 10 seconds that stands
        // at 2 leaves 8, so PlayMode has to vanish after 8 to 8.2 seconds; starting over would
        // take the full 10.
        var rest = voice.Clip!.Length - voice.Time;
        Assert.InRange(game.WaitUntil(() => !game.Shows("Sound_2/PlayMode"), atMost: 60), rest, rest + 0.2);
        Assert.Equal((true, false), (AudioManager.MusicStatus, AudioManager.SoundStatus));
    }

    [Fact]
    public void A_message_that_is_heard_late_is_heard_to_its_end()
    {
        var other = GameDriver.AtHome();
        other.Open("OurStoryScreen");
        // The speaker isn't ready for the first 0.4 seconds after the press, so the message is
        // asked for before anything can be heard.
        var card = new Recorder { IsReady = false };
        other.World.Sound.Speaker = card;
        other.Press("Sound_2");
        other.Wait(0.4);
        card.IsReady = true;
        other.WaitUntil(() => !other.Shows("PlayMode"), atMost: 60);
        other.Wait(1);
        var message = card.Sounds.Single(sound => sound.Clip.Name == "Speech_2");
        var (begin, end) = card.Span(message);
        // The span is counted in samples, and dividing it by the rate gives seconds. Had the 0.4
        // silent seconds been cut from the message, the difference would be far above the
        // tolerance.
        Assert.Equal(message.Clip.Length, (end - begin) / (double)Recorder.Rate, tolerance: 0.02);
    }

    [Fact]
    public void The_strip_stands_still_for_who_listens_and_turns_again_once_somebody_has_turned_it_or_left()
    {
        game.WaitForGate();
        game.Press("btnNext");
        game.Wait(1.5);
        var strip = game["OurstoryTab/Body/Window"].Need<Pager>();
        Swipe(-100);
        game.Press("Sound_0");
        // Forty seconds outlast the message. The strip must still be on page 2 although nobody
        // speaks any more, since having listened is enough to hold it.
        game.Wait(40);
        Assert.Equal((2, false), (strip.Page, game.Shows("PlayMode")));
        // A turn by hand sets the strip going again, so it comes back to page 2 without another
        // swipe.
        Swipe(100);
        game.WaitUntil(() => strip.Page == 2, atMost: 12);
        game.Wait(1);

        game.Use("Sound_0");
        Swipe(100);
        // While the message plays, even a strip turned by hand keeps its page. It moves on later,
        // within the 17 seconds that follow.
        game.Wait(15);
        Assert.Equal((1, true), (strip.Page, game.Shows("PlayMode")));
        game.WaitUntil(() => strip.Page == 2, atMost: 17);
        game.Wait(1);

        game.Use("Sound_0");
        // Leaving the page and coming back releases the strip too, with no swipe at all.
        game.Press("btnNext");
        game.Wait(1.5);
        game.Press("btnPrev");
        game.WaitUntil(() => strip.Page == 1, atMost: 13);
    }

    [Fact]
    public void The_strip_waits_while_a_message_comes_and_one_that_was_left_meanwhile_is_as_it_was()
    {
        using var delivery = new ScratchFolder();
        using var data = new ScratchFolder();
        // The pack takes ten seconds to come, so the look after six falls into the middle of the
        // wait.
        delivery.PutPack("speechfounder", "art/blank.svg", seconds: 10);
        var other = GameDriver.AtHome(new() { PackDelivery = delivery.Location, Files = data.Files });
        other.Open("OurStoryScreen");
        other.Use("Sound_1");
        other.Wait(6);
        Assert.Equal(1, other["Top/Window"].Need<Pager>().Page);
        StackManager.Instance.CloseAll();
        other.Open(ParentMenu.Screen);
        // Asked for again in the menu, the message is left for another tab while its pack is still
        // coming. On return its progress must be gone.
        other.Use("Sound_1");
        Assert.True(other.Shows("DownloadProgress"));
        other.Use("Btn_Settings");
        other.Use("Btn_Home");
        Assert.False(other.Shows("DownloadProgress"));
    }

    [Fact]
    public void A_message_whose_pack_is_out_of_reach_says_so_and_can_be_asked_for_again()
    {
        var machine = new RememberingPlatform { IsOnline = false };
        var away = GameDriver.AtHome(new() { Platform = machine, PackDelivery = "nowhere" });
        away.Open("OurStoryScreen");
        // The second round shows that a failed fetch leaves the message ready to be asked for
        // again.
        for (var tries = 0; tries < 2; tries++)
        {
            away.Press("Sound_1");
            away.Wait(1);
            Assert.Equal(PackGate.NoConnection, away.TopScreen);
            away.Press("OK");
            away.Wait(1);
        }
        Assert.Equal((true, false), (AudioManager.MusicStatus, away.Shows("PlayMode")));
    }

    [Fact]
    public void The_controller_for_other_scenes_opens_it_once_and_counts_the_launch()
    {
        var other = GameDriver.AtHome();
        // The count is read before the controller is made, as a tuple is evaluated from left to
        // right. The other way round, the launch might already be in it.
        var (launches, controller) = (Device.Launches.Value, other.World.Make("Help").Add<IntialHelpPopupController>());
        other.Wait(0.1);
        Assert.Equal(launches + 1, controller.LaunchCountForInitalHelp);
        Device.WelcomeStep.Value = 1;
        controller.CheckForHelpEnable();
        Assert.Equal(OnBoardingHelpPopup.Screen, other.TopScreen);
        StackManager.Instance.CloseAll();
        // With the family hidden, a further check must leave the home screen on top, with the step
        // at 3.
        ChildPreference.HidesFamily.Value = true;
        controller.CheckForHelpEnable();
        Assert.Equal((StackManager.HomeScreen, 3), (other.TopScreen, Device.WelcomeStep.Value));
    }

    /// <summary>
    /// Drags sideways from the middle, 60 up the axis: a negative distance goes to the next page, a
    /// positive one back. The 1.6 seconds let the turn end before the caller looks.
    /// </summary>
    void Swipe(float by, double seconds = 0.2, bool hasTwoFingers = false)
    {
        if (hasTwoFingers) game.DragWithTwoFingers(new(0, 60), new(by, 60), seconds);
        else game.Drag(new Vector2(0, 60), new(by, 60), seconds);
        game.Wait(1.6);
    }
}
