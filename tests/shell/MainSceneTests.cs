namespace Orlenta.Tests;

public class MainSceneTests
{
    [Fact]
    public void A_data_folder_that_cannot_be_written_is_mentioned_once_and_the_game_stays_playable()
    {
        // Not even an administrator can make a folder inside a file.
        var file = Path.GetTempFileName();
        using var files = DataFolder.Open(Path.Combine(file, "data"));
        var game = GameDriver.InMainScene(new WorldSetup { Files = files });
        Assert.True(game.Shows("ReadOnlyNotice"));
        game.WaitUntil(() => !game.Shows("ReadOnlyNotice"));
        game.World.Preferences.SetInt("AnyChange", 1);
        game.WaitForGate();
        game.Open("ConnectionError");
        game.Press("OK");
        game.Wait(1);
        File.Delete(file);
        Assert.False(game.Shows("ReadOnlyNotice") || game.Shows("ConnectionError"));
    }
}
