namespace Orlenta.Engine;

/// <summary>Of the toggles that name this group, one at most is ticked.</summary>
public sealed class ToggleGroup : Component
{
    Toggle? last;

    /// <summary>Whether pressing the ticked one clears it.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => last.Alive() is { Value: true } ? last : null;

    internal void Choose(Toggle toggle)
    {
        var before = Chosen;
        last = toggle;
        if (before != toggle) before?.Value = false;
    }
}
