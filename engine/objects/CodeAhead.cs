using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orlenta.Engine;

/// <summary>
/// Has the code of components translated before they first act. Otherwise all of a new screen's would be in the frame that
/// opens it, and take longer than the screen itself.
/// </summary>
static class CodeAhead
{
    static readonly ConcurrentDictionary<Type, bool> known = new();

    public static void Translate(Type type)
    {
        for (Type? part = type; part != null && part != typeof(object) && known.TryAdd(part, true); part = part.BaseType)
        {
            TranslateMethods(part);
            TranslateSteps(part);
            // Routines and closures are classes of their own.
            foreach (var inner in part.GetNestedTypes(BindingFlags.NonPublic)) Translate(inner);
        }
    }

    // What stands in for an interface is left out otherwise. Begun where it never can be, a routine does nothing but end.
    static void TranslateSteps(Type type)
    {
        var isRoutine = type.IsDefined(typeof(CompilerGeneratedAttribute)) && type.IsAssignableTo(typeof(IEnumerator));
        if (!isRoutine || type.ContainsGenericParameters) return;
        const int Nowhere = -1;
        var routine = (IEnumerator)Activator.CreateInstance(type, Nowhere)!;
        if (!routine.MoveNext()) _ = routine.Current;
    }

    static void TranslateMethods(Type type)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
            | BindingFlags.DeclaredOnly;
        if (type.ContainsGenericParameters) return;
        var arguments = Array.ConvertAll(type.GenericTypeArguments, argument => argument.TypeHandle);
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
    }
}
