namespace Orlenta.Engine;

/// <summary>Hands out the effects of the folder "Effects" by name. They are cheap to make, so none is kept for later.</summary>
public sealed class Effects(World world)
{
    public const string Folder = "Effects/";

    const string Holder = "ParticleSpawn";

    readonly HashSet<SceneObject> taken = [];

    /// <summary>A fresh one, switched on; without a parent it stands under "ParticleSpawn".</summary>
    public SceneObject Take(string name, SceneObject? parent = null)
    {
        taken.RemoveWhere(effect => effect.IsDestroyed);
        var effect = world.Template(Folder + name, parent ?? world.Find(Holder), name);
        taken.Add(effect);
        return effect;
    }

    /// <summary>Takes it back, with all its particles. What is not out is left alone.</summary>
    public void Give(SceneObject? effect, float after = 0)
    {
        if (!IsOut(effect)) return;
        if (after > 0)
        {
            world.After(after, Clock.Game, () => Give(effect));
            return;
        }
        taken.Remove(effect!);
        effect!.On = false;
        effect.Destroy();
    }

    public bool IsOut(SceneObject? effect) => effect != null && taken.Contains(effect);

    /// <summary>Reads all files and their pictures, on any thread, so that no first one stutters.</summary>
    internal static void ReadAhead(Assets assets)
    {
        foreach (var path in assets.Paths(Folder, ".xml")) SceneFile.ReadAhead(assets, path);
    }
}
