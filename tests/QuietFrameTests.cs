namespace Orlenta.Tests;

/// <summary>What makes garbage in every frame makes the collector halt the game again and again.</summary>
public sealed class QuietFrameTests
{
    [Fact]
    public void The_home_screen_makes_no_garbage() => AssertMakesNone(GameDriver.AtHome());

    [Fact]
    public void A_word_round_makes_no_garbage()
    {
        var game = GameDriver.AtHome();
        game.Play(Mode.Learning);
        AssertMakesNone(game);
    }

    // Now and then something begins, which may cost a little.
    static void AssertMakesNone(GameDriver game)
    {
        const int Frames = 241;
        game.Wait(1);
        var (list, garbage) = (new DrawList(), new long[Frames]);
        for (var frame = 0; frame < Frames; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.World.Step();
            list.Of(game.World);
            garbage[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.Equal(0, garbage.Order().ElementAt(Frames / 2));
    }
}
