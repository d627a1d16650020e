/*
 * Copies a tree in two passes. CopyShape makes the objects and fresh components and enters each
 * under its original in one map; only then does CopySettings carry values over, since a setting
 * may refer to something later in the tree. Counterpart looks references up in that map. The
 * returned root has no parent yet.
 */
namespace Orlenta.Engine;

/// <summary>Copies objects with the settings of their components. Waits, moves and listeners stay behind.</summary>
sealed class TreeCopy
{
    readonly Dictionary<Living, Living> copies = [];

    public static SceneObject Of(SceneObject original)
    {
        var work = new TreeCopy();
        var copy = work.CopyShape(original);
        foreach (var component in original.Below<Component>(alsoOff: true)) work.CopySettings(component);
        return copy;
    }

    SceneObject CopyShape(SceneObject original)
    {
        var copy = new SceneObject(original.World, original.Name) { Tag = original.Tag, On = original.On };
        copy.ShapeLike(original);
        copies[original] = copy;
        // Needs a public parameterless constructor on the component's type.
        foreach (var component in original.Components)
            copies[component] = copy.Add((Component)Activator.CreateInstance(component.GetType())!);
        foreach (var child in original.Children) CopyShape(child).Attach(copy);
        return copy;
    }

    void CopySettings(Component original)
    {
        // Handlers come last, or setting a value would already be reported as a change.
        foreach (var setting in Setting.Of(original.GetType()).OrderBy(setting => setting.Type == typeof(Handler)))
        {
            var value = setting.Get(original);
            if (setting.ItemType != null && value is IEnumerable items)
                setting.SetItems(copies[original], items.Cast<object?>().Select(Counterpart));
            else
                setting.Set(copies[original], Counterpart(value));
        }
    }

    /// <summary>
    /// A reference into the copied tree leads to the copy; one to anything outside stays as it is.
    /// A null handler target reaches the last case and stays null.
    /// </summary>
    object? Counterpart(object? value) => value switch
    {
        Living thing => copies.GetValueOrDefault(thing, thing),
        Handler handler => handler with { Target = (Component)Counterpart(handler.Target)! },
        _ => value,
    };
}
