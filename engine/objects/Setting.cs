using System.Collections.Concurrent;
using System.Reflection;

namespace Orlenta.Engine;

/// <summary>A public property that can be set: files can give it, and copies take it along.</summary>
sealed record Setting(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set)
{
    static readonly ConcurrentDictionary<Type, Setting[]> known = new();

    /// <summary>It holds a reference that must not be null.</summary>
    public bool IsNeeded { get; private init; }

    /// <summary>The type of its items when it is an array, or can be a list.</summary>
    public Type? ItemType { get; } = Type.IsArray ? Type.GetElementType()
        : Type.GenericTypeArguments is [var item] && Type.IsAssignableFrom(ListOf(item)) ? item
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
        Set(owner, Type.IsArray ? array : Activator.CreateInstance(ListOf(ItemType!), [array]));
    }

    /// <summary>What was probably meant to be a setting of that name: a field, or a property that others can't set.</summary>
    public static string? Closed(Type owner, string name)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return Array.Find(owner.GetMembers(Own), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)
            && member is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod: null or { IsPublic: false } })?.Name;
    }

    static Type ListOf(Type item) => typeof(List<>).MakeGenericType(item);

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
                .Select(property => new Setting(property.Name, property.PropertyType,
                    owner => property.GetValue(owner, BindingFlags.DoNotWrapExceptions, null, null, null),
                    (owner, value) => property.SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null))
                {
                    IsNeeded = !property.PropertyType.IsValueType && annotations.Create(property).WriteState == NotNull,
                }),
        ];
    }
}
