namespace Orlenta.Engine;

public sealed class Button : Control
{
    /// <summary>The method named in the screen file. It runs after the listeners of <see cref="Clicked"/>.</summary>
    public Handler? Click { get; set; }

    /// <summary>By pointer or by key.</summary>
    public event Action? Clicked;

    protected override void Act()
    {
        Clicked?.Invoke();
        Click?.Call();
    }
}
