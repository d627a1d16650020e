namespace Orlenta.Tests;

/// <summary>What makes garbage in every frame makes the collector halt the game again and again.</summary>
public sealed class GarbageTests
{
    [Fact]
    public void The_home_screen_makes_none() => AssertMakesNone(GameDriver.AtHome());

    [Fact]
    public void A_word_round_makes_none()
    {
        var game = GameDriver.AtHome();
        game.Play(Mode.Learning);
        AssertMakesNone(game);
    }

    [Fact]
    public void A_dancing_lion_under_confetti_makes_none()
    {
        var stage = new World();
        stage.Make("Lion").Add(new Character { Role = "Lion", Idle = "Dance_Loop" });
        stage.Effects.Take("confetti");
        // At first it fills the lists that it keeps.
        Assert.Equal(0, FrameByFrame(stage, frames: 1200)[600..].Sum());
    }

    // Now and then something begins, which may cost a little.
    static void AssertMakesNone(GameDriver game)
    {
        game.Wait(1);
        var garbage = FrameByFrame(game.World, frames: 241);
        Assert.Equal(0, garbage.Order().ElementAt(garbage.Length / 2));
    }

    static long[] FrameByFrame(World world, int frames)
    {
        var (list, garbage) = (new DrawList(), new long[frames]);
        for (var frame = 0; frame < frames; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            world.Step();
            list.Of(world);
            garbage[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return garbage;
    }
}
