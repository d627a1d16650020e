/*
 * Covers what holds for the main scene as a whole: leaving by Escape, the switches for sound and
 * music, and a data folder that can't be written. The tests press keys or call the game's own
 * classes and then look at the top screen and at what is heard.
 */
namespace Orlenta.Tests;

public class MainSceneTests
{
    const string Click = "Sound/touch/tap-soft", Air = "Sound/air/pond-air";

    [Fact]
    public void Escape_at_home_asks_before_quitting()
    {
        var game = GameDriver.AtHome();
        game.Press(Key.Escape);
        game.Wait(0.5);
        game.Press("QuitConformPopup/Panel/Yes");
        game.WaitUntil(() => game.World.IsQuitting, atMost: 0.4);
        Assert.Contains(Click, game.Heard);
    }

    [Fact]
    public void Escape_in_a_word_game_warns_first_and_then_leads_home()
    {
        var game = GameDriver.AtHome();
        Main_menu.Instance.StartMode(Mode.Learning);
        game.Wait(8);
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.True(game.Shows("Gameplay") && game.Shows("ExitToast"));
        // The second Escape comes while the warning still shows, and that is what lets it lead
        // home.
        game.Press(Key.Escape);
        game.Wait(2);
        Assert.Equal((false, false, "BackGround"), (game.Shows("Gameplay"), game.Shows("ExitToast"), game.TopScreen));
    }

    [Fact]
    public void The_switches_belong_to_the_child_and_hold_from_the_first_frame_of_the_next_start()
    {
        var game = GameDriver.AtHome();
        AudioManager.ToggleSoundStatus();
        AudioManager.ToggleMusicStatus();
        game = game.Restart();
        game.WaitForGate();
        game.Open("ConnectionError");
        game.Press("OK");
        game.Wait(1);
        // Pressing OK would tap if sounds were on, so silence covers the tap as well as the music
        // and air since the start.
        Assert.Empty(game.Heard);

        xdocument_handling.Instance.CreateNewStudent("Sam");
        game.Wait(1);
        // A new child begins with sound on, although the one before had switched it off.
        Assert.True(AudioManager.SoundStatus);
        Assert.Contains(Air, game.Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_story_the_music_is_as_the_child_had_it(bool music)
    {
        var game = GameDriver.AtHome();
        game.Wait(1);
        AudioManager.SetMusicStatus(music);
        AudioManager.StopBackgroundMusicinOurStory();
        // A story silences the air whatever the switch says; the end of the story brings it back
        // just for a child who had music on.
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Path == Air);
        AudioManager.StartBackgroundMusicinOurStory();
        Assert.Equal(music, game.World.Sound.Audible.Any(clip => clip.Path == Air));
    }

    [Fact]
    public void A_data_folder_that_cannot_be_written_is_mentioned_once_and_the_game_stays_playable()
    {
        // Not even an administrator can make a folder inside a file.
        using var folder = new ScratchFolder();
        folder.Put("file", "");
        using var files = DataFolder.Open(folder["file/data"]);
        var game = GameDriver.InMainScene(new WorldSetup { Files = files });
        game.WaitFor("ReadOnlyNotice", atMost: 4);
        game.WaitUntil(() => !game.Shows("ReadOnlyNotice"));
        // A change made after the notice has gone gives the game another reason to write, which
        // must not bring the notice up again.
        game.World.Preferences.SetInt("AnyChange", 1);
        game.WaitForGate();
        game.Open("ConnectionError");
        game.Press("OK");
        game.Wait(1);
        Assert.False(game.Shows("ReadOnlyNotice") || game.Shows("ConnectionError"));
    }
}
