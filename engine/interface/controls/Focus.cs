namespace Orlenta.Engine;

public enum Direction { Left, Right, Up, Down }

/// <summary>Hears when the control on the same object gets or loses the focus.</summary>
public interface ISelect
{
    void OnSelect() { }
    void OnDeselect() { }
}

/// <summary>Hears when the control on the same object is worked by a key.</summary>
public interface ISubmit
{
    void OnSubmit();
}

/// <summary>The one selected control of a world. Pressing a control selects it, pressing elsewhere clears.</summary>
public sealed class Focus
{
    public Control? Selected { get => field is { IsOn: true } ? field : null; private set; }

    /// <summary>All controls that are on.</summary>
    public IReadOnlyList<Control> Controls => ControlList;

    internal List<Control> ControlList { get; } = [];

    public void Clear() => Select(null);

    public void Select(Control? control)
    {
        var before = Selected;
        Selected = control;
        if (Selected == before) return;
        before?.Object.Tell<ISelect>(listener => listener.OnDeselect());
        Selected?.Object.Tell<ISelect>(listener => listener.OnSelect());
    }

    public void Submit()
    {
        if (Selected is { Answers: true } control) control.Object.Tell<ISubmit>(listener => listener.OnSubmit());
    }
}
