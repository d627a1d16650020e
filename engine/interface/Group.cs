namespace Orlenta.Engine;

/// <summary>Fades or shuts everything below it, characters and effects too.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Off: the controls below still catch pointers, but don't answer.</summary>
    public bool Interactable { get; set; } = true;

    public bool Catches { get; set; } = true;
}
