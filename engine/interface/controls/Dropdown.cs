namespace Orlenta.Engine;

/// <summary>Shows one of several lines. A press opens the list of them all, and a press there chooses.</summary>
public sealed class Dropdown() : ValueControl<int>(0)
{
    IReadOnlyList<string> options = [];

    /// <summary>Show the chosen line; the open list may have one of them.</summary>
    public Text[] Captions { get; set; } = [];

    /// <summary>On while it is open.</summary>
    public SceneObject List { get; set; } = null!;

    /// <summary>The pattern of the rows, which is off: a button with a text.</summary>
    public SceneObject Row { get; set; } = null!;

    /// <summary>The place to renew the options before they show.</summary>
    public event Action? Opening;

    /// <summary>A line was chosen, and the list is still seen.</summary>
    public event Action? Closing;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            foreach (var old in Rows.ToArray())
            {
                old.On = false;
                old.Destroy();
            }
            foreach (var (index, option) in value.Index()) AddRow(index, option);
            SetQuietly(Value);
        }
    }

    public IEnumerable<SceneObject> Rows => Row.Parent!.Children.Where(static row => row.On);

    public void Open()
    {
        if (List.On) return;
        Opening?.Invoke();
        List.On = true;
    }

    public void Close()
    {
        Closing?.Invoke();
        List.On = false;
    }

    protected override void Act() => Open();

    protected override int Allowed(int value) => Math.Clamp(value, 0, Math.Max(options.Count - 1, 0));

    protected override void Show()
    {
        foreach (var caption in Captions) caption.Value = options.ElementAtOrDefault(Value) ?? "";
    }

    void AddRow(int index, string option)
    {
        var row = Row.Copy(Row.Parent!, option);
        row.On = true;
        row.Below<Text>().First().Value = option;
        row.Need<Button>().Clicked += () =>
        {
            Close();
            Value = index;
        };
    }
}
