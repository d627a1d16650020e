using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Orlenta.Engine;

/// <summary>An object or component. Once destroyed it compares equal to null.</summary>
public abstract class Living
{
    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(Living? a, Living? b) => ReferenceEquals(a.Alive(), b.Alive());
    public static bool operator !=(Living? a, Living? b) => !(a == b);

    public override bool Equals([NotNullWhen(true)] object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

public static class LivingExtensions
{
    /// <summary>A true null for what is destroyed, so that <c>?.</c>, <c>??</c> and patterns see it too.</summary>
    public static T? Alive<T>(this T? thing) where T : Living => thing is { IsDestroyed: false } ? thing : null;
}
