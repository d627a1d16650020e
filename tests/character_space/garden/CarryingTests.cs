/*
 * Drives a simulated garden visit by touch and checks where a carried friend ends up once the
 * finger lets go. Each test builds its own Visit, picks a friend up, releases him and reads the
 * outcome, mostly after waiting for Status.Idle, because a fall runs over simulated frames. Stage
 * places given to the driver have x = 0 in the middle of the view, while Anchored.X counts along
 * the garden, so tests convert between them with ViewX and half the viewport's width.
 */
namespace Orlenta.Tests;

public class CarryingTests
{
    /// <summary>
    /// The finger goes to height + 60, the same 60 at which these tests press a friend above his
    /// own place. So height stands for his feet: 150 puts the finger at 210 and he comes down on
    /// Layer4, at scale 0.85. Lower lines give larger scales, up to 1 on BGLayer.
    /// </summary>
    [Theory]
    [InlineData(150, "Layer4", 0.85)]
    [InlineData(0, "Layer2", 0.92)]
    [InlineData(-150, "Layer1", 0.96)]
    [InlineData(-250, "BGLayer", 1)]
    public void Who_is_let_go_settles_on_the_next_line_below_and_walks_the_way_he_faces(float height, string line, double scale)
    {
        var visit = new Visit();
        var obbi = visit.Obbi;
        visit.Lift(obbi, new(-250, height + 60));
        visit.Game.LetGo();
        visit.Game.WaitUntil(() => obbi.CurrentStatus == Status.Idle);

        var ground = visit.Garden.Content[line];
        Assert.Equal(ground.Anchored.Y, obbi.Object.Anchored.Y, 1.0);
        Assert.Equal(scale, obbi.Object.Scale.Y, 0.001);
        // One above the line's own index puts him directly after it among the garden's children,
        // so he is drawn just before it.
        Assert.Equal(ground.Index + 1, obbi.Object.Index);

        visit.Game.WaitUntil(() => obbi.Get<IdleLife>()!.IsWalking);
        // Taken once he walks, so half a second later the sign of the change tells his direction.
        // That is compared with the last part of the clip's name after '_'.
        var x = obbi.Object.Anchored.X;
        visit.Game.Wait(0.5);
        // His own left is at the child's right.
        Assert.Equal(obbi.Object.Anchored.X > x ? "Left" : "Right", obbi.Character.Current!.Name.Split('_')[^1]);
    }

    [Theory]
    [InlineData(200, false)]
    [InlineData(5300, false)]
    // From beside them.
    [InlineData(370, true)]
    [InlineData(5650, true)]
    public void Nobody_is_lost_behind_the_house_and_the_drawing_board(float x, bool isThrown)
    {
        var visit = new Visit();
        var (game, obbi, garden) = (visit.Game, visit.Obbi, visit.Garden);
        visit.Meet(obbi, viewX: x - 500, fromLeft: 900);
        // ViewX is read back after Meet rather than taken as x - 500, which for x = 200 would be
        // -300, left of the garden's start.
        var goal = new Vector2(x - garden.ViewX - garden.Viewport.Size.X / 2, 140);
        // For a throw the finger starts 250 to the right of the goal and covers that way in 0.1 s,
        // so he leaves it with speed to the left. From x = 370 he must then land between 120 and
        // 320. Without a throw he drops straight down, and his shadow must lie on the ground line
        // before he is let go.
        visit.Lift(obbi, isThrown ? goal + new Vector2(250, 0) : goal);
        if (isThrown) game.MoveTo(goal, 0.1);
        else Assert.Equal(garden.Ground.Height, obbi.Shadow.StagePlace.Y, 0.5);
        game.LetGo();
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle);
        if (isThrown) Assert.InRange(obbi.Object.Anchored.X, x - 250, x - 50);
        Assert.Equal(garden.Ground.Height, obbi.Object.Anchored.Y, 0.5);
    }

    [Fact]
    public void A_throw_flies_with_the_last_stroke_and_lands()
    {
        var visit = new Visit();
        var (game, zibbo) = (visit.Game, visit.Zibbo);
        visit.Lift(zibbo, new(-300, -50));
        game.Wait(0.5);
        game.MoveTo(new(0, 0), 0.4);
        game.LetGo();
        Assert.Equal(Status.Falling, zibbo.CurrentStatus);
        // Taken at the release, so the 100 he has to gain come from the flight alone and not from
        // the stroke of the hand.
        var before = zibbo.Object.Anchored.X;
        game.WaitUntil(() => zibbo.CurrentStatus == Status.Idle);
        Assert.True(zibbo.Object.Anchored.X > before + 100);
    }

    [Fact]
    public void On_a_slow_machine_he_is_thrown_and_finds_his_toy_too()
    {
        var visit = new Visit();
        var (game, zibbo) = (visit.Game, visit.Zibbo);
        visit.Meet(zibbo, viewX: 150, fromLeft: 500);
        Flick(new Vector2(250, 120));
        game.WaitUntil(() => zibbo.CurrentStatus == Status.Idle);
        // He starts near 650 and the stroke covers 250, so passing 1000 takes a flight beyond the
        // finger.
        Assert.True(zibbo.Object.Anchored.X > 1000);

        var plane = visit.Garden.Content["Plane"].Need<GardenActivity>();
        visit.Meet(zibbo, viewX: plane.Left - 400, fromLeft: 260);
        // Flick starts 60 above the touch object's place. Taking both that place and the 60 off
        // the plane's middle makes the finger end on that middle.
        Flick(plane.Object.StageBounds.Middle - zibbo.Touch.Object.StagePlace - new Vector2(0, 60));
        Assert.False(plane.IsactivityFree);

        // Two frames show it: one the press, the other all the rest.
        void Flick(Vector2 way)
        {
            // Press, move and release are all queued before the first Step, so a whole gesture has
            // to be understood from a single long frame of 0.1 s.
            var (touches, from) = (game.World.Touches, Vector2.Transform(new(0, 60), zibbo.Touch.Object.ToStage));
            touches.Press(Touch.Mouse, game.World.ToWindow(from));
            touches.Move(Touch.Mouse, game.World.ToWindow(from + way));
            touches.Release(Touch.Mouse, game.World.ToWindow(from + way));
            game.World.Step(0.1f);
            game.World.Step(0.1f);
        }
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(float.MaxValue, 1)]
    public void Nobody_is_flung_out_of_the_garden(float viewX, int way)
    {
        var visit = new Visit();
        var (game, zibbo, garden) = (visit.Game, visit.Zibbo, visit.Garden);
        garden.ViewX = viewX;
        // ViewX is read back here, since float.MaxValue only asks for the far end and is no place
        // to stand.
        zibbo.Object.Anchored = new(garden.ViewX + 500, garden.Ground.Height);
        game.Wait(0.1);
        visit.Lift(zibbo, new(way * 200, 0));
        // The stroke ends at the very edge of the stage, on the side where the garden stops. He
        // must still come down within 3 s, at least 50 inside either end, and no longer be in
        // hand.
        game.MoveTo(new(way * game.World.StageSize.X / 2, 40), 0.1);
        game.LetGo();
        game.WaitUntil(() => zibbo.CurrentStatus == Status.Idle, atMost: 3);
        Assert.InRange(zibbo.Object.Anchored.X, 50, garden.Content.Size.X - 50);
        Assert.Null(garden.InHand);
    }

    /// <summary>
    /// The finger is 150 high in each case, so the expected line depends on x alone, that is, on
    /// what stands there.
    /// </summary>
    [Theory]
    // A balloon would hide his face.
    [InlineData(2820, "Layer2")]
    // The swing's crown would hide his head, its trunk and the last tree all of him.
    [InlineData(2120, "Layer2")]
    [InlineData(1740, "Layer1")]
    [InlineData(8360, "Layer2")]
    public void Who_is_let_go_over_a_tree_comes_before_it(float x, string line)
    {
        var visit = new Visit();
        var (game, obbi, garden) = (visit.Game, visit.Obbi, visit.Garden);
        visit.Meet(obbi, viewX: x - 400, fromLeft: 200);
        visit.Lift(obbi, new(x - garden.ViewX - garden.Viewport.Size.X / 2, 150));
        game.LetGo();
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle);
        Assert.Equal(garden.Content[line].Index + 1, obbi.Object.Index);
    }

    [Theory]
    [InlineData(650)]
    // There is only one way at the end of the garden.
    [InlineData(80)]
    public void Who_comes_down_on_the_other_friend_steps_aside(float x)
    {
        var visit = new Visit();
        var (game, zibbo, obbi) = (visit.Game, visit.Zibbo, visit.Obbi);
        visit.Garden.ViewX = 0;
        zibbo.Object.Anchored = zibbo.Object.Anchored.WithX(x);
        game.Wait(0.1);
        visit.Lift(obbi, zibbo.Object.StagePlace + new Vector2(0, 65));
        game.LetGo();
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle);
        game.Wait(0.5);
        // Stepping aside takes place after he is Idle, hence the extra half second. With x = 80 a
        // step of 160 to the left would end at -80, so only the right side, from 240 to 280,
        // satisfies both checks.
        Assert.InRange(Math.Abs(obbi.Object.Anchored.X - x), 160, 200);
        Assert.True(obbi.Object.Anchored.X > 0);
    }

    [Fact]
    public void Who_stands_at_the_edge_can_be_picked_up_beside_the_arrow_to_his_friend()
    {
        var visit = new Visit();
        var (game, zibbo, garden) = (visit.Game, visit.Zibbo, visit.Garden);
        garden.ViewX = 3000;
        zibbo.Object.Anchored = new(garden.ViewX + 130, garden.Ground.Height);
        game.Wait(0.5);
        // The arrow must be showing first, or the lift would not prove that he can be reached
        // beside it.
        Assert.True(game.Shows("ObbiArrows/Left/ArrowRight"));
        visit.Lift(zibbo, new(0, 0));
        Assert.Equal(Status.Carried, zibbo.CurrentStatus);
    }

    [Fact]
    public void Only_one_friend_is_carried_at_a_time_and_who_is_tapped_says_hello()
    {
        var visit = new Visit();
        var (game, zibbo, obbi) = (visit.Game, visit.Zibbo, visit.Obbi);
        game.PressAt(zibbo.Object.StagePlace + new Vector2(0, 60));
        game.Wait(0.2);
        Assert.Equal(("Front_Hi", Status.Idle), (zibbo.Character.Current?.Name, zibbo.CurrentStatus));
        Assert.Contains("Voice/zibbo/hello", game.Heard);
        Assert.True(visit.Garden.Scroll.Horizontal);

        visit.Lift(zibbo, new(-300, 0));
        var (finger, touches) = (obbi.Object.StagePlace + new Vector2(0, 60), game.World.Touches);
        // Zibbo has not been let go, so this is a second finger on Obbi while the first still
        // carries. Its long stroke would lift a friend on its own, yet Obbi has to stay Idle.
        touches.Press(1, game.World.ToWindow(finger));
        game.Wait(0.1);
        touches.Move(1, game.World.ToWindow(finger + new Vector2(100, 100)));
        game.Wait(0.1);
        Assert.Equal((Status.Carried, Status.Idle), (zibbo.CurrentStatus, obbi.CurrentStatus));
    }
}
