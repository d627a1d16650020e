/*
 * Checks how a Body falls, lands and passes through boxes, and how the world looks for a box below
 * a point. Box and Falling build the scene from plain objects, and Ear writes down the contacts a
 * body reports. A test then steps the world and compares places, speed and the names heard.
 */
namespace Orlenta.Tests;

public class BodyTests
{
    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(1 / 24.0)]
    [InlineData(0.1)]
    public void A_falling_body_lands_on_the_next_solid_box_and_reports_it_once(double frame)
    {
        var world = new World(new WorldSetup());
        Box(world, "ground", new(0, -200), isSolid: true);
        Box(world, "air", new(0, -50), isSolid: false);
        var (body, heard) = Falling(world);
        (body.Speed, body.Gravity) = (new(1, 0), 1);

        // The same two seconds are cut into fine and coarse frames, so that landing must not
        // depend on the length of a step.
        for (var time = 0.0; time < 2; time += frame) world.Step(frame);

        Assert.Equal(["ground"], heard.Names);
        // The ground's middle is at -200 and its top at -190; the ball is 20 high, so its middle
        // rests at -180.
        Assert.Equal(-180, body.Object.StagePlace.Y, 0.1);
        Assert.Equal(0, body.Speed.Y);
        // Landing stops only the fall, and x goes on at 1 unit a second. The sum of frames may
        // allow one step more, at most 0.1 units here.
        Assert.Equal(World.Unit * 2, body.Object.StagePlace.X, World.Unit * 0.11);
    }

    [Fact]
    public void A_solid_box_lets_go_of_what_was_inside_it()
    {
        var world = new World(new WorldSetup());
        // The box reaches from -5 to 15 and the ball from -10 to 10, so they overlap at the start.
        // The way up must be neither stopped nor reported.
        Box(world, "around", new(0, 5), isSolid: true);
        var (body, heard) = Falling(world);
        body.Speed = new(0, 3);
        world.Run(1);
        Assert.Empty(heard.Names);
        Assert.Equal(World.Unit * 3, body.Object.StagePlace.Y, 0.1);
    }

    [Fact]
    public void A_plumb_line_finds_the_nearest_box_below()
    {
        var world = new World(new WorldSetup());
        Box(world, "low", new(0, -200), isSolid: false);
        Box(world, "high", new(0, -100), isSolid: true);
        Box(world, "beside", new(400, -20), isSolid: true);
        Assert.Equal("high", world.HitBoxBelow(new(30, 0))?.Object.Name);
        // A point inside a box still finds that box. Solidity does not matter, as "low" shows, and
        // "beside" starts at x 250, far from 30.
        Assert.Equal("high", world.HitBoxBelow(new(30, -100))?.Object.Name);
        Assert.Equal("low", world.HitBoxBelow(new(30, -150))?.Object.Name);
        Assert.Null(world.HitBoxBelow(new(30, -250)));
    }

    static void Box(World world, string name, Vector2 place, bool isSolid)
    {
        var thing = world.Make(name);
        (thing.Size, thing.Place) = (new(300, 20), place);
        thing.Add<HitBox>().Solid = isSolid;
    }

    static (Body, Ear) Falling(World world)
    {
        var thing = world.Make("ball");
        thing.Size = new(20, 20);
        thing.Add<HitBox>();
        return (thing.Add<Body>(), thing.Add<Ear>());
    }

    sealed class Ear : Component, IContact
    {
        public List<string> Names { get; } = [];

        public void OnContact(HitBox solid) => Names.Add(solid.Object.Name);
    }
}
