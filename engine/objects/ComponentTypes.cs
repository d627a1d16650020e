using System.Collections.Concurrent;

namespace Orlenta.Engine;

/// <summary>Finds a component's class by the name a screen file calls it.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type[]> known = new();

    public static IEnumerable<string> Names => known.Keys;

    public static Type? Named(string name)
    {
        if (!known.ContainsKey(name)) Learn();
        return known.GetValueOrDefault(name) switch
        {
            null => null,
            [var only] => only,
            var several => throw new FormatException(
                $"several components are called {name}: {string.Join(", ", several.Select(type => type.FullName))}"),
        };
    }

    static void Learn()
    {
        var engine = typeof(Component).Assembly;
        var users = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetReferencedAssemblies().Any(used => used.FullName == engine.FullName));
        var types = users.Prepend(engine).SelectMany(assembly => assembly.GetExportedTypes())
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract);
        foreach (var namesakes in types.GroupBy(type => type.Name)) known[namesakes.Key] = [.. namesakes];
    }
}
