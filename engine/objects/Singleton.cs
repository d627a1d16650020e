namespace Orlenta.Engine;

/// <summary>A component of which a world has one. A second one that wakes destroys its own object.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    static readonly PerWorld<T?> instance = new();

    /// <summary>Never none: where the scene has no such component, a bare one is made.</summary>
    public static T Instance => Existing ?? MakeBare();

    /// <summary>For callers that can do without.</summary>
    public static T? Existing => instance.Value ??= World.Current.First<T>();

    protected override void Wake()
    {
        if (instance.Value is { } stored && stored != this) Object.Destroy();
        else instance.Value = (T)this;
    }

    static T MakeBare()
    {
        Log.Warning($"The scene has no {typeof(T).Name}; a bare one is made.");
        var bare = instance.Value = new T();
        return World.Current.Make("").Add(bare);
    }
}
