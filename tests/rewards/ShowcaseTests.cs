/*
 * Gives a child stickers and toys, opens the Showcase screen and checks which cells lie in its
 * window and which page dot is lit. AtShowcase does the setup, and the collection must be complete
 * before the screen opens. InSight and Dots then read the scene anew at each call, so they can be
 * compared before and after a tab or page change.
 */
namespace Orlenta.Tests;

public class ShowcaseTests
{
    [Fact]
    public void Without_a_toy_it_opens_on_the_stickers_in_their_order_with_repeats()
    {
        // Sticker 200 is stored but gets no cell, while the second 5 keeps a cell of its own.
        var game = AtShowcase([5, 7, 200, 5], toys: 0);
        Assert.Equal(["5", "7", "5"], InSight(game));

        game.Heard.Clear();
        // This tab is already open, so pressing it must stay silent.
        game.Press("Cabinet/Sticker");
        Assert.Empty(game.Heard);

        game.Press("Cabinet/Toy");
        game.WaitForGate();
        Assert.Empty(InSight(game));
        game.Press("btnClose");
        game.Wait(1);
        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
    }

    /// <summary>
    /// Eighteen fill one page and need no dots, one more brings two, and 900 / 18 gives 50, which
    /// must still fit on the cabinet.
    /// </summary>
    [Theory, InlineData(18, 0), InlineData(19, 2), InlineData(900, 50)]
    public void A_page_holds_eighteen_and_all_dots_stay_on_the_cabinet(int stickers, int dots)
    {
        var game = AtShowcase(Enumerable.Repeat(1, stickers), toys: 0);
        Assert.Equal(18, InSight(game).Count);
        Assert.Equal(dots, Dots(game).Count);
        Assert.All(Dots(game), dot => Assert.True(game["Cabinet"].Covers(dot.StagePlace)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void With_toys_it_opens_on_them_and_each_tab_has_its_own_pages(bool byKeyboard)
    {
        var game = AtShowcase(Enumerable.Range(1, 20), toys: 45);
        if (byKeyboard) game.Press(Key.Tab);
        Assert.Equal([true, false, false], Dots(game).Select(dot => dot["Selected"].On));
        for (var column = 1; column <= 10; column++)
        {
            if (byKeyboard) game.Press(Key.Right);
            else game.Drag(game["Window"], new Vector2(-166, 0));
            if (column == 4) Assert.Equal([false, true, false], Dots(game).Select(dot => dot["Selected"].On));
        }
        // The third page would begin at toy 37, but scrolling stops once the last toy is in sight,
        // so a full view of 28 to 45 remains.
        Assert.Equal(Enumerable.Range(28, 18).Select(toy => $"{toy}"), InSight(game));
        Assert.Equal([false, false, true], Dots(game).Select(dot => dot["Selected"].On));

        if (byKeyboard) foreach (var key in (Key[])[Key.Up, Key.Enter]) game.Press(key);
        else game.Press("Cabinet/Sticker");
        game.Wait(1.5);
        Assert.Equal([true, false], Dots(game).Select(dot => dot["Selected"].On));
        game.Press("Cabinet/Toy");
        // Coming back to the toys starts at their first page, not where they were left.
        Assert.Equal("1", InSight(game)[0]);
    }

    static GameDriver AtShowcase(IEnumerable<int> stickers, int toys)
    {
        var game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));
        foreach (var sticker in stickers) game.Child.AddSticker(new(sticker, "Slot-1"), default);
        for (var toy = 1; toy <= toys; toy++) game.Child.AddToy(toy);
        game.Open("Showcase");
        game.Wait(1);
        return game;
    }

    /// <summary>
    /// A cell counts as in sight when its middle lies in the window, so a narrow edge showing at
    /// the side is left out.
    /// </summary>
    static List<string> InSight(GameDriver game) =>
        [.. game["StcikerParent"].Children.Where(cell => game["Window"].Covers(cell.StageBounds.Middle))
            .Select(cell => cell.Name)];

    static IReadOnlyList<SceneObject> Dots(GameDriver game) => game.Shows("Dots") ? game["Dots"].Children : [];
}
