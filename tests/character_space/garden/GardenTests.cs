/*
 * Checks the garden around the friends: small things that are dragged, answers to taps, arrows
 * that lead to a friend, voices that fade with the view, and what the friends do when left alone.
 * Most tests start from a Visit, but two start at home and spawn the screen themselves to go
 * through its opening. Time is simulated, so a test that sets ViewX usually waits a moment before
 * it reads a StagePlace or StageBounds, which depend on the view.
 */
namespace Orlenta.Tests;

public class GardenTests
{
    /// <summary>
    /// Each case drops a thing at a garden place x and a stage height. Its x must be kept exactly
    /// while its y snaps to the expected line. The last check asks what lies topmost at its middle,
    /// since a thing hidden behind a toy could not be taken again.
    /// </summary>
    [Theory]
    [InlineData("MushRoom", 3188, 200, "Layer4")]
    [InlineData("MushRoom", 3188, 0, "Layer2")]
    [InlineData("MushRoom", 3188, -250, "BGLayer")]
    // Behind the bath tub, the swing's trunk and the last tree it would vanish.
    [InlineData("Flower", 3970, 150, "Layer2")]
    [InlineData("MushRoom", 1740, 200, "Layer1")]
    [InlineData("Flower", 8360, 200, "Layer2")]
    // Beside the pencils of the drawing board
    [InlineData("MushRoom", 5540, 0, "Layer2")]
    public void A_small_thing_settles_before_the_toys_and_can_be_taken_again(string name, float x, float height, string line)
    {
        var visit = new Visit();
        var (game, garden) = (visit.Game, visit.Garden);
        var prop = garden.Content.Children.Last(thing => thing.Name == name);
        garden.ViewX = x - 500;
        prop.Place = new(x, -200);
        game.Wait(0.1);
        // The finger holds the thing by its middle, but height and x are meant for its own place.
        // Adding the grip to the goal makes up for the difference. The view is kept to show that
        // dragging a thing does not scroll the garden.
        var (grip, view) = (prop.StageBounds.Middle - prop.StagePlace, garden.ViewX);
        game.Drag(prop, new Vector2(x - view - garden.Viewport.Size.X / 2, height) + grip);
        game.Wait(0.5);
        Assert.Equal(new(x, garden.Content[line].Place.Y), prop.Place);
        Assert.Equal(garden.Content[line].Index + 1, prop.Index);
        Assert.Equal(view, garden.ViewX);
        Assert.True(game.World.Interface.TopAt(game.World.ToWindow(prop.StageBounds.Middle))?.IsInside(prop));
    }

    [Fact]
    public void A_small_thing_stays_with_the_last_finger_that_took_it()
    {
        var visit = new Visit();
        var (game, touches, thing) = (visit.Game, visit.Game.World.Touches, visit.Garden.Content["MushRoom"]);
        visit.Garden.ViewX = 6000;
        game.Wait(0.1);
        var (first, last) = (new Vector2(-100, 200), new Vector2(150, 100));
        game.MoveSecondFinger(thing.StageBounds.Middle);
        game.Step();
        touches.Move(Steps.SecondFinger, game.World.ToWindow(first));
        game.Step();
        // The other finger already has the thing and has moved it when this one takes it over.
        game.Hold(thing.StageBounds.Middle);
        game.MoveTo(last);
        var place = thing.StagePlace;
        // The thing follows the new finger, within 80 because its own place is not the point where
        // it is gripped.
        Assert.InRange(Vector2.Distance(last, place), 0, 80);
        // Even a move of one unit would make the thing jump back to around (-100, 200) if it still
        // listened to the first finger. It must stay exactly where it was.
        touches.Move(Steps.SecondFinger, game.World.ToWindow(first + Vector2.One));
        game.Step();
        Assert.Equal(place, thing.StagePlace);
        // Nor may the first finger's last action drop the thing, which the later finger still
        // holds. Half a second leaves time for a fall to show.
        game.MoveSecondFinger(first);
        game.Wait(0.5);
        Assert.Equal(place, thing.StagePlace);
    }

    /// <summary>
    /// The name is what must lie topmost under the finger: the mushroom itself, or the viewport
    /// where the lawn is bare. The mushroom serves as the measure in both cases, because scrolling
    /// the lawn carries it along. The parameter leaves tells whether the other finger goes away
    /// before the last stroke.
    /// </summary>
    [Theory, InlineData("MushRoom", true), InlineData("Viewport", false)]
    public void One_finger_moves_a_thing_or_the_lawn_on_when_another_slips(string name, bool leaves)
    {
        var visit = new Visit();
        var (game, touches) = (visit.Game, visit.Game.World.Touches);
        visit.Garden.ViewX = 6000;
        game.Wait(0.1);
        var (thing, place) = (visit.Garden.Content["MushRoom"], new Vector2(300, -280));
        if (name == thing.Name) place = thing.StageBounds.Middle;
        Assert.Equal(name, game.World.Interface.TopAt(game.World.ToWindow(place))?.Name);
        game.Hold(place);
        game.MoveTo(place - new Vector2(50, 0));
        game.MoveSecondFinger(place);
        game.Step();
        touches.Move(Steps.SecondFinger, game.World.ToWindow(place + new Vector2(0, 20)));
        game.Step();
        if (leaves) game.MoveSecondFinger(place + new Vector2(0, 20));
        game.Step();
        var before = thing.StagePlace.X;
        // The finger was 50 to the left and is now 150 to the left, so the thing must have gone
        // 100 with it. The slip of 20 by the other finger in between must not count.
        game.MoveTo(place - new Vector2(150, 0));
        Assert.Equal(before - 100, thing.StagePlace.X, 5f);
    }

    [Fact]
    public void A_finger_reaches_what_shows_beside_a_bush_or_a_fountain()
    {
        var visit = new Visit();
        var (game, garden, obbi) = (visit.Game, visit.Garden, visit.Obbi);
        garden.ViewX = garden.LastX;
        var flower = garden.Content.Children.First(thing => thing.Name == "Flower");
        // Obbi is moved to the first line, 100 to the left of the fountain, where her ears show
        // beside it. The points are chosen on the stem, 12 above the flower's place, and at 220
        // above hers. What shows there must win over a neighbour whose bounds reach across.
        garden.Lines[0].Take(obbi.Object);
        obbi.Object.Anchored = new(garden.Content["Fountain"].Place.X - 100, garden.Lines[0].Height);
        game.Wait(0.1);
        var (stem, ears) = (flower.StagePlace + new Vector2(0, 12), obbi.Object.StagePlace + new Vector2(0, 220));
        Assert.True(game.World.Interface.TopAt(game.World.ToWindow(stem))?.IsInside(flower));
        Assert.True(game.World.Interface.TopAt(game.World.ToWindow(ears))?.IsInside(obbi.Object));
    }

    /// <summary>
    /// One of the listed sounds is enough. The egg has two of them, and either one passes.
    /// </summary>
    [Theory]
    [InlineData("FrontTree", "Sound/garden/tree-shakes")]
    [InlineData("Bushes", "Sound/garden/bush-shakes")]
    [InlineData("MushRoom", "Sound/garden/mushroom-squeak")]
    [InlineData("Music_Toy3", "Sound/instruments/xylophone-toy")]
    [InlineData("Fountain", "Sound/garden/chocolate-fountain")]
    [InlineData("Egg/Egg", "Voice/child/dance-with-me", "Voice/child/shake-shake-shake")]
    public void Things_answer_a_tap(string name, params string[] sounds)
    {
        var visit = new Visit();
        var thing = visit.Garden.Content[name];
        // Moves the view by the thing's distance from the middle of the stage: a thing at stage x
        // = 1200 comes to 0, as far as the garden's ends allow.
        visit.Garden.ViewX += thing.StagePlace.X;
        visit.Game.Wait(0.1);
        visit.Game.PressAt(thing.StageBounds.Middle);
        visit.Game.Wait(1);
        Assert.Contains(visit.Game.Heard, sounds.Contains);
    }

    [Fact]
    public void An_arrow_leads_back_to_a_friend_out_of_view()
    {
        var visit = new Visit();
        var game = visit.Game;
        Assert.False(game.Shows("ZibboArrows/Left/ArrowRight"));
        visit.Garden.ViewX = 5000;
        game.Wait(0.2);
        Assert.True(game.Shows("ObbiArrows/Left/ArrowRight"));
        game.Press("ZibboArrows/Left/ArrowRight");
        game.Wait(5);
        Assert.False(game.Shows("ZibboArrows/Left/ArrowRight"));
        // The trip must also hand scrolling back to the child once it is over.
        Assert.True(visit.Garden.Scroll.Horizontal);
    }

    /// <summary>
    /// Obbi is left of the view at 2600, either on a toy or at 1500. The cases move Zibbo about,
    /// and her arrow has to keep clear of the close button in each of them.
    /// </summary>
    [Theory]
    [InlineData("Layer4", 1300)]
    [InlineData("Layer2", 2700)]
    [InlineData("Layer1", 1300, "Bench")]
    public void No_arrow_lies_below_the_button_that_closes_the_garden(string line, float zibboX, string? toy = null)
    {
        var visit = new Visit();
        var (game, garden) = (visit.Game, visit.Garden);
        if (toy != null) visit.PutOn(toy, visit.Obbi);
        else visit.Stand(visit.Obbi, "Layer4", 1500);
        visit.Stand(visit.Zibbo, line, zibboX);
        garden.ViewX = 2600;
        game.Wait(0.5);
        Assert.False(game["ObbiArrows/Left/ArrowRight"].StageBounds.Overlaps(game["NewActivityCC/Close"].StageBounds));
    }

    [Theory, InlineData("Piano"), InlineData("Horse")]
    public void An_arrow_lies_still_beside_a_friend_who_plays_at_the_edge(string toy)
    {
        var visit = new Visit();
        var (game, garden, obbi) = (visit.Game, visit.Garden, visit.Obbi);
        visit.PutOn(toy, obbi);
        visit.Stand(visit.Zibbo, "Layer4", 1300);
        game.Wait(0.5);
        // A friend who plays may hang below the toy, where Anchored counts from another parent. So
        // her garden place is worked out from the stage, and the view is set for her to be 220
        // from its left edge.
        garden.ViewX = garden.Content.FromStage(obbi.Object.StagePlace).X - 220;
        game.Wait(1);
        var arrow = game["ZibboArrows/Left/ArrowRight"];
        var height = arrow.Anchored.Y;
        for (var frames = World.FramesIn(5); frames > 0; frames--)
        {
            game.Step();
            // Compared exactly and after each frame, because an arrow that trembled with her
            // movements could be back at its height by the end.
            Assert.Equal(height, arrow.Anchored.Y);
        }
    }

    [Fact]
    public void An_arrow_leads_to_a_friend_who_is_seen_there()
    {
        var visit = new Visit();
        var (game, garden, obbi) = (visit.Game, visit.Garden, visit.Obbi.Object);
        // She passes behind the trunk at the swing.
        visit.Stand(visit.Obbi, "Layer2", 1720);
        // Makes sure the trunk hides her at the start. Without this the test would pass even if
        // the arrow took no account of what stands before her.
        Assert.False(garden.Sight.Shows(obbi, 1720, garden.Lines[1]));
        game.Wait(0.2);
        game.Press("ObbiArrows/Right/ArrowLeft");
        game.Wait(2);
        Assert.True(garden.Sight.Shows(obbi, obbi.Anchored.X, garden.Lines[1]));
    }

    [Fact]
    public void Who_comes_back_into_view_is_heard_again_whatever_he_does()
    {
        var visit = new Visit();
        var (view, voice) = (visit.Garden.ViewX, visit.Zibbo.Get<Source>()!);
        visit.Garden.ViewX = 5000;
        visit.Game.WaitUntil(() => voice.Volume == 0, atMost: 1);
        visit.Garden.ViewX = view;
        visit.Game.Wait(0.1);
        // Rest comes only 0.1 s after the view is back, when the voice may still be growing
        // louder. Changing what he does must not leave it stuck below 1.
        visit.Zibbo.Rest();
        visit.Game.WaitUntil(() => voice.Volume == 1, atMost: 1);
    }

    [Fact]
    public void The_opening_is_heard_from_its_first_word()
    {
        var game = GameDriver.AtHome(new WorldSetup().WithPackOf(StackManager.ScreenFolder + Visit.Screen));
        StackManager.Instance.SpawnUIScreen(Visit.Screen);
        game.WaitUntil(() => game.HasHeard("lets-go"));
        // Read at the moment the first word starts, so a voice that still had to fade in would be
        // caught.
        Assert.Equal(1, game["Zibbo"].Get<Source>()!.Volume);
    }

    [Fact]
    public void Left_alone_they_walk_off_side_by_side()
    {
        var visit = new Visit();
        var (zibbo, obbi) = (visit.Zibbo.Object, visit.Obbi.Object);
        visit.Game.WaitUntil(() =>
        {
            // Checked each time the wait looks at its condition, so they must keep more than 150
            // apart all the way until Obbi is out of view, not just at the end.
            Assert.True(obbi.StagePlace.X - zibbo.StagePlace.X > 150);
            return visit.Obbi.Get<HeardInView>()!.Beyond > 0;
        });
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Left_alone_both_friends_do_all_they_know(bool isFirst)
    {
        var visit = new Visit(isFirst: isFirst);
        var done = new HashSet<string>();
        // Both friends write into one set, so each clip has to be completed by either of them, not
        // by both.
        foreach (var friend in (GardenFriend[])[visit.Zibbo, visit.Obbi])
            friend.Character.Completed += entry => done.Add(entry.Name);
        string[] all = ["Idle_EB", "Front_Hi", "Zb_Brave", "Brave", "Idle_New"];
        visit.Game.WaitUntil(() => done.IsSupersetOf(all), atMost: 60);
        Assert.Contains("Voice/zibbo/hello", visit.Game.Heard);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    public void A_hand_shows_the_way_to_the_plane_until_somebody_is_carried(float width, float height)
    {
        var visit = new Visit(new(width, height), isFirst: true);
        var (game, plane) = (visit.Game, visit.Garden.Content["Plane"]);
        game.WaitFor("handhelp/grip/likeness");
        // The hand travels to the plane, and the wait ends when it is 30 short of it or nearer. By
        // then the plane must be in the right half of the stage in each window size.
        game.WaitUntil(() => game["handhelp"].StagePlace.X > plane.StagePlace.X - 30);
        Assert.InRange(plane.StagePlace.X, 0, game.World.StageSize.X / 2);
        visit.Lift(visit.Obbi, new(0, 0));
        game.Wait(0.3);
        Assert.False(game.Shows("handhelp"));
        // Carrying somebody is what teaches it: the hand goes and the device remembers.
        Assert.True(Device.KnowsCarrying.Value);
    }

    [Fact]
    public void A_toy_swells_once_when_it_is_tapped_also_by_two_fingers()
    {
        var visit = new Visit();
        var plane = visit.Garden.Content["Plane"];
        visit.Game.MoveSecondFinger(plane.StageBounds.Middle);
        visit.Game.Hold(plane.StageBounds.Middle);
        visit.Game.MoveSecondFinger(plane.StageBounds.Middle);
        visit.Game.LetGo();
        visit.Game.Wait(0.3);
        // Two overlapping taps may give one swelling only, so the scale stays at or below 1.1.
        Assert.InRange(plane.Scale.X, 1.05, 1.1);
        visit.Game.PressAt(plane.StageBounds.Middle);
        visit.Game.Wait(1);
        // The second tap comes while the plane is still swollen. If that size were taken as its
        // resting size, it would end above 1.
        Assert.Equal(1, plane.Scale.X);
    }

    [Fact]
    public void A_child_can_leave_at_any_moment_of_the_opening()
    {
        var game = GameDriver.AtHome(new WorldSetup().WithPackOf(StackManager.ScreenFolder + Visit.Screen));
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Rooms));
        // Leaves at 0.1 s, 1.0 s, 1.9 s and so on up to 13.6 s, sixteen times in one game, so
        // whatever one round leaves behind meets the next.
        for (var moment = 0.1; moment < 14; moment += 0.9)
        {
            StackManager.Instance.SpawnUIScreen(Visit.Screen);
            game.Wait(moment);
            game.Press(Key.Escape);
            game.Wait(1);
            Assert.Equal("ZibboRoomRewamp", game.TopScreen);
            // The room's screen is dismissed too, so each round spawns the garden on the same
            // stack.
            StackManager.Instance.Dismiss(StackManager.Instance.PeekScreen()!);
        }
        // Gives music that was due to start later in the opening time to show itself after its
        // screen is gone.
        game.Wait(5);
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Path == "Sound/music/garden");
    }
}
