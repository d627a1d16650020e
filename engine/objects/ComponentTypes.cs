using System.Collections.Concurrent;

namespace Orlenta.Engine;

/// <summary>Finds a component's class by the name a screen file calls it.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type> known = new();

    public static Type? Named(string name)
    {
        if (!known.ContainsKey(name)) Learn();
        return known.GetValueOrDefault(name);
    }

    static void Learn()
    {
        var engine = typeof(Component).Assembly;
        var users = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetReferencedAssemblies().Any(used => used.FullName == engine.FullName));
        foreach (var type in users.Prepend(engine).SelectMany(assembly => assembly.GetExportedTypes()))
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) known.TryAdd(type.Name, type);
    }
}
