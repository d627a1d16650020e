/*
 * Counts the quads of a draw list for a small world, to check that areas behind an opaque one or
 * off the stage are left out. Area makes images as high as the stage, and the tests vary alpha,
 * width and place.
 */
namespace Orlenta.Tests;

public class DrawListTests
{
    /// <summary>
    /// Just an opaque area at least as wide as the stage hides the one behind it: alpha 0.9, or one
    /// unit too narrow, leaves both drawn.
    /// </summary>
    [Theory]
    [InlineData(1f, 0, 1)]
    [InlineData(0.9f, 0, 2)]
    [InlineData(1f, 1, 2)]
    [InlineData(1f, -1, 1)]
    public void What_a_plain_area_hides_is_not_drawn(float alpha, float tooNarrowBy, int drawn)
    {
        var world = new World(new WorldSetup());
        Area(world, "behind", 200).Alpha = 1;
        Area(world, "before", world.StageSize.X - tooNarrowBy).Alpha = alpha;
        Assert.Equal(drawn, new DrawList().Of(world).Length);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(60, 0, 1)]
    [InlineData(900, 0, 0)]
    public void What_lies_just_outside_is_told_apart(float beyond, int drawn, int nearby)
    {
        var world = new World(new WorldSetup());
        // With beyond at 0 the thing still overlaps the edge of the stage by 1. At 60 it misses it
        // by 59 and is nearby, at 900 it is neither.
        Area(world, "thing", 100).Object.Place = new((world.StageSize.X + 100) / 2 - 1 + beyond, 0);
        var list = new DrawList();
        Assert.Equal((drawn, nearby), (list.Of(world).Length, list.Nearby.Length));
    }

    static Image Area(World world, string name, float width)
    {
        var thing = world.Make(name);
        thing.Size = world.StageSize with { X = width };
        return thing.Add<Image>();
    }
}
