/*
 * Runs particle effects in a world that has all resources of the game, and looks at what is drawn
 * or at whether an effect still counts as out. Effects are taken by name from world.Effects, and
 * their time passes through world.Run. Drawn builds a new draw list at each reading, so it shows
 * that moment and has to be read again after a change.
 */
namespace Orlenta.Tests;

public sealed class EffectTests
{
    readonly World world = new(new WorldSetup { Resources = Stage.Everything });

    Quad[] Drawn => new DrawList().Of(world).ToArray();

    [Fact]
    public void Every_effect_of_the_game_shows_and_runs_out_with_all_its_layers_when_stopped()
    {
        // All effects share one world, so the empty list at the end of a turn is also what lets
        // the next turn prove that its own effect shows something.
        foreach (var path in Stage.Everything.Paths(Effects.Folder, ".xml"))
        {
            var effect = world.Effects.Take(path[Effects.Folder.Length..]).Need<Effect>();
            world.Run(0.3);
            Assert.True(Drawn.Length > 0, $"{path} shows nothing");
            effect.StopEmission();
            Assert.False(effect.IsOver, $"{path} ends at once");
            world.Run(6);
            Assert.True(Drawn.Length == 0, $"{path} goes on");
        }
    }

    [Fact]
    public void It_begins_anew_when_switched_on()
    {
        var splash = world.Effects.Take("dolphin_wave");
        // Two seconds are enough for this effect to run out, so what is drawn later comes from
        // switching it on again.
        world.Run(2);
        Assert.Empty(Drawn);
        splash.On = false;
        splash.On = true;
        world.Run(0.2);
        Assert.NotEmpty(Drawn);
    }

    [Fact]
    public void Parents_move_it_but_do_not_scale_it()
    {
        var parent = world.Make("Parent");
        world.Effects.Take("Looks/Glow", parent);
        var before = Drawn.Single().Bounds;
        (parent.Place, parent.Scale) = (new Vector2(100, 0), new Vector2(3));
        Assert.Equal(before.X + 100, Drawn.Single().Bounds.X, 0.01);
        Assert.Equal(before.Width, Drawn.Single().Bounds.Width, 0.01);
    }

    [Fact]
    public void A_trail_stays_behind()
    {
        var trail = world.Effects.Take("sticker_trail");
        world.Run(0.3);
        trail.Place = new Vector2(400, 0);
        world.Run(0.2);
        // The trail jumped from 0 to 400, so quads left of 50 date from before the jump and those
        // right of 350 from after it.
        var places = Drawn.Select(quad => world.ToStage(quad.Bounds.Middle).X).ToArray();
        Assert.True(places.Min() < 50 && places.Max() > 350);
    }

    [Fact]
    public void It_is_out_until_given_back_destroyed_or_removed_by_itself()
    {
        var (holder, screen) = (world.Make("ParticleSpawn"), world.Make("Screen"));
        SceneObject[] effects =
            [world.Effects.Take("confetti"), world.Effects.Take("confetti", screen), world.Effects.Take("particleEffect")];
        Assert.Same(holder, effects[0].Parent);
        // Three ways to an end: given back after 1 second, destroyed with its parent after 1
        // second, and run out by itself. At 0.5 seconds all three are still out, at 1.1 seconds
        // none is.
        world.Effects.Give(effects[0], after: 1);
        screen.Destroy(1);
        world.Run(0.5);
        Assert.All(effects, effect => Assert.True(world.Effects.IsOut(effect)));
        world.Run(0.6);
        Assert.All(effects, effect => Assert.False(world.Effects.IsOut(effect)));
        Assert.Empty(holder.Children);
    }
}
