namespace Orlenta.Tests;

public class PondTests
{
    const string Plop = "Sound/water/small-fish-plop";

    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void The_fish_keeps_under_while_the_dolphin_dances_and_leaps_again_afterwards()
    {
        game.Play(Mode.Learning);
        game.Spell();
        game.WaitForNext();
        game.Heard.Clear();
        game.Wait(12);
        Assert.DoesNotContain(Plop, game.Heard);

        game.PressNext();
        game.WaitUntil(() => game.Heard.Contains(Plop), atMost: 10);
    }

    [Fact]
    public void The_first_butterfly_does_not_rush_in_with_the_board()
    {
        game.StartMode(Mode.Learning);
        game.WaitUntil(() => Array.Exists(ButterflyAnim.Instance.Kinds, kind => kind.IsOn));
        var butterfly = ButterflyAnim.Instance.Kinds.Single(kind => kind.IsOn).Object;
        var start = butterfly.StagePlace;
        game.Wait(0.3);
        Assert.InRange(Vector2.Distance(start, butterfly.StagePlace), 1, 250);
    }

    [Fact]
    public void Praise_that_is_still_to_come_is_not_spoken_into_the_closing_curtain()
    {
        game.Play(Mode.Learning);
        game.Drop("c", 0);
        game.Wait(1);
        game.Heard.Clear();
        game.LeaveGame();
        Assert.DoesNotContain("Voice/zibbo/fantastic", game.Heard);
    }
}
