/*
 * Checks the controls of the user interface through a Workbench, which places objects, plays
 * finger, wheel and keys, and steps a world. A test puts up one control, acts on it as a player
 * would and compares values, texts or the place of a list's content. Input is given before a step
 * and takes effect in it, so several events can fall into one frame. Lists are measured by
 * Content.Anchored.Y, which grows as they scroll down, while Position.Y falls from 1 at the top to
 * 0 at the end.
 */
namespace Orlenta.Tests;

public class ControlTests
{
    readonly Workbench bench = new();

    [Fact]
    public void A_button_shows_its_state_and_clicks_only_while_it_answers()
    {
        var (button, clicks) = (bench.Put("Button").Add<Button>(), 0);
        button.Clicked += () => clicks++;
        button.PressedPicture = Picture.FromText("art/ui/button-main-pressed");
        button.OffPicture = Picture.FromText("art/shell/button-main-off");
        bench.Hold(Vector2.Zero);
        Assert.Equal(["button-main-pressed"], bench.Pictures);
        bench.LetGo();
        // Switching off the group above the button is enough: the press that follows shows the off
        // picture and adds no click to the one before.
        bench["Canvas"].Add<Group>().Interactable = false;
        bench.Press("Button");
        Assert.Equal(["button-main-off"], bench.Pictures);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_group_keeps_one_toggle_ticked_and_only_changes_are_reported()
    {
        var (group, changes) = (bench["Canvas"].Add<ToggleGroup>(), new List<string>());
        foreach (var (name, x) in new[] { ("A", -100), ("B", 100) })
            bench.Put(name, new(x, 0)).Add(new Toggle { Group = group }).Changed += value => changes.Add($"{name} {value}");
        // The second press on A would untick it, but the group needs one ticked, so nothing
        // changes and nothing is reported. B first unticks A, then reports itself.
        foreach (var name in new[] { "A", "A", "B" }) bench.Press(name);
        Assert.Equal(["A True", "A False", "B True"], changes);
    }

    [Fact]
    public void A_slider_follows_the_finger_as_far_as_its_ends()
    {
        var slider = bench.Put("Slider").Add(new Slider { Max = 4, WholeNumbers = true });
        // The box is 100 wide, so 22 right of the middle is 72 hundredths of the way: 2.88 of 4,
        // rounded to 3.
        bench.Hold(new(22, 0));
        Assert.Equal(3, slider.Value);
        bench.MoveTo(new(400, 0));
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void A_field_filters_what_is_typed_at_its_caret_and_keeps_its_keys()
    {
        var thing = bench.Put("Name");
        var text = bench.World.Make("Text", thing).Add<Text>();
        var field = thing.Add(new InputField { Text = text, MaxLength = 4, Filter = char.IsLetter });
        bench.Press("Name");
        // The filter drops the 1 and the length of 4 drops the n, which leaves "Mila". Left and
        // Backspace then take out the l, and the r goes in at the caret.
        bench.Type("M1ilan");
        bench.World.Keys.Press(Key.Left);
        bench.World.Step();
        // The field has used the arrow, so whoever asks for the key afterwards does not see it go
        // down.
        Assert.False(bench.World.Keys.WentDown(Key.Left));
        bench.Press(Key.Backspace);
        bench.Type("r");
        bench.Press(Key.Enter);
        Assert.Equal(["Mira"], bench.Texts);
        Assert.False(field.IsEditing);
    }

    [Fact]
    public void A_field_of_several_lines_is_written_and_crossed_line_by_line()
    {
        var thing = bench.Put("Letter");
        var text = bench.World.Make("Text", thing).Add(new Text { Align = Align.TopLeft });
        text.Object.Size = new(150, 200);
        var field = thing.Add(new InputField { Text = text, SeveralLines = true });
        bench.Press("Letter");
        bench.Type("a fish and a hat");
        bench.Press(Key.Enter);
        bench.Type("dog");
        // The first break comes from the width of 150, the second from Enter. Only the latter is a
        // character in the value.
        Assert.Equal(["a fish and", "a hat", "dog"], text.Lines.Select(line => line.Value));
        bench.Press(Key.Up);
        bench.Type("X");
        // The first Up reaches the top line and the second changes nothing. In the same way the
        // last of the three Downs below stays on the bottom line.
        bench.Press(Key.Up);
        bench.Press(Key.Up);
        bench.Type("Y");
        bench.Press(Key.Down);
        bench.Press(Key.Down);
        bench.Press(Key.Down);
        bench.Type("Z");
        Assert.Equal("a fiYsh and a hXat\ndogZ", field.Value);
        Assert.True(field.IsEditing && text.PlaceOf(0, 0).Y > text.PlaceOf(1, 0).Y);
    }

    [Fact]
    public void A_field_breaks_a_word_that_is_longer_than_a_line_and_is_full_when_its_lines_are()
    {
        var thing = bench.Put("Letter");
        var text = bench.World.Make("Text", thing).Add<Text>();
        text.Object.Size = new(150, 120);
        var field = thing.Add(new InputField { Text = text, SeveralLines = true });
        bench.Press("Letter");
        bench.Type("go whoooooooooooops");
        Assert.Equal("go|whoooooo|oooooops", string.Join('|', text.Lines.Select(line => line.Value)));
        // Three lines fill the field, so Enter is refused and the Backspace after it takes the
        // final s. Had a break been added, Backspace would have removed that instead.
        bench.Press(Key.Enter);
        bench.Press(Key.Backspace);
        bench.Press(Key.Up);
        bench.Type("i");
        // The caret stood after 7 letters in the last line, and Up keeps that column: the i
        // follows "whooooo" in the line above.
        Assert.Equal("go whoooooiooooooop", field.Value);
    }

    [Fact]
    public void A_focused_field_takes_hasty_typing_whole_and_in_order()
    {
        var thing = bench.Put("Name");
        var field = thing.Add(new InputField { Text = bench.World.Make("Text", thing).Add<Text>(), Value = "Sally" });
        field.Select();
        foreach (var key in (Key[])[Key.Backspace, Key.Backspace, Key.Backspace, Key.Other])
        {
            // No step comes between the keys, so all of them reach the field in a single frame.
            // Three letters go from "Sally" before the m is added.
            bench.World.Keys.Press(key);
            if (key == Key.Other) bench.World.Keys.Type("m");
            bench.World.Keys.Release(key);
        }
        bench.Wait(0.1);
        Assert.Equal("Sam", field.Value);
    }

    [Fact]
    public void Dragging_a_row_scrolls_its_list_without_a_click_and_the_list_glides_to_its_end()
    {
        var list = bench.PutList<ScrollList>("List");
        // The row lies under the finger throughout, so a click would come on release if the drag
        // did not cancel it.
        bench.Put("Row", parent: list.Content).Add<Button>().Clicked += () => Assert.Fail("the row was clicked");
        bench.Drag(bench["Row"], new(0, 90), seconds: 0.2);
        Assert.Equal(90, list.Content.Anchored.Y, 10f);
        bench.Wait(2);
        Assert.Equal((0, Vector2.Zero), (list.Position.Y, list.Speed));
        bench.TurnWheel("List", 4);
        // The list has 400 to scroll, so a quarter of the way up from its end is 100.
        Assert.Equal(0.25f, list.Position.Y, 0.001f);

        // Content of 150 fits into the list, and the wheel must then leave it in place.
        list.Content.Size = new Vector2(150);
        bench.TurnWheel("List", 4);
        Assert.Equal(Vector2.Zero, list.Content.Anchored);
    }

    [Fact]
    public void A_list_glides_on_after_a_flick_that_a_slow_frame_shows_only_at_its_end()
    {
        var list = bench.PutList<ScrollList>("List");
        list.ScrollTo(new(0, 1));
        bench.Wait(0.1);
        var top = list.Content.Anchored.Y;
        bench.Hold(Vector2.Zero);
        // Move and release both arrive before the one long step, so the list sees the finger only
        // when it is already gone. Its speed still has to come out of 60 in 0.2 seconds; a mere 60
        // of scrolling would show that the glide is missing.
        bench.World.Touches.Move(Touch.Mouse, bench.World.ToWindow(new(0, 60)));
        bench.World.Touches.Release(Touch.Mouse, bench.World.ToWindow(new(0, 60)));
        bench.World.Step(0.2f);
        bench.Wait(2);
        Assert.InRange(list.Content.Anchored.Y - top, 150, 300);
    }

    [Theory, InlineData("List", 150, 150), InlineData("Bar", -70, 140)]
    public void Two_fingers_scroll_no_farther_than_one(string held, float way, float expected)
    {
        var list = bench.PutList<ScrollList>("List");
        var bar = bench.Put("Bar", new(300, 0), size: 300);
        var thumb = bench.World.Make("Thumb", bar);
        bar.Add(new ScrollBar { List = list, Thumb = thumb });
        bench.Wait(0.1);
        var place = bench[held].StageBounds.Middle;
        bench.DragWithTwoFingers(place, place + new Vector2(0, way), seconds: 3);
        // Adding up both fingers would give about twice as much. The bar's thumb has 200 to go for
        // the list's 400, so 70 down on the bar are 140 in the list. The slow drag leaves hardly
        // any speed to glide on.
        Assert.Equal(expected, list.Content.Anchored.Y, 25f);
    }

    [Fact]
    public void A_list_glides_on_after_a_flick_beside_a_thumb_that_rests_on_it()
    {
        var list = bench.PutList<ScrollList>("List");
        list.ScrollTo(new(0, 1));
        var (thumb, top) = (new Vector2(-50, 0), list.Content.Anchored.Y);
        bench.MoveSecondFinger(thumb);
        bench.Step();
        // The resting thumb moves 15 first, so that it counts as a finger on the list and not just
        // as a touch.
        bench.World.Touches.Move(Steps.SecondFinger, bench.World.ToWindow(thumb + new Vector2(0, 15)));
        bench.Drag(Vector2.Zero, new(0, 60), seconds: 0.1);
        for (var frame = 0; frame < 60; frame++)
        {
            // It trembles by one pixel from frame to frame. Neither this nor its being down may
            // stop the glide the other finger began.
            bench.World.Touches.Move(Steps.SecondFinger, bench.World.ToWindow(thumb + new Vector2(0, 15 + frame % 2)));
            bench.Step();
        }
        Assert.InRange(list.Content.Anchored.Y - top, 200, 400);
    }

    [Theory, InlineData(100, 150), InlineData(-250, 400)]
    public void A_list_glides_to_a_row_as_far_as_it_goes(float rowAt, float expected)
    {
        var list = bench.PutList<ScrollList>("List");
        var row = bench.Put("Row", parent: list.Content);
        row.Place = new(0, rowAt);
        list.ScrollTo(new(0, 1));
        var top = list.Content.Anchored.Y;
        list.ScrollToRect(row);
        bench.Wait(0.25);
        // A look halfway: the list must have left its start and not yet have reached its goal, so
        // it glides instead of jumping.
        Assert.InRange(list.Content.Anchored.Y - top, 50, 395);
        bench.Wait(0.4);
        // The second row lies 350 lower than the first and would need 500, but the list ends at
        // 400.
        Assert.Equal(expected, list.Content.Anchored.Y - top, 0.5f);
    }

    [Theory, InlineData(30, 5, true), InlineData(5, 30, false), InlineData(20, 20, false)]
    public void A_list_in_a_pager_hands_on_the_whole_of_a_gesture_that_begins_across_it(float x, float y, bool pagerMoves)
    {
        var pager = bench.PutList<ScrollList>("Pager", horizontal: true);
        var list = bench.PutList<ScrollHandler>("List", parent: pager.Content);
        bench.Hold(Vector2.Zero);
        // The first move alone decides who gets the gesture; equal ways go to the inner list. The
        // second move is just as long in both directions and must not change that.
        bench.MoveTo(new(x, y), seconds: 0);
        bench.MoveTo(new(80, 80));
        Assert.Equal((pagerMoves, !pagerMoves), (pager.Content.Anchored.X > 0, list.Content.Anchored.Y > 0));
    }

    [Fact]
    public void Layouts_leave_no_room_for_what_is_off_and_fit_their_content()
    {
        var column = bench.Put("Column").Add(new Column { Spacing = 10, Padding = new(5), FitsContent = true }).Object;
        var row = bench.Put("Row", parent: column).Add(new Row { Spacing = -20, FitsContent = true }).Object;
        var grid = bench.Put("Grid", parent: column).Add(new Grid { CellSize = new(40), Columns = 2, FitsContent = true }).Object;
        var items = new[] { row, row, row, grid, grid, grid }.Select(parent => bench.Put("Item", parent: parent)).ToArray();
        items[1].On = false;
        // Two items of 100 overlap by 20 to 180, plus padding on both sides 190. The height is a
        // row of 100, a gap of 10, two grid lines of 40 and the padding: 200.
        Assert.Equal(new Vector2(190, 200), column.Size);
        Assert.Equal(new Vector2(40, 45), items[2].StagePlace);
        // The third item of the grid begins its second line, under the first one.
        Assert.Equal(new Vector2(-20, -75), items[5].StagePlace);
    }
}
