namespace Orlenta.Engine;

/// <summary>An object of a screen file whose settings are read, and the top object of the file they are written in.</summary>
readonly record struct Origin(SceneObject Top, SceneObject Object);

/// <summary>Finds the objects, components and methods that a screen file names, once all its objects stand.</summary>
sealed class SceneLinks(World world, List<SceneObject> roots, SceneObject? outside)
{
    /// <summary>Whether a setting of that type names something in the scene.</summary>
    public static bool LeadTo(Type type) => type == typeof(Handler) || type == typeof(SceneObject)
        || type.IsInterface || type.IsAssignableTo(typeof(Component));

    public object Follow(string text, Type type, Origin origin)
    {
        if (type == typeof(Handler)) return Method(text, origin);
        var thing = At(text, origin);
        if (type == typeof(SceneObject)) return thing;
        return thing.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"\"{text}\" has no {type.Name}");
    }

    // "Method", "Method(argument)", or either behind "path:".
    Handler Method(string text, Origin origin)
    {
        var call = text.TrimEnd(')').Split('(', 2);
        var target = call[0].Split(':', 2);
        var (method, argument) = (target[^1], call.ElementAtOrDefault(1));
        return Handler.Nearest(target.Length == 2 ? At(target[0], origin) : origin.Object, method, argument)
            ?? Handler.Nearest(outside, method, argument)
            ?? throw new FormatException($"no component here or above has {Handler.Lacks(method, argument, origin.Object, outside)}");
    }

    SceneObject At(string path, Origin origin) => path switch
    {
        "/" => origin.Top,
        ['/', '/', ..] => Search(path[2..], origin.Top),
        ['/', .. var below] => origin.Top[below],
        _ => origin.Object[path],
    } ?? throw new FormatException($"there is no object at \"{path}\"");

    // The nearest file first: its own objects, then those of the scene being built, then the world's.
    SceneObject? Search(string path, SceneObject top)
    {
        var steps = path.Split('/', 2);
        return roots.Prepend(top).SelectMany(root => root.Tree(alsoOff: true)).Concat(world.Objects(alsoOff: true))
            .Where(thing => thing.Name == steps[0])
            .Select(thing => steps.Length == 1 ? thing : thing.Find(steps[1]))
            .FirstOrDefault(found => found != null);
    }
}
