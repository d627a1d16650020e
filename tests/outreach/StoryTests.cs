/*
 * Checks the film of the story, with its buttons, its download and the way its pictures and sound
 * keep together, and then the two panels of the story screen. Playing opens the film with a
 * Recorder in place of the loudspeaker, so a test can read where a sound was begun, delay it, or
 * act as if there were no sound card. Skipped divided by Recorder.Rate is the place in the film,
 * in seconds, at which a sound was taken up, and it is compared with the player's time.
 */
namespace Orlenta.Tests;

public class StoryTests
{
    const string Film = "OurStory_Video", WebAddress = "https://example.com/common-asset/wendaroeducation.mp4";

    readonly Recorder recorder = new();

    /// <summary>
    /// Takes the newest sound of the film at each use, because going on after a pause begins
    /// another one. It throws if none has begun yet.
    /// </summary>
    RecordedSound FilmSound => recorder.Sounds.Last(sound => sound.Clip.Path.StartsWith("Film/"));

    [Fact]
    public void The_film_plays_without_music_and_stays_in_step_after_a_pause()
    {
        var game = Playing(out var player);
        // Waits until the film stands at 30 seconds. It lasts 100, so the bar must be at 0.3.
        game.Wait(30 - player.Time);
        Assert.Equal(0.3f, game["FillBar"].Need<Slider>().Value, tolerance: 0.001f);
        Assert.Equal((false, true, true), (AudioManager.MusicStatus, AudioManager.SoundStatus, game.World.StaysAwake));

        game.Press("btn_AllScreen");
        game.Wait(1);
        game.Press("btn_Pause");
        var time = player.Time;
        game.Wait(5);
        Assert.Equal((time, false, true), (player.Time, game.World.StaysAwake, game.Shows("btn_Play")));
        game.Press("btn_Play");
        game.Wait(1);
        Assert.Equal(time + 1, player.Time, tolerance: 0.05f);
        // The sound begun after the pause must skip exactly the part already played, though a
        // second has passed since.
        Assert.Equal(time, FilmSound.Skipped / (float)Recorder.Rate, tolerance: 0.05f);

        game.Press("Close");
        game.Wait(1);
        Assert.Equal((true, false), (AudioManager.MusicStatus, game.World.StaysAwake));
    }

    [Fact]
    public void It_ends_with_a_button_that_begins_anew()
    {
        var game = Playing(out var player);
        game.WaitUntil(() => game.Shows("btn_Replay"), atMost: 101);
        Assert.Equal((100f, 1f, false), (player.Time, game["FillBar"].Need<Slider>().Value, game.World.StaysAwake));
        game.Wait(1);
        game.Press("btn_Replay");
        game.Wait(1);
        Assert.True(player is { IsPlaying: true, Time: < 1.1f });
        game.Press("Close");
        game.Wait(1);
        Assert.True(Device.IsReviewDue.Value);
    }

    [Fact]
    public void A_press_on_the_picture_brings_the_pause_button_for_three_seconds()
    {
        var game = Playing(out _);
        game.Press("btn_AllScreen");
        // The button must still show 2.9 seconds after the press and be gone after 3.1.
        game.Wait(2.9);
        Assert.True(game.Shows("btn_Pause"));
        game.Wait(0.2);
        Assert.False(game.Shows("btn_Pause"));
    }

    // At first nothing answers, then something comes that is no film.
    [Fact]
    public void Without_its_pack_the_film_comes_from_the_web_and_can_be_asked_for_until_it_does()
    {
        using var folder = new ScratchFolder();
        var machine = new RememberingPlatform();
        // With a pack delivery that doesn't exist, the film can come only from the platform's web,
        // which at first has nothing at the address.
        var game = GameDriver.AtHome(new() { Files = folder.Files, Platform = machine, PackDelivery = "nowhere" });
        game.Open(Film);
        // The first round uses the download that opening the film has begun; the second must ask
        // again with the play button. After both, the player must offer that button once more and
        // not be playing.
        foreach (var answer in (byte[]?[])[null, [1, 2, 3]])
        {
            if (answer != null) machine.Web[WebAddress] = () => new MemoryStream(answer);
            if (answer != null) game.Press("btn_Play");
            Arrive(game);
            game.WaitUntil(() => game.TopScreen == NotNow.Screen);
            game.Wait(1);
            game.Press("OK");
            game.Wait(1);
            Assert.Equal((Film, true, false), (game.TopScreen, game.Shows("btn_Play"), game.World.First<FilmPlayer>()!.IsPlaying));
        }
        // Serves the real film from the usual pack delivery, so the third request can succeed in
        // the same open player.
        machine.Web[WebAddress] = () => File.OpenRead(Path.Combine(new WorldSetup().PackDelivery, "wendaroeducation/wendaroeducation.mp4"));
        game.Press("btn_Play");
        Assert.True(game.Shows("btn_Download"));
        Arrive(game);
        game.WaitUntil(() => game.World.First<FilmPlayer>()!.IsPlaying);
    }

    [Fact]
    public void The_pictures_wait_for_a_sound_that_begins_late()
    {
        var game = Playing(out var player);
        game.Wait(1);
        var before = player.Time;
        // The sound reports that it runs 0.3 seconds behind, and within one step the film's time
        // must go back by as much.
        FilmSound.Late = 0.3f;
        game.World.Step();
        Assert.Equal(before - 0.3f, player.Time, tolerance: 0.02f);
    }

    [Fact]
    public void Without_a_sound_card_it_waits_for_three_seconds_and_one_that_answers_later_joins_in()
    {
        var game = Playing(out var player);
        game.Wait(1);
        recorder.IsReady = false;
        var time = player.Time;
        // The film stands still for three seconds in case the card answers. After five seconds in
        // all it is therefore only two further on, playing without sound.
        game.Wait(2.9);
        Assert.Equal(time, player.Time, tolerance: 0.05f);
        game.Wait(2.1);
        Assert.Equal(time + 2, player.Time, tolerance: 0.1f);

        recorder.IsReady = true;
        game.Wait(0.1);
        // The sound was taken up about 0.1 seconds ago, so it must have skipped to where the
        // pictures were then, not to the beginning.
        Assert.Equal(player.Time - 0.1f, FilmSound.Skipped / (float)Recorder.Rate, tolerance: 0.05f);
    }

    [Fact]
    public void A_film_that_is_paused_when_the_sound_card_answers_goes_on_with_sound()
    {
        var game = Playing(out var player);
        recorder.IsReady = false;
        game.Wait(5);
        game.Press("btn_AllScreen");
        game.Wait(1);
        game.Press("btn_Pause");
        // The card answers during the pause, when no sound may begin. Only the play button starts
        // one, at the place the pictures have reached.
        recorder.IsReady = true;
        game.Wait(1);
        game.Press("btn_Play");
        game.Wait(0.1);
        Assert.Equal(player.Time - 0.1f, FilmSound.Skipped / (float)Recorder.Rate, tolerance: 0.05f);
    }

    // It may have left the loudspeaker without sound.
    [Fact]
    public void After_a_very_late_frame_the_sound_is_taken_up_where_the_pictures_are()
    {
        var game = Playing(out var player);
        game.Wait(2);
        // A single step of half a second stands for the late frame. The sound must be begun anew
        // at the film's new place.
        game.World.Step(0.5);
        game.Wait(0.1);
        Assert.Equal(player.Time - 0.1f, FilmSound.Skipped / (float)Recorder.Rate, tolerance: 0.04f);
    }

    [Fact]
    public void The_story_and_the_message_come_in_turn_and_by_a_long_swipe()
    {
        var game = GameDriver.AtHome();
        // The panels take turns from one opening to the next. The second time the screen stays
        // open, so the swipes below begin at the left panel.
        foreach (var shown in (string[])["rightPanel", "leftPanel"])
        {
            game.Open("NewOurStoryScreen");
            game.Wait(1);
            Assert.Equal((true, shown == "leftPanel"), (game.Shows(shown), game.Shows("btn_share")));
            if (shown == "rightPanel") game.Press("Close");
            game.Wait(1);
        }
        // Each swipe starts from the panel the one before has left. A way of 190 across is too
        // short and 200 is enough; 130 up or down is too much even with 300 across, while 100 is
        // allowed.
        foreach (var (way, shown) in ((Vector2, string)[])
                 [(new(-190, 0), "leftPanel"), (new(-300, 130), "leftPanel"), (new(-200, 100), "rightPanel"), (new(200, 0), "leftPanel")])
        {
            game.Hold(new(100, 0));
            game.MoveTo(new Vector2(100, 0) + way, 0.2);
            game.LetGo();
            game.Wait(1.5);
            Assert.True(game.Shows(shown), $"{way}");
        }
    }

    // A download takes real time, however fast the game's own passes.
    static void Arrive(GameDriver game)
    {
        while (OurStoryDownloadController.Instance.isVideoCurrentDownload) game.World.Step();
    }

    GameDriver Playing(out FilmPlayer player)
    {
        var game = GameDriver.AtHome();
        // Must come before the film is opened, or its sound would begin on another loudspeaker and
        // FilmSound would find nothing.
        game.World.Sound.Speaker = recorder;
        game.Open(Film);
        // The second variable is needed because a lambda can't capture an out parameter.
        var film = player = game.World.First<FilmPlayer>()!;
        game.WaitUntil(() => film.IsPlaying);
        return game;
    }
}
