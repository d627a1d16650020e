namespace Orlenta.Tests;

public class StartOptionsTests
{
    [Fact]
    public void Options_come_in_any_order() => Assert.Equal(
        new StartOptions("my folder", "QuitConformPopup", new(1024, 768), "DE", "game://start?event=halloween"),
        StartOptions.Read(
            "--size", "1024x768", "game://start?event=halloween", "--data", "my folder", "--country", "DE", "another",
            "--screen", "QuitConformPopup"));

    [Theory]
    [InlineData("--data")]
    [InlineData("--data ")]
    [InlineData("--size 1024")]
    [InlineData("--size 0x768")]
    [InlineData("--screen NoSuchScreen")]
    [InlineData("--data here --loud")]
    [InlineData("--country Germany")]
    public void What_is_not_understood_starts_nothing(string line) => Assert.Null(StartOptions.Read(line.Split(' ')));

    [Fact]
    public void A_screen_that_is_asked_for_answers_at_once_and_so_does_the_home_screen_below()
    {
        var game = new Driver(Game.StartAtScreen(new WorldSetup(), "QuitConformPopup"));
        game.Wait(0.6);
        game.Press("No");
        game.Wait(0.4);
        game.Press("Btn_Spelling/Boggi");
        game.WaitFor(Mode.SpellingChooser, atMost: 0.6);
    }
}
