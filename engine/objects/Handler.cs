using System.Reflection;

namespace Orlenta.Engine;

/// <summary>A method of a component that was named in a file or by <c>nameof</c>, with the argument written there.</summary>
public sealed record Handler(Component Target, MethodInfo Method, object? Argument)
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static Handler Of(Component target, string method) =>
        On(target, method, null) ?? throw new MissingMethodException($"{target.GetType().Name} lacks {Lacks(method, null)}");

    /// <summary>The method on the nearest component that has it: on the object itself, else on one of its parents.</summary>
    public static Handler? Nearest(SceneObject? thing, string method, string? argument = null)
    {
        Handler? found = null;
        for (; thing is not null && found == null; thing = thing.Parent)
            foreach (var component in thing.Components)
                if (On(component, method, argument) is { } answer)
                    found = found == null ? answer : throw new FormatException(
                        $"{found.Target.GetType().Name} and {component.GetType().Name} of \"{thing}\" both have a method {method}");
        return found;
    }

    /// <summary>Says what is looked for in vain, and which methods could be meant.</summary>
    internal static string Lacks(string method, string? argument, params IEnumerable<SceneObject?> places) =>
        $"a method {method} that takes one argument{(argument == null ? " or none" : "")}"
        + Spelling.Help(method, places.SelectMany(thing => NamesAt(thing, argument)));

    static IEnumerable<string> NamesAt(SceneObject? thing, string? argument)
    {
        for (; thing is not null; thing = thing.Parent)
            foreach (var type in thing.Components.SelectMany(component => TypesOf(component)))
                foreach (var method in type.GetMethods(OpenIn(type)))
                    if (!method.IsVirtual && !method.IsSpecialName && char.IsLetter(method.Name[0]) && Fits(method, argument))
                        yield return method.Name;
    }

    public void Call() => Call(null);

    /// <summary>A method that takes an argument gets the written one, else this value.</summary>
    public void Call(object? value)
    {
        if (Target.IsDestroyed) return;
        object?[] arguments = Method.GetParameters() is [var wanted]
            ? [Argument ?? value ?? (wanted.HasDefaultValue ? wanted.DefaultValue : null)]
            : [];
        if (Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, arguments, null) is IEnumerator routine)
            Target.StartRoutine(routine);
    }

    static IEnumerable<Type> TypesOf(Component target)
    {
        for (var type = target.GetType(); type != typeof(Component); type = type.BaseType!) yield return type;
    }

    // The engine's own components answer only with what they make public.
    static BindingFlags OpenIn(Type type) =>
        type.Assembly == typeof(Component).Assembly ? Declared & ~BindingFlags.NonPublic : Declared;

    static bool Fits(MethodInfo method, string? argument) =>
        method.GetParameters().Length == 1 || (method.GetParameters().Length == 0 && argument == null);

    static Handler? On(Component target, string name, string? argument)
    {
        foreach (var type in TypesOf(target))
        {
            var method = type.GetMember(name, MemberTypes.Method, OpenIn(type)).Cast<MethodInfo>()
                .Where(method => Fits(method, argument))
                .MinBy(method => method.GetParameters().Length);
            if (method == null) continue;
            var value = argument == null ? null : Values.Read(method.GetParameters()[0].ParameterType, argument);
            return new Handler(target, method, value);
        }
        return null;
    }
}
