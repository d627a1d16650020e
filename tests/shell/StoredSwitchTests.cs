/*
 * Checks that a StoredSwitch shows and changes the value that its flag names. Showing writes a
 * template with one switch for each flag into a scratch folder, starts a game that finds it beside
 * the shipped files, and puts it on the canvas. IsShownOn then judges a switch by its look alone,
 * while the tests also read the stored values themselves.
 */
namespace Orlenta.Tests;

public sealed class StoredSwitchTests : IDisposable
{
    readonly ScratchFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void It_shows_and_changes_what_is_stored_and_follows_a_change_of_child()
    {
        var game = Showing("ChildSetting.Hint", "Device.ShowsIntro");
        Assert.Equal((true, true), (IsShownOn(game, "Switch0"), IsShownOn(game, "Switch1")));
        game.Use("Switch0");
        game.Use("Switch1");
        Assert.Equal((false, false), (IsShownOn(game, "Switch0"), IsShownOn(game, "Switch1")));

        // A new child begins with Hint on, whereas ShowsIntro belongs to the device and stays off
        // whoever plays.
        xdocument_handling.Instance.CreateNewStudent("Sam");
        game.Wait(0.5);
        Assert.Equal((true, false), (IsShownOn(game, "Switch0"), IsShownOn(game, "Switch1")));

        // Sam is still the present child after the restart, and Child 1 must have kept the Hint
        // that was switched off before Sam came.
        game = game.Restart();
        Assert.True(game.Child[ChildSetting.Hint]);
        xdocument_handling.Instance.SwitchTo("Child 1");
        Assert.False(game.Child[ChildSetting.Hint] || Device.ShowsIntro.Value);
    }

    [Fact]
    public void Music_and_sounds_stop_and_come_back_with_their_switches()
    {
        var game = Showing("ChildSetting.BackgroundSound", "ChildSetting.LetterSound");
        game.Use("Switch0");
        game.Use("Switch1");
        Assert.False(AudioManager.MusicStatus || AudioManager.SoundStatus);
        game.Use("Switch0");
        game.Use("Switch1");
        Assert.True(AudioManager.MusicStatus && AudioManager.SoundStatus);
    }

    /// <summary>
    /// A misspelt name, a name without its class, and a name from ChildScore are each refused.
    /// </summary>
    [Theory, InlineData("ChildSetting.Hnit"), InlineData("Hint"), InlineData("ChildScore.Learning")]
    public void A_value_that_is_not_declared_is_refused_with_file_and_line(string flag) =>
        Assert.Contains("Trial.xml(3)", Assert.Throws<FileFault>(() => Showing("ChildSetting.Hint", flag)).Message);

    GameDriver Showing(params string[] flags)
    {
        var switches = flags.Select((flag, row) =>
            $"""<Object name="Switch{row}" use="Prefab/Parts/Switch" at="0 {-80 * row}"><StoredSwitch flag="{flag}" /></Object>""");
        folder.Put("Trial.xml", $"""<Object name="Trial">{"\n"}{string.Join('\n', switches)}{"\n"}</Object>""");
        var game = GameDriver.AtHome(new WorldSetup { Resources = Assets.Shipped.Behind(new Assets(folder.Location)) });
        game.World.Template("Trial", StackManager.Instance.canvas);
        game.Wait(0.1);
        return game;
    }

    // The knob has slid over, and the green shows.
    static bool IsShownOn(GameDriver game, string name) =>
        (game[name + "/Knob"].Anchored.X, game[name + "/On"].Need<Image>().Alpha) switch
        {
            ( > 30, 1) => true,
            (0, 0) => false,
            var other => throw new InvalidOperationException($"{name} rests half way, at {other}."),
        };
}
