/*
 * Keeps a table from simple class names to component types, filled by Learn from the loaded
 * assemblies when Named misses a name. Names shows that table as it stands, so it is empty until a
 * first miss; IsHidden scans afresh and leaves the table alone.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orlenta.Engine;

/// <summary>Finds a component's class by the name a screen file calls it.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type[]> known = new();

    public static IEnumerable<string> Names => known.Keys;

    public static Type? Named(string name)
    {
        // Each unknown name scans again, so a class from an assembly loaded meanwhile is found.
        if (!known.ContainsKey(name)) Learn();
        return known.GetValueOrDefault(name) switch
        {
            null => null,
            [var only] => only,
            var several => throw new FormatException(
                $"several components are called {name}: {string.Join(", ", several.Select(type => type.FullName))}"),
        };
    }

    /// <summary>There is such a class, but files can't see it.</summary>
    public static bool IsHidden(string name) =>
        All(assembly => assembly.GetTypes()).Any(type => type.Name == name && !type.IsVisible);

    static void Learn()
    {
        foreach (var namesakes in All(assembly => assembly.GetExportedTypes()).GroupBy(type => type.Name))
            known[namesakes.Key] = [.. namesakes];
    }

    static IEnumerable<Type> All(Func<Assembly, Type[]> typesOf)
    {
        // The engine doesn't reference itself, so it is put in front by hand; others count only if
        // they reference it directly.
        var engine = typeof(Component).Assembly;
        var users = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetReferencedAssemblies().Any(used => used.FullName == engine.FullName));
        return users.Prepend(engine).SelectMany(typesOf).Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract);
    }
}
