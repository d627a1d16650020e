namespace Orlenta.Tests;

public sealed class AnimatorTests : IDisposable
{
    readonly ScratchFolder folder = new();
    readonly World world;
    readonly Animator animator;

    public AnimatorTests()
    {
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
        animator.Trigger("hop");
        world.Run(2.5);
        Assert.Equal(("ring, ring", "Rise", 0), (Witness.Read(), animator.StateName, ShownAt.X));
    }

    [Fact]
    public void It_freezes_when_off_alone_and_begins_anew_with_its_object()
    {
        world.Run(0.5);
        animator.On = false;
        world.Run(3);
        animator.On = true;
        world.Run(0.5);
        Assert.Equal(new Vector2(0, 10), ShownAt);

        animator.Object.On = false;
        animator.Object.On = true;
        Assert.Equal(Vector2.Zero, ShownAt);
    }
}
