namespace Orlenta.Engine;

// A component hears of pointers by implementing these. An event goes to the topmost catching thing or its nearest
// parent that handles that kind, and there to every such component that is on.

public interface IPress
{
    void OnPointerDown(Pointer pointer);

    /// <summary>Always follows, wherever the pointer is released; early, when another object takes its drag.</summary>
    void OnPointerUp(Pointer pointer) { }
}

public interface IClick
{
    void OnPointerClick(Pointer pointer);
}

public interface IEnter
{
    void OnPointerEnter(Pointer pointer);

    /// <summary>The pointer has moved on, or the finger was lifted.</summary>
    void OnPointerExit(Pointer pointer) { }
}

public interface IDrag
{
    /// <summary>At the press; the place for <see cref="Pointer.RefuseDrag"/>.</summary>
    void OnInitializePotentialDrag(Pointer pointer) { }

    void OnBeginDrag(Pointer pointer) { }
    void OnDrag(Pointer pointer);
    void OnEndDrag(Pointer pointer) { }
}

public interface IWheel
{
    void OnWheel(float notches);
}

public static class EventRoutes
{
    /// <summary>The object itself or its nearest parent that has such a component on.</summary>
    public static SceneObject? Handling<T>(this SceneObject? thing) where T : class
    {
        for (; thing != null; thing = thing.Parent)
            for (var i = 0; i < thing.Components.Count; i++)
                if (thing.Components[i] is T and Component { IsOn: true }) return thing;
        return null;
    }

    /// <summary>What a tap there would reach.</summary>
    internal static SceneObject? Pressable(this SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
            if (thing.Components.Any(static part => part is { IsOn: true } and (IPress or IClick))) return thing;
        return null;
    }

    /// <summary>Tells every such component of one object. All hear it, even if the first switches the object off.</summary>
    public static void Tell<T>(this SceneObject? thing, Action<T> tell) where T : class
    {
        if (thing == null) return;
        foreach (var listener in thing.Components.Where(component => component.IsOn).OfType<T>().ToArray()) tell(listener);
    }
}
