/*
 * Checks an Animator against small XML files written to a scratch folder: how its states follow
 * one another, how slips in a file are reported and what switching off does. The constructor
 * writes Hop.xml, builds a World on that folder and gives object A a Witness and the Animator, so
 * a test begins in the looping state Rise. The tests then run the world's clock and compare where
 * A is shown. xUnit makes a new instance for each case and disposes it afterwards, so neither
 * folder nor world is carried over.
 */
namespace Orlenta.Tests;

public sealed class AnimatorTests : IDisposable
{
    readonly ScratchFolder folder = new();
    readonly World world;
    readonly Animator animator;

    public AnimatorTests()
    {
        // Rise lifts y by 10 a second and starts over after 2 seconds. Hop holds x at 5, rings
        // halfway and, since its <Go> names no trigger, leaves when its 1 second is over.
        folder.Put("Hop.xml", """
            <Animator>
              <State name="Rise" loop="true"><Keys of="y" ease="linear">0:0 2:20</Keys></State>
              <State name="Hop" seconds="1"><Keys of="x">0:5</Keys><Event at="0.5" call="Ring" /></State>
              <Go from="Rise" to="Hop" when="hop" />
              <Go from="Hop" to="Rise" />
            </Animator>
            """);
        world = new World(new WorldSetup { Resources = new Assets(folder.Location) });
        animator = world.Make("A").Add<Witness>().Object.Add(new Animator { File = AnimatorFile.FromText("Hop") });
    }

    /// <summary>
    /// Rounded, because a run of whole frames may stop a fraction of a pixel beside the expected
    /// place.
    /// </summary>
    Vector2 ShownAt => Vector2.Round(animator.Object.StageBounds.Middle);

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_trigger_waits_for_a_state_that_uses_it_and_a_state_that_is_left_lets_go()
    {
        world.Run(1);
        Witness.Read();
        animator.Trigger("hop");
        world.Run(0.2);
        Assert.Equal(new Vector2(5, 0), ShownAt);
        // This comes 0.2 seconds into Hop, which has no <Go> for it. The trigger is kept until
        // Rise is back and starts a second Hop there: rings at about 0.5 and 1.5, Rise again from
        // 2, and the test looks at 2.7.
        animator.Trigger("hop");
        world.Run(2.5);
        Assert.Equal(("ring, ring", "Rise", 0), (Witness.Read(), animator.StateName, ShownAt.X));
    }

    [Theory]
    [InlineData("""<State name="A" lop="true"><Keys of="y">0:0</Keys></State>""", "<State> has no lop; choose from name, seconds, loop")]
    [InlineData("""<State name="A"><Key of="y">0:0</Key></State>""", "<State> has no <Key>")]
    [InlineData("""<State name="A"><Keys of="turm">0:0</Keys></State>""", "there is no \"turm\"; choose from X, Y, Turn")]
    [InlineData("""<State name="A"><Keys of="y">0:0 1;5</Keys></State>""", "\"1;5\" is not written as time:value")]
    [InlineData("""<State name="A"><Keys of="y">0:0 2:5 1:0</Keys></State>""", "in the order of their times")]
    [InlineData("""<State name="A" seconds="1"><Event at="1.5" call="Ring" /></State>""", "at: the state ends at 1")]
    [InlineData("""<State name="A"><Keys of="y" on="Lid">0:0</Keys></State>""", "there is no \"Lid\" below \"A\"")]
    [InlineData("""<State name="A"><Event at="0" call="Rng" /></State>""", "has a method Rng")]
    [InlineData("""<State name="A" /><Go to="A" whn="hop" />""", "<Go> has no whn")]
    [InlineData("""<State name="A" /><Go to="B" />""", "there is no state \"B\"")]
    [InlineData("""<State name="A" /><State name="A" />""", "there already is a state \"A\"")]
    [InlineData("""<State name="A" loop="yes" />""", "loop: \"yes\" is neither true nor false")]
    public void A_slip_is_named_with_file_and_line(string line, string complaint)
    {
        // The slip stands alone on the second line, which is why the message must say (2).
        folder.Put("Slip.xml", $"<Animator>\n{line}\n</Animator>");
        var thing = new World(new WorldSetup { Resources = new Assets(folder.Location) }).Make("A");
        var fault = Assert.Throws<FileFault>(() => thing.Add(new Animator { File = AnimatorFile.FromText("Slip") }));
        Assert.Contains("Slip.xml(2): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }

    [Fact]
    public void It_freezes_when_off_alone_and_begins_anew_with_its_object()
    {
        world.Run(0.5);
        animator.On = false;
        world.Run(3);
        // Had the clock gone on while off, 4 seconds would have passed and the loop would show y
        // at 0 instead of 10.
        animator.On = true;
        world.Run(0.5);
        Assert.Equal(new Vector2(0, 10), ShownAt);

        animator.Object.On = false;
        animator.Object.On = true;
        Assert.Equal(Vector2.Zero, ShownAt);
    }
}
