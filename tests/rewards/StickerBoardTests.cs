/*
 * Plays the sticker visit that follows FinishWord(4): stickers are offered on a strip, dragged to
 * slots on the board and stored with the child. The tests drive it by mouse, keyboard, arrows and
 * a second finger, then compare where stickers lie with what the child has stored. OpenBoard leads
 * up to the point where a sticker can be taken. Children who already own stickers get them before
 * that call, since the board is filled from what is stored.
 */
namespace Orlenta.Tests;

public class StickerBoardTests
{
    /// <summary>
    /// Has to differ from the touch the driver uses for its own Hold and Drag, or the two fingers
    /// would be one.
    /// </summary>
    const int SecondFinger = 7;

    readonly GameDriver game = GameDriver.AtHome();

    List<int> Offered => [.. game.StickerBoard.Strip.Stickers.Select(sticker => sticker.Number)];
    /// <summary>
    /// Evaluated at each use, so it includes stickers placed since the last look.
    /// </summary>
    IEnumerable<Sticker> OnBoard => game["StickerBoard"].Below<Sticker>();
    float StripX => game["StickerParent"].Anchored.X;

    [Fact]
    public void A_new_child_is_shown_the_drag_and_her_first_sticker_is_stored()
    {
        game.FinishWord(4);
        Assert.Equal(5, game.WaitFor("hand_click"), tolerance: 0.1);
        var sticker = game.WaitForStickers();
        // Sorted before comparing, since the strip may be in another order. Only the first four
        // are bound to the range from 88 to 113.
        Assert.Equal(Collectible.Sticker.Numbers, Offered.Order());
        Assert.All(Offered.Take(4), number => Assert.InRange(number, 88, 113));
        game.WaitFor("hand_click/grip");
        Assert.Same(sticker.Face.Picture, game["likeness"].Need<Image>().Picture);

        // Dropped a little off the middle of the slot; the sticker must snap to the slot's exact
        // place.
        game.Drag(sticker.Object, game["Slot-10"].StagePlace + new Vector2(30, -20));
        Assert.InRange(game.WaitForNext(), 3, 5);
        Assert.Equal(game["Slot-10"].StagePlace, sticker.Object.StagePlace);
        Assert.False(game.Shows("backGround_bottom") || game.Shows("hand_click") || game.Shows("Btn_Reload"));
        // The exact list checks the order as well, and that each of these sounds is heard once.
        Assert.Equal(
            ["sticker-board", "strip-slides-up", "sticker-off", "sticker-press"],
            game.Heard.Select(Path.GetFileName).Where(clip => clip!.Contains("sticker") || clip.Contains("strip")));

        // Read after a restart, so the sticker and the score come from what was saved.
        var child = game.Restart().Child;
        Assert.Equal((new(sticker.Number, "Slot-10"), 1), (Assert.Single(child.Stickers), child[ChildScore.StickerScore]));
    }

    [Theory]
    [InlineData("beside the board")]
    [InlineData("another window")]
    [InlineData("minimised")]
    public void A_sticker_that_is_not_placed_returns_and_can_be_taken_again(string how)
    {
        var sticker = OpenBoard();
        var home = sticker.Object.StagePlace;
        game.Hold(home);
        // In the two window cases the sticker is held over the board, where letting go would place
        // it. Only the interruption can then be the reason that it returns.
        game.MoveTo(how == "beside the board" ? game["LionSpine/Lion"].StagePlace : game["StickerBoard"].StagePlace);
        // Makes sure the sticker followed the finger, without which its return would prove
        // nothing.
        Assert.NotEqual(home, sticker.Object.StagePlace);
        if (how == "another window") game.World.LoseFocus();
        if (how == "minimised") Minimise();
        game.LetGo();
        // Longer than the five seconds after which a new child is shown hand_click, which must
        // stay away here.
        game.Wait(8);
        Assert.Equal(home, sticker.Object.StagePlace);
        Assert.Empty(game.Child.Stickers);
        Assert.False(game.Shows("Btn_Next") || game.Shows("hand_click") || game.Shows("sticker_trail"));

        Assert.Equal(game.PlaceSticker(), Assert.Single(game.Child.Stickers).Number);
    }

    [Fact]
    public void The_board_shows_the_newest_26_and_a_sticker_takes_the_place_that_is_left()
    {
        // Slots repeat after 27, so stickers 28, 29 and 30 lie in Slot-1 to Slot-3. The newest 26
        // with a real place are 5 to 30, which leaves just Slot-4 free for the next one.
        for (var number = 1; number <= 30; number++) game.Child.AddSticker(new(number, $"Slot-{(number - 1) % 27 + 1}"), default);
        game.Child.AddSticker(new(50, "no such place"), default);
        OpenBoard();
        game.Wait(3);
        Assert.Equal(Enumerable.Range(5, 26), OnBoard.Select(sticker => sticker.Number).Order());
        // Whatever is not on the board is offered, so 50 is among them although the child owns it.
        Assert.Equal(Collectible.Sticker.Numbers.Where(number => number is < 5 or > 30), Offered.Order());
        Assert.Equal("Slot-3", game["sticker_shine_1"].Parent!.Name);
        Assert.False(game.Shows("hand_click"));

        var placed = game.PlaceSticker();
        game.Wait(2);
        Assert.Equal([new(50, "no such place"), new(placed, "Slot-4")], game.Child.Stickers.TakeLast(2));
        Assert.Equal("Slot-4", Assert.Single(game["StickerBoard"].Below<Effect>()).Object.Parent!.Name);
    }

    [Fact]
    public void Only_one_sticker_of_the_strip_is_ever_taken()
    {
        game.Child.AddSticker(new(5, "Slot-1"), default);
        var first = OpenBoard();
        var second = game.StickerBoard.Strip.Stickers.ElementAt(1);
        // A sticker that already lies on the board cannot be moved.
        game.Drag(OnBoard.Single().Object, game["Slot-5"].StagePlace);
        Assert.Equal(game["Slot-1"].StagePlace, OnBoard.Single().Object.StagePlace);

        game.Hold(first.Object.StagePlace);
        // Tried twice, while the first sticker is in the hand and again right after it was placed.
        // Neither may store a second one.
        DragWithSecondFinger(second, game["Slot-2"]);
        game.MoveTo(game["Slot-3"].StagePlace);
        game.LetGo();
        DragWithSecondFinger(second, game["Slot-2"]);
        game.Wait(1);
        game.Drag(first.Object, game["Slot-6"].StagePlace);
        Assert.Equal([new(5, "Slot-1"), new(first.Number, "Slot-3")], game.Child.Stickers);
        Assert.Equal(game["Slot-3"].StagePlace, first.Object.StagePlace);
    }

    [Fact]
    public void The_arrows_lead_to_the_last_sticker_and_back()
    {
        OpenBoard();
        PressArrow("btnPrevious");
        Assert.Equal(0, StripX);
        var presses = 0;
        for (; game["btnNext"].Need<Button>().Interactable; presses++) PressArrow("btnNext");
        // Each press moves the strip by 550, and 19 x 550 = 10450.
        Assert.Equal((19, -10450f), (presses, StripX));
        Assert.True(game["Bottom-Board"].Covers(game.StickerBoard.Strip.Stickers.Last().Object.StagePlace));
        Assert.False(game.Shows("hand_click"));

        while (game["btnPrevious"].Need<Button>().Interactable) PressArrow("btnPrevious");
        Assert.Equal(0, StripX);
    }

    [Fact]
    public void The_keyboard_moves_the_strip_and_goes_on_after_the_mouse_has_placed_a_sticker()
    {
        OpenBoard();
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.WaitForGate();
        Assert.Equal(-550, StripX);

        // The mouse takes over halfway, after which the keys must still find their way to the next
        // word.
        game.Drag(game.StickerBoard.Strip.Stickers.ElementAt(8).Object, game["Slot-1"].StagePlace);
        game.WaitForNext();
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.WaitForWord();
        Assert.False(game.Shows("CollectSticker"));
    }

    [Fact]
    public void A_sticker_in_the_hand_when_the_visit_ends_is_not_stored()
    {
        game.Hold(OpenBoard().Object.StagePlace);
        game.MoveTo(game["StickerBoard"].StagePlace);
        // Two presses leave the game while the sticker is held over the board. The finger lifts
        // only afterwards, and that late release must not store it.
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.LetGo();
        game.WaitUntil(() => !game.IsInGame);
        Assert.Empty(game.Child.Stickers);
    }

    Sticker OpenBoard()
    {
        game.FinishWord(4);
        return game.WaitForStickers();
    }

    /// <summary>
    /// No frame runs between the two calls, so the interruption must be noticed from the pause
    /// itself.
    /// </summary>
    void Minimise()
    {
        game.World.Pause(true);
        game.World.Pause(false);
    }

    void PressArrow(string arrow)
    {
        game.Press(arrow);
        game.WaitForGate();
    }

    /// <summary>
    /// Goes straight to the touches, which take window coordinates, because the driver's own finger
    /// may be holding another sticker. Press and release fall before the same frame.
    /// </summary>
    void DragWithSecondFinger(Sticker sticker, SceneObject to)
    {
        game.World.Touches.Press(SecondFinger, game.World.ToWindow(sticker.Object.StagePlace));
        game.World.Touches.Release(SecondFinger, game.World.ToWindow(to.StagePlace));
        game.Wait(0.05);
    }
}
