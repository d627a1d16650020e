namespace Orlenta.Shell;

/// <summary>
/// Lets the button on its object answer as all buttons do: see <see cref="GameController.Press"/>. Switched off, it lets presses
/// pass, and the button looks as ever.
/// </summary>
public sealed class ButtonPress : Component
{
    /// <summary>A method that takes an argument and is written without one gets the button's object.</summary>
    public Handler? Act { get; set; }

    /// <summary>Runs at the press itself, for a button that answers with more than its bounce.</summary>
    public Handler? Pressed { get; set; }

    /// <summary>The screen that the act opens: it is read and painted while the press still shows.</summary>
    public string? Prepares { get; set; }

    public float Gate { get; set; } = GameController.UsualGateTime;
    public float Delay { get; set; } = GameController.buttonClickPerformActionDelay;
    public ClickSound Click { get; set; }

    /// <summary>For buttons that are made by code.</summary>
    public event Action? Acted;

    protected override string? Doubt => Prepares == null || StackManager.IsBuilt(Prepares, orComes: true) ? null
        : $"prepares: there is no screen \"{Prepares}\"{Spelling.Help(Prepares, StackManager.NamesIn(World.Resources))}";

    protected override void Wake() => Object.Need<Button>().Clicked += () =>
    {
        if (!IsOn || !GameController.Instance.Press(Object, Perform, Gate, Delay, Click)) return;
        if (Prepares != null) World.Coming.Add(StackManager.ScreenFolder + Prepares);
        Pressed?.Call(Object);
    };

    void Perform()
    {
        Acted?.Invoke();
        Act?.Call(Object);
    }
}
