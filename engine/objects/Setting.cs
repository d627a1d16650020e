using System.Collections.Concurrent;
using System.Reflection;

namespace Orlenta.Engine;

/// <summary>A public property that can be set: files can give it, and copies take it along.</summary>
sealed record Setting(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set)
{
    static readonly ConcurrentDictionary<Type, Setting[]> known = new();

    /// <summary>It holds a reference that must not be null.</summary>
    public bool IsNeeded { get; private init; }

    /// <summary>The type of its items when it is an array or a list.</summary>
    public Type? ItemType => Type.IsArray ? Type.GetElementType()
        : Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>) ? Type.GenericTypeArguments[0]
        : null;

    public static Setting[] Of(Type owner) => known.GetOrAdd(owner, List);

    public static Setting? Named(Type owner, string name) =>
        Array.Find(Of(owner), setting => setting.Name == name)
        ?? Array.Find(Of(owner), setting => setting.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public void SetItems(object owner, IEnumerable<object?> items)
    {
        var given = items.ToArray();
        var array = Array.CreateInstance(ItemType!, given.Length);
        Array.Copy(given, array, given.Length);
        Set(owner, Type.IsArray ? array : Activator.CreateInstance(Type, [array]));
    }

    static Setting[] List(Type owner)
    {
        const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
        const NullabilityState NotNull = NullabilityState.NotNull;
        var annotations = new NullabilityInfoContext();
        return
        [
            .. owner.GetProperties(Public)
                .Where(property => property is { CanRead: true, SetMethod.IsPublic: true })
                .Where(property => property.GetIndexParameters().Length == 0)
                .Where(property => !property.PropertyType.IsAssignableTo(typeof(Delegate)))
                .Select(property => new Setting(property.Name, property.PropertyType, property.GetValue, property.SetValue)
                {
                    IsNeeded = !property.PropertyType.IsValueType && annotations.Create(property).WriteState == NotNull,
                }),
        ];
    }
}
