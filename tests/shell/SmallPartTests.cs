/*
 * Tries small components one at a time on a Workbench that is new for each test. Put makes a named
 * object, Add hangs the component on it, and Wait or WaitUntil lets its time pass before the look
 * is checked.
 */
namespace Orlenta.Tests;

public class SmallPartTests
{
    readonly Workbench bench = new();

    [Fact]
    public void Things_go_or_come_after_their_delay()
    {
        bench.Put("Deleted").Add(new DeleteObject { Delay = 1 });
        var late = bench.Put("Late").Add(new Group { Alpha = 0 });
        late.Object.Add<FadeInScript>();
        // The two waits lie on either side of one second: at 0.55 nothing may have changed, at 1.1
        // both must be done.
        bench.Wait(0.55);
        Assert.Equal((true, 0), (bench.Shows("Deleted"), late.Alpha));
        bench.Wait(0.55);
        Assert.Equal((false, 1), (bench.Shows("Deleted"), late.Alpha));
    }

    [Fact]
    public void An_effect_that_is_switched_on_again_gets_its_whole_time()
    {
        var sparks = bench.Put("Sparks").Add(new ParticleActiveOff { delay = 1 }).Object;
        bench.Wait(0.8);
        sparks.On = false;
        sparks.On = true;
        // Of the first second 0.8 is spent already, so a count that merely went on would end after
        // 0.2 instead of 1.
        Assert.Equal(1, bench.WaitUntil(() => !sparks.On), 0.05);
    }

    [Fact]
    public void Only_things_of_the_present_theme_show()
    {
        bench.Put("Egg").Add(new ObjectThemeData { Easter_isActive = true });
        bench.Put("Cake").Add(new ObjectThemeData { ChocolateDay_isActive = true });
        Assert.Equal((false, true), (bench.Shows("Egg"), bench.Shows("Cake")));
    }

    [Fact]
    public void A_button_is_itself_again_when_the_hand_goes_in_the_middle_of_a_press()
    {
        var button = bench.Put("Button");
        var hand = bench.Put("Hand").Add(new HandHelp { ButtonClick = button });
        hand.onEventTriggerCalled();
        bench.Wait(0.15);
        Assert.Equal(95, button.StageBounds.Width, 1f);
        // The press is under way, with the width near 95 instead of 100, and the hand can no
        // longer finish it.
        hand.Object.On = false;
        bench.Wait(0.1);
        Assert.Equal(100, button.StageBounds.Width);
    }

    [Fact]
    public void Every_number_is_drawn_once_in_each_round()
    {
        var numbers = bench.Put("Numbers").Add<randomnumber>();
        // Fifty draws make two rounds of 25, and each round, once sorted, must be exactly 1 to 25.
        var rounds = Enumerable.Range(0, 50).Select(_ => numbers.random_number_generation()).Chunk(25);
        Assert.All(rounds, round => Assert.Equal(Enumerable.Range(1, 25), round.Order()));
    }
}
