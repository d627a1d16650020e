namespace Orlenta.Engine;

/// <summary>A switch or a tick box.</summary>
public sealed class Toggle() : ValueControl<bool>(false)
{
    /// <summary>Shown while the value is true.</summary>
    public SceneObject? Mark { get; set; }

    public ToggleGroup? Group { get; set; }

    protected override void Act()
    {
        if (!Value || Group == null || Group.AllowsNone) Value = !Value;
    }

    protected override void Show()
    {
        Mark?.On = Value;
        if (Value) Group?.Choose(this);
    }
}
