namespace Orlenta.Engine;

/// <summary>A scene whose files and pictures are being read in the background.</summary>
public sealed class SceneLoad
{
    readonly World world;
    readonly string path;

    internal SceneLoad(World world, string path)
    {
        (this.world, this.path) = (world, path);
        // Only a head start: whatever isn't read yet, or is broken, is met again by the swap.
        world.Coming.Add(path);
        Task.Run(() => Effects.ReadAhead(world.Resources));
        // What no pack holds is looked for in all, which lists their files for whoever looks next.
        Task.Run(() => world.Setup.MayCome(path, ".xml"));
    }

    /// <summary>Replaces the present scene in the next frame, so that no step of it is cut in two.</summary>
    public void Swap()
    {
        // What was left behind by the preparations is collected in this frame, and not in that one.
        GC.Collect(1);
        world.After(0, Clock.Real, () => world.OpenScene(path));
    }
}
