/*
 * Covers how letter tiles are held, dropped, refused and hinted at. Playing starts a game with the
 * order rule on or off, and Carry takes a tile somewhere and leaves the finger down, so that a
 * test can look at the board before LetGo. With the order rule on, a letter out of turn is taken
 * from the hand; with it off, a wrong box answers the drop. The tests tell success by whether a
 * box is still open, by whether a tile is home and by the names of animation states. Times matter
 * throughout, since flights and hints run on the world's clock.
 */
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

public class LetterDragTests
{
    static GameDriver Playing(Mode mode, bool inOrder, Action<ChildDocument>? prepare = null)
    {
        var game = GameDriver.InMainScene();
        game.Child[ChildSetting.ForceToOrder] = inOrder;
        // Settings are changed before Play, so they hold from the first word on. The clips of the
        // opening are then cleared, and a test hears only what it causes.
        prepare?.Invoke(game.Child);
        game.Play(mode);
        game.Heard.Clear();
        return game;
    }

    /// <summary>
    /// The hop is read from the name of the animator's current state, so a test that wants to see a
    /// second hop has to reset the animator first.
    /// </summary>
    static bool IsHopping(LetterTile tile) => tile.Object.Need<Animator>().StateName == "letter_hint";

    static Vector2 PlaceOf(GameDriver game, int box) => game.Board.Boxes[box].Object.StagePlace;

    /// <summary>
    /// The finger stays down afterwards; the caller has to let go or lose the touch.
    /// </summary>
    static void Carry(GameDriver game, string letter, Vector2 to)
    {
        game.Hold(game.Tile(letter).Object.StagePlace);
        game.MoveTo(to, 0.2);
    }

    [Fact]
    public void A_letter_out_of_turn_leaves_the_hand_silently_and_the_third_makes_the_right_tile_hop_twice()
    {
        var game = Playing(Mode.Learning, inOrder: true, child => child[ChildSetting.Hint] = false);
        var (right, wrong) = (game.Tile("c"), game.Tile("t"));
        for (var miss = 1; miss <= 3; miss++)
        {
            Carry(game, "t", OpenWater);
            // The first two misses must pass without a hop, and the third starts it while the
            // finger is still down.
            Assert.Equal(miss == 3, IsHopping(right));
            game.Wait(0.25);
            // After a quarter of a second the letter still lies where the finger brought it.
            // Another 0.4 seconds on it is home, though LetGo comes only after that check.
            Assert.InRange(Vector2.Distance(wrong.Piece.StagePlace, OpenWater), 0, 1);
            // From rest, so that a second hop shows.
            right.Object.Need<Animator>().Rebind();
            game.Wait(0.4);
            Assert.True(wrong.IsHome());
            Assert.Equal(miss == 3, IsHopping(right));
            game.LetGo();
            Assert.NotEqual("Saying_No", game.LionMove);
        }
    }

    [Fact]
    public void The_snatch_recalls_only_the_letter_it_was_started_for()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        // Touching the t out of turn starts its recall. The c is then carried for a whole second,
        // long enough for that recall to fall due while another letter is in the hand.
        game.Press(game.Tile("t").Object);
        game.Drop("c", 0, seconds: 1);
        Assert.False(game.Board.Boxes[0].IsOpen);
    }

    [Fact]
    public void What_swells_for_a_letter_takes_it_and_only_the_middle_of_a_filled_neighbour_sends_it_home()
    {
        var game = Playing(Mode.FillTheBlank, inOrder: true);
        // Thirteen steps across and five down try 65 places around the box, with a newly laid
        // board for each, as a drop that succeeds fills the box.
        for (var x = -120; x <= 120; x += 20)
            for (var y = -60; y <= 60; y += 30)
            {
                // The last box stays open, so that the word never ends.
                game.Board.Lay("horse", guide: 0);
                game.Board.Tray.LayMixed("o");
                game.Board.Tray.Raise();
                game.Wait(0.6);
                foreach (var filled in new[] { 0, 2, 3 }) game.Board.Boxes[filled].Fill(ImageColor.Pink);
                var (box, point) = (game.Board.Boxes[1], PlaceOf(game, 1) + new Vector2(x, y));
                // The middle of a neighbour reaches 25 to either side of its centre, edges
                // included. Both neighbours are filled, so a letter let go there belongs to
                // neither box.
                var isOnNeighbour = new[] { 0, 2 }.Any(i => Vector2.Abs(PlaceOf(game, i) - point) is { X: <= 25, Y: <= 25 });
                // The letter is wanted up to 1.7 units from its own box, measured in a straight
                // line, unless the middle of a neighbour claims the place first.
                var isWanted = !isOnNeighbour && new Vector2(x, y).Length() <= 1.7f * World.Unit;

                Carry(game, "o", point);
                game.Wait(0.1);
                // The swelling is a promise: the same value is expected of the scale before the
                // drop and of the filled box after it. The point is compared with itself only so
                // that a failure names it.
                Assert.Equal((point, isWanted), (point, box.Face.Object.Scale.X > 1.1f));
                game.LetGo();
                Assert.Equal((point, isWanted), (point, !box.IsOpen));
                Assert.NotEqual("Saying_No", game.LionMove);
            }
    }

    /// <summary>
    /// The offsets run from the centre of the first box. In order, 50 to the right still finds it
    /// and so does 81 if the letter is 45 off the row, while 81 on the row does not. Without the
    /// order rule the next box already has the letter at 50, and only 30 is near enough to the
    /// first.
    /// </summary>
    [Theory]
    [InlineData(true, 50, 0, true)]
    [InlineData(true, 81, 45, true)]
    [InlineData(true, 81, 0, false)]
    [InlineData(true, 115, 0, false)]
    [InlineData(false, 50, 0, false)]
    [InlineData(false, 30, 0, true)]
    public void In_order_a_letter_finds_its_box_past_the_edge_of_the_next_one(bool inOrder, float x, float y, bool finds)
    {
        var game = Playing(Mode.Tracing, inOrder);
        var (own, next) = (game.Board.Boxes[0], game.Board.Boxes[1]);
        Carry(game, own.Letter, PlaceOf(game, 0) + new Vector2(x, y));
        game.Wait(0.2);
        Assert.Equal((finds, !finds), (own.Face.Object.Scale.X > 1.1f, next.Face.Object.Scale.X > 1.1f));
        game.LetGo();
        // A letter that misses its own box has landed on the next one, which answers with its
        // cross; after a hit that box stays at rest.
        Assert.Equal((finds, finds ? "Rest" : "Cross"), (!own.IsOpen, next.Answer.StateName));
    }

    [Fact]
    public void On_a_filled_box_a_letter_only_flies_home_though_it_fits_the_next()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        game.Drop("c", 0);
        // The a is the letter whose turn it is, but it is let go over the box that the c has
        // filled. It must neither slip into the open box beside it nor count as a mistake.
        game.Drop("a", 0);
        Assert.True(game.Board.Boxes[1].IsOpen);
        Assert.NotEqual("Saying_No", game.LionMove);
        game.Wait(0.35);
        Assert.True(game.Tile("a").IsHome());
    }

    [Theory]
    [InlineData("Learning", "Swing")]
    [InlineData("Tracing", "Cross")]
    public void A_wrong_letter_flies_home_the_box_answers_and_the_child_may_try_again_at_once(string mode, string answer)
    {
        // The order rule is off because with it a letter out of turn would leave the hand before
        // it reached a box.
        var game = Playing(Mode.FromText(mode), inOrder: false);
        var (first, last) = (game.Board.Boxes[0], game.Tile(game.Board.Boxes[2].Letter));
        game.Drop(last.Letter, 0);
        Assert.Equal("Saying_No", game.LionMove);
        Assert.Equal((true, answer), (first.IsOpen, first.Answer.StateName));
        // Dropped without a wait, while the answer to the wrong letter may still be running: the
        // box has to take the right one and the cross has to go.
        game.Drop(first.Letter, 0);
        Assert.False(first.IsOpen);
        Assert.False(game.Shows("Img_Cross"));
        Assert.True(last.IsHome());
    }

    [Fact]
    public void Taps_speak_and_change_nothing()
    {
        // Starts from a score other than zero, so that a tap which added to it or reset it would
        // show.
        var game = Playing(Mode.Learning, inOrder: false, child => child[ChildScore.GiftScore] = 4);
        game.Press(game.Board.Boxes[1].Object);
        game.WaitForGate();
        Assert.False(game.Shows("handhelp"));
        game.Press("CharacterImage/Picture");
        // The picture has shut the gate, and a tile answers all the same.
        game.Press(game.Tile("t").Object);
        game.Wait(0.5);

        // The clips are compared in the order of the taps: the letter on the box, the word of the
        // picture, the letter on the tile.
        string[] spoken = [WordMedia.LetterSound('a')!.Path, WordMedia.Word("cat")!.Path, WordMedia.LetterSound('t')!.Path];
        Assert.Equal(spoken, game.Heard.Where(clip => clip.Contains("WordSound")));
        Assert.All(game.Board.Tray.Tiles, tile => Assert.True(tile.IsHome()));
        Assert.Equal(4, game.Child[ChildScore.GiftScore]);
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("minimised")]
    [InlineData("outside")]
    public void A_lost_finger_sends_the_letter_home_and_frees_the_next(string loss)
    {
        var game = Playing(Mode.Learning, inOrder: true);
        Carry(game, "c", loss == "outside" ? new(5000, 0) : PlaceOf(game, 0));
        // Input is shut while the finger is lost, and the letter has to find its way home all the
        // same.
        GameController.Instance.DisableInput();
        if (loss == "focus") game.World.LoseFocus();
        if (loss == "minimised")
        {
            game.World.Pause(true);
            game.World.Pause(false);
        }
        // One step lets the world act on the loss before the finger is let go, so the release
        // comes too late to drop the letter into the box.
        game.World.Step();
        game.LetGo();
        game.Wait(0.35);
        Assert.True(game.Tile("c").IsHome());
        // A tile that was still held, or a touch that was still counted, would keep the word from
        // being spelled to its end.
        Assert.Equal("cat", game.Spell());
    }

    [Fact]
    public void A_second_finger_takes_no_second_tile()
    {
        var game = Playing(Mode.Learning, inOrder: false);
        Carry(game, "c", PlaceOf(game, 0));
        var (touches, onBox) = (game.World.Touches, game.World.ToWindow(PlaceOf(game, 1)));
        // The second finger presses, moves and lets go without a world step in between, and its
        // places are turned into window coordinates because it goes past the driver's own finger.
        touches.Press(1, game.World.ToWindow(game.Tile("a").Object.StagePlace));
        touches.Move(1, onBox);
        touches.Release(1, onBox);
        game.Wait(0.2);
        game.LetGo();
        Assert.Equal([false, true, true], game.Board.Boxes.Select(box => box.IsOpen));
    }

    [Fact]
    public void The_other_hand_takes_the_next_letter_in_the_very_frame_in_which_the_first_lets_go()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        Carry(game, "c", PlaceOf(game, 0));
        // The second finger is brought to the a while the first still holds the c over its box, so
        // the two letters overlap in time.
        game.MoveSecondFinger(game.Tile("a").Object.StagePlace);
        game.LetGo();
        game.World.Touches.Move(Steps.SecondFinger, game.World.ToWindow(PlaceOf(game, 1)));
        game.World.Step();
        game.MoveSecondFinger(PlaceOf(game, 1));
        game.World.Step();
        // Both letters have arrived: the c was not lost to the second finger, and the a was not
        // refused for coming too soon.
        Assert.Equal([false, false, true], game.Board.Boxes.Select(box => box.IsOpen));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Either_tile_of_a_repeated_letter_fits_and_only_the_order_rule_minds_which_box(bool inOrder)
    {
        var game = Playing(Mode.Learning, inOrder);
        game.Board.Lay("dad", guide: 1);
        game.Board.Tray.LayMixed("dad");
        game.Board.Tray.Raise();
        game.Wait(1);
        game.Drag(game["Panel/d0"], PlaceOf(game, 2));
        // The first d goes to the last box. In order the first box is due, so the last stays open;
        // without the rule any d fits there.
        Assert.Equal(inOrder, game.Board.Boxes[2].IsOpen);
        game.Wait(0.5);
        // Spell fills whatever is left, so both cases must end with the three tiles used up,
        // whichever d went where.
        game.Spell();
        Assert.All(game.Board.Tray.Tiles, tile => Assert.True(tile.IsUsed));
    }

    [Fact]
    public void Two_blanks_are_filled_in_order_past_the_given_letters()
    {
        var game = Playing(Mode.FillTheBlank, inOrder: true);
        game.Board.Lay("frog", guide: 0);
        game.Board.Tray.LayMixed("frog");
        game.Board.Tray.Raise();
        // With f and o given, the boxes wanted are 1 and 3. After the r the turn has to pass over
        // box 2 to the g.
        game.Board.Boxes[0].Fill(ImageColor.Pink);
        game.Board.Boxes[2].Fill(ImageColor.Green);
        game.Wait(1);
        game.Drop("r", 1, seconds: 1);
        game.Drop("g", 3, seconds: 1);
        // The score moves on only with a finished word, so it shows that both letters were taken.
        Assert.Equal(1, RewardSequence.Instance.CelebrationScore);
    }

    [Theory]
    [InlineData("Learning", true, "at")]
    [InlineData("FillTheBlank", true, "h")]
    [InlineData("Learning", false, "")]
    public void Five_quiet_seconds_make_the_wanted_tiles_hop(string mode, bool hints, string hopping)
    {
        var game = Playing(Mode.FromText(mode), inOrder: false, child => child[ChildSetting.Hint] = hints);
        if (mode == "Learning") game.Drop("c", 0);
        // Just short of the five seconds nothing may hop; the two seconds after that leave time
        // for the hops to begin.
        game.Wait(4.8);
        Assert.DoesNotContain(game.Board.Tray.Tiles, IsHopping);
        game.Wait(2);
        // The letters are sorted because the tray is mixed: after the c of cat, a and t are left
        // and give "at" in whatever order they lie.
        Assert.Equal(hopping, string.Concat(game.Board.Tray.Tiles.Where(IsHopping).Select(tile => tile.Letter).Order()));
    }

    [Fact]
    public void A_hint_returns_five_seconds_after_its_last_tile_and_any_touch_puts_it_off()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        var first = game.Board.Tray.Tiles[0];
        // The touch comes after three quiet seconds. Had it not started the count again, the hint
        // would come two seconds later and not five.
        game.Wait(3);
        game.PressAt(OpenWater);
        Assert.Equal(5, game.WaitUntil(() => IsHopping(first)), tolerance: 0.1);
        Assert.Equal(2, game.WaitUntil(() => game.Board.Boxes[0].Object.Need<Animator>().StateName == "ImageChange"), 0.1);
        // Puts the tile back to rest; otherwise the first hop, still named by the animator, would
        // end the next wait at once.
        first.Object.Need<Animator>().Rebind();
        Assert.Equal(4.5, game.WaitUntil(() => IsHopping(first)), tolerance: 0.1);
    }

    [Fact]
    public void A_thumb_that_rests_on_the_glass_and_trembles_holds_up_no_help()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        game.Hold(OpenWater);
        // Trembles returns false and so never ends a wait. It stands after the hop in the
        // condition because it is called there for its effect, moving the finger a little at each
        // check until the hop comes.
        Assert.Equal(5, game.WaitUntil(() => IsHopping(game.Board.Tray.Tiles[0]) || Trembles()), tolerance: 0.1);
        game.WaitUntil(() => game.HasHeard("i-believe-in-you") || Trembles(), atMost: 60);

        bool Trembles()
        {
            // The finger strays by at most three units to either side, and always from the same
            // place, so the trembling never adds up to a real movement.
            var place = game.World.ToWindow(OpenWater + new Vector2(game.World.Random.Range(-3f, 3f), 0));
            game.World.Touches.Move(Touch.Mouse, place);
            return false;
        }
    }

    [Theory]
    [InlineData("Learning", false)]
    [InlineData("FillTheBlank", true)]
    public void Of_the_filled_boxes_only_a_given_letter_speaks(string mode, bool speaks)
    {
        var game = Playing(Mode.FromText(mode), inOrder: true);
        if (mode == "Learning") game.Drop("c", 0);
        game.Wait(0.2);
        // Forgets the sounds of the dropped letter, so that only the tap on the filled box can
        // answer below.
        game.Heard.Clear();
        game.Press(game.Board.Boxes.First(box => !box.IsOpen).Object);
        Assert.Equal(speaks, game.Heard.Any(clip => clip.Contains("WordSound")));
    }

    [Fact]
    public void No_hint_comes_while_a_tile_is_held()
    {
        var game = Playing(Mode.Learning, inOrder: true);
        Carry(game, "c", OpenWater);
        // Three seconds longer than the quiet that otherwise brings a hint.
        game.Wait(8);
        Assert.DoesNotContain(game.Board.Tray.Tiles, IsHopping);
    }
}
