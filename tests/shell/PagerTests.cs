/*
 * Checks that a swipe turns the strips of pages one page at a time, whatever its length in seconds
 * and with a second finger down. The tests open a screen, wait until it takes input, swipe to the
 * left and read Page from the strips.
 */
namespace Orlenta.Tests;

public class PagerTests
{
    [Theory]
    [InlineData("StickerScreen", "Pages/Window")]
    [InlineData("OurStoryScreen", "Top/Window")]
    [InlineData("workSheetPopup", "Card/Window")]
    [InlineData("NewZibboFriendsmainscreen", "Apps/Window")]
    public void One_swipe_turns_one_page_of_one_strip_however_long_it_lasts_and_with_two_fingers_too(string screen, string pressed)
    {
        foreach (var (seconds, hasTwoFingers) in new[] { (0.2, false), (1, false), (4, false), (0.2, true), (4, true) })
        {
            var game = GameDriver.AtHome();
            game.Open(screen);
            game.WaitForGate();
            // The apps are a single page as yet, and leave the swipe to the strip around them.
            var strips = game.World.All<Pager>().Where(strip => game[pressed].IsInside(strip.Object)).ToList();
            var window = game[pressed].StageBounds;
            // The swipe covers two thirds of the window's width and drifts by 20 in height, as a
            // hand would.
            var (from, to) = (window.Middle + new Vector2(window.Width / 3, 0), window.Middle - new Vector2(window.Width / 3, 20));
            if (hasTwoFingers) game.DragWithTwoFingers(from, to, seconds);
            else game.Drag(from, to, seconds);
            // Pages count from 1, so the sum is the number of pages turned in the strips under the
            // finger, nested ones included.
            Assert.Equal(1, strips.Sum(strip => strip.Page - 1));
        }
    }

    [Fact]
    public void Each_swipe_turns_a_page_while_a_thumb_rests_on_it()
    {
        var game = GameDriver.AtHome();
        game.Open("StickerScreen");
        game.WaitForGate();
        game.MoveSecondFinger(new(300, -100));
        foreach (var seconds in new[] { 0.4, 0.6 }) game.Drag(new Vector2(200, 0), new(-200, 0), seconds);
        // Two swipes from page 1 lead to page 3, so the resting finger neither blocks a turn nor
        // adds one.
        Assert.Equal(3, game["Pages/Window"].Above<Pager>()!.Page);
    }
}
