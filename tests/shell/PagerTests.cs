namespace Orlenta.Tests;

public class PagerTests
{
    [Theory]
    [InlineData("StickerScreen", "Pages/Window")]
    [InlineData("OurStoryScreen", "Top/Window")]
    [InlineData("workSheetPopup", "Card/Window")]
    [InlineData("NewZibboFriendsmainscreen", "Apps/Window")]
    public void One_press_turns_one_page_of_one_strip_however_long_it_lasts(string screen, string pressed)
    {
        foreach (var seconds in (double[])[0.2, 1, 4])
        {
            var game = GameDriver.AtHome();
            game.Open(screen);
            game.WaitForGate();
            // The apps are a single page as yet, and leave the swipe to the strip around them.
            var strips = game.World.All<Pager>().Where(strip => game[pressed].IsInside(strip.Object)).ToList();
            var window = game[pressed].StageBounds;
            game.Hold(window.Middle + new Vector2(window.Width / 3, 0));
            game.MoveTo(window.Middle - new Vector2(window.Width / 3, 20), seconds);
            game.LetGo();
            Assert.Equal(1, strips.Sum(strip => strip.Page - 1));
        }
    }
}
