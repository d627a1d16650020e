/*
 * Sends touches and mouse moves into a world and checks which events the components under the
 * pointer hear, and in what order. Press, Move and Release on Touches are worked off when the
 * world steps, so several may come before one step. The workbench has shorter ways for a single
 * pointer. Listener writes its events as words into the list told, so that a whole course of
 * events can be compared as one text.
 */
namespace Orlenta.Tests;

public class InputTests
{
    readonly Workbench bench = new();
    readonly List<string> told = [];

    sealed class Listener : Component, IPress, IClick, IDrag, IOverlap
    {
        /// <summary>
        /// PutTile replaces this with the test's own list, which is how the test gets to read it.
        /// </summary>
        public List<string> Told = [];

        public void OnPointerDown(Pointer pointer) => Told.Add("down");
        public void OnPointerUp(Pointer pointer) => Told.Add(pointer.IsCancelled ? "lost" : "up");
        public void OnPointerClick(Pointer pointer) => Told.Add("click");
        public void OnBeginDrag(Pointer pointer) => Told.Add("begin");
        /// <summary>
        /// Not noted, or the expected text would depend on how many moves a drag has.
        /// </summary>
        public void OnDrag(Pointer pointer) { }
        public void OnEndDrag(Pointer pointer) => Told.Add("end");
        public void OnOverlapBegin(HitBox other) => Told.Add($"meets {other.Object.Name}");
        public void OnOverlapEnd(HitBox other) => Told.Add($"leaves {other.Object.Name}");
    }

    sealed class Hovered : Component, IEnter
    {
        /// <summary>
        /// Enters minus exits: 1 while a pointer is inside and 0 after it has left. A missed exit
        /// would leave 1, a doubled one -1.
        /// </summary>
        public int Pointers;

        public void OnPointerEnter(Pointer pointer) => Pointers++;
        public void OnPointerExit(Pointer pointer) => Pointers--;
    }

    SceneObject PutTile() => bench.Put("Tile").Add(new Listener { Told = told }).Object;

    [Fact]
    public void What_a_pointer_entered_hears_it_leave_also_when_a_finger_is_lifted_or_it_was_switched_off()
    {
        var (tile, touches, middle) = (bench.Put("Tile").Add<Hovered>(), bench.World.Touches, bench.World.ScreenSize / 2);
        touches.Press(1, middle);
        bench.World.Step();
        Assert.Equal(1, tile.Pointers);
        touches.Release(1, middle);
        bench.World.Step();
        Assert.Equal(0, tile.Pointers);

        bench.MoveTo(Vector2.Zero);
        Assert.Equal(1, tile.Pointers);
        // Once off, the tile can no longer be found under the pointer, yet it must still hear the
        // exit for the enter it has had.
        tile.Object.On = false;
        bench.MoveTo(new Vector2(300, 0));
        Assert.Equal(0, tile.Pointers);
    }

    [Fact]
    public void A_tap_within_one_frame_still_begins_and_then_ends()
    {
        bench.World.Touches.Press(0, new(5, 5));
        bench.World.Touches.Release(0, new(5, 5));
        // Both calls came before the first step, yet they are spread out: one step shows Began,
        // the next Ended, and the third no touch at all.
        foreach (var phase in new TouchPhase?[] { TouchPhase.Began, TouchPhase.Ended, null })
        {
            bench.World.Step();
            Assert.Equal(phase, bench.World.Touches.Find(0)?.Phase);
        }
    }

    [Fact]
    public void A_mouse_may_tap_in_every_frame_and_each_tap_clicks()
    {
        PutTile();
        var middle = bench.World.ScreenSize / 2;
        for (var tap = 0; tap < 5; tap++)
        {
            bench.World.Touches.Press(Touch.Mouse, middle);
            bench.World.Touches.Release(Touch.Mouse, middle);
            // On the way to the next one it hovers elsewhere.
            bench.World.Touches.Move(Touch.Mouse, new(0, tap));
            bench.World.Step(0.2f);
        }
        // Gives the last release its turn: five taps have to be told in full after only six steps.
        bench.World.Step(0.2f);
        Assert.Equal(string.Join(' ', Enumerable.Repeat("down up click", 5)), string.Join(' ', told));
    }

    [Theory, InlineData("one mouse"), InlineData("five fingers")]
    public void After_ten_seconds_of_drumming_on_a_slow_machine_the_next_finger_counts_at_once(string drummer)
    {
        // Two steps of 0.05 seconds in each of 100 rounds make the ten seconds.
        const float Frame = 0.05f;
        var (touches, last) = (bench.World.Touches, Touch.Mouse);
        for (var tap = 0; tap < 100; tap++)
        {
            for (var finger = 0; finger < (drummer == "one mouse" ? 1 : 5); finger++)
            {
                // Each touch of a finger has a number of its own.
                var id = drummer == "one mouse" ? Touch.Mouse : ++last;
                touches.Press(id, new(10, finger));
                touches.Move(id, new(12, finger));
                touches.Release(id, new(13, finger));
            }
            bench.World.Step(Frame);
            bench.World.Step(Frame);
        }
        touches.Press(++last, new(500, 300));
        bench.World.Step(Frame);
        // After a single step the new finger must be the one touch there is, and in its first
        // phase. Anything still waiting from the drumming would show here or delay it.
        Assert.Equal([(last, TouchPhase.Began)], touches.Now.ToArray().Select(touch => (touch.Id, touch.Phase)));
    }

    /// <summary>
    /// Between 9 and 20 lies the distance at which a press turns into a drag and no longer clicks.
    /// Shutting the interface takes the click away, but the press still gets its up and the drag
    /// its end. Losing focus turns up into lost.
    /// </summary>
    [Theory]
    [InlineData(9, "", "down up click")]
    [InlineData(300, "", "down begin up end")]
    [InlineData(0, "shut", "down up")]
    [InlineData(20, "shut", "down begin up end")]
    [InlineData(20, "lose focus", "down begin lost end")]
    public void Every_press_comes_to_an_end(float distance, string meanwhile, string events)
    {
        // The pointer lands on Face, which has no listener, so the events have to find their way
        // to its parent.
        bench.Put("Face", parent: PutTile());
        bench.Hold(Vector2.Zero);
        bench.MoveTo(new(distance, 0));
        if (meanwhile == "shut") bench.World.Interface.Input = false;
        if (meanwhile == "lose focus") bench.World.LoseFocus();
        bench.LetGo();
        bench.Wait(0.1);
        Assert.Equal(events, string.Join(' ', told));
    }

    [Fact]
    public void The_driver_says_why_a_finger_cannot_press()
    {
        var tile = PutTile();
        bench.Put("Lid");
        Assert.Contains("covered by \"Canvas/Lid\"", Assert.Throws<InvalidOperationException>(() => bench.Press(tile)).Message);
        // So far to the side the tile is off the screen, which gives another reason than the lid.
        tile.Anchored = new(900, 0);
        Assert.Contains("outside", Assert.Throws<InvalidOperationException>(() => bench.Press(tile)).Message);
    }

    [Fact]
    public void Boxes_answer_under_images_front_first_and_report_whom_they_meet()
    {
        var tile = PutTile().Add<HitBox>();
        tile.Object.Add<Canvas>().Order = 1;
        var box = bench.Put("Box", new(60, 0)).Add<HitBox>();
        bench.Put("Lid", size: 500);
        // The point lies in both boxes, whose centres are 60 apart. The tile comes first through
        // its canvas order of 1, although it was made first, and the lid over both hides neither.
        Assert.Equal([tile, box], bench.World.HitBoxesAt(new(30, 0)));
        bench.Wait(0.1);
        // The box does not move away but is destroyed, and the tile must hear the end of the
        // overlap all the same.
        box.Object.Destroy();
        bench.Wait(0.1);
        Assert.Equal(["meets Box", "leaves Box"], told);
    }
}
