namespace Orlenta.Engine;

/// <summary>
/// A static event that every world has for itself. Listeners run in the order they subscribed; one removed meanwhile
/// is skipped, one added waits for the next time.
/// </summary>
public abstract class PerWorldListeners<TListener> where TListener : Delegate
{
    readonly PerWorld<List<TListener>> listeners = new(() => []);

    public void Add(TListener listener) => listeners.Value.Add(listener);
    public void Remove(TListener listener) => listeners.Value.Remove(listener);

    protected IEnumerable<TListener> Listening => listeners.Value.ToArray().Where(listeners.Value.Contains);
}

public sealed class PerWorldEvent : PerWorldListeners<Action>
{
    public void Raise()
    {
        foreach (var listener in Listening) listener();
    }
}

public sealed class PerWorldEvent<T> : PerWorldListeners<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var listener in Listening) listener(value);
    }
}

public sealed class PerWorldEvent<T1, T2> : PerWorldListeners<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second)
    {
        foreach (var listener in Listening) listener(first, second);
    }
}
