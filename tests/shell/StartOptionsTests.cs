/*
 * Checks how StartOptions.Read turns arguments into options or into a complaint, and how a game
 * behaves that starts at a named screen instead of at home.
 */
namespace Orlenta.Tests;

public class StartOptionsTests
{
    /// <summary>
    /// Of the two addresses that stand without an option, the first one counts.
    /// </summary>
    [Fact]
    public void Options_come_in_any_order() => Assert.Equal(
        new StartOptions("my folder", "QuitConformPopup", new(1024, 768), "DE", "game://start?event=halloween"),
        StartOptions.Read(
            "--size", "1024x768", "game://start?event=halloween", "--data", "my folder", "--country", "DE", "game://another",
            "--screen", "QuitConformPopup"));

    /// <summary>
    /// Each line is split at single spaces, so "--data " yields an empty second argument, which
    /// must be refused just like a missing one.
    /// </summary>
    [Theory]
    [InlineData("--data", "--data needs something"), InlineData("--data ", "--data needs something")]
    [InlineData("--size 1024", "such as 1024x768"), InlineData("--size 0x768", "such as 1024x768")]
    [InlineData("--screen QuitConfirmPopup", "was \"QuitConformPopup\" meant?")]
    [InlineData("--data here --loud", "no option --loud"), InlineData("--country Germany", "two capitals")]
    [InlineData("Hello", "\"Hello\" needs an option before it")]
    public void What_is_not_understood_is_named_and_starts_nothing(string line, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<FormatException>(() => StartOptions.Read(line.Split(' '))).Message);

    [Fact]
    public void A_screen_that_is_asked_for_answers_at_once_and_so_does_the_home_screen_below()
    {
        var game = new Driver(Game.StartAtScreen(new WorldSetup(), "QuitConformPopup"));
        game.Wait(0.6);
        game.Press("No");
        // Leaves time for the popup to go, so that the next press meets the home screen; its
        // chooser must then come within 0.6 seconds.
        game.Wait(0.4);
        game.Press("Btn_Spelling/Boggi");
        game.WaitFor(Mode.SpellingChooser, atMost: 0.6);
    }
}
