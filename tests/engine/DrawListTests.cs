namespace Orlenta.Tests;

public class DrawListTests
{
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

    static Image Area(World world, string name, float width)
    {
        var thing = world.Make(name);
        thing.Size = world.StageSize with { X = width };
        return thing.Add<Image>();
    }
}
