namespace Orlenta.Engine;

/// <summary>A control that holds a value and reports every change of it, also by code, and only changes.</summary>
public abstract class ValueControl<T>(T first) : Control
{
    T current = first;

    public T Value
    {
        get => current;
        set
        {
            var before = current;
            SetQuietly(value);
            if (!EqualityComparer<T>.Default.Equals(before, current)) Report();
        }
    }

    /// <summary>The method named in the screen file; it may take the new value.</summary>
    public Handler? Change { get; set; }

    public event Action<T>? Changed;

    /// <summary>Shows a value without reporting it.</summary>
    public void SetQuietly(T value)
    {
        // Until it stands in a world, the settings that limit the value may still be to come.
        var stands = Object is { IsOn: true };
        current = stands ? Allowed(value) : value;
        if (stands) Show();
    }

    protected virtual T Allowed(T value) => value;
    protected abstract void Show();

    protected override void Enable()
    {
        base.Enable();
        SetQuietly(current);
    }

    void Report()
    {
        Changed?.Invoke(current);
        Change?.Call(current);
    }
}
