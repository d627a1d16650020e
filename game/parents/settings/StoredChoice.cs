namespace Orlenta.Parents;

/// <summary>Two words that stand for a stored yes and no.</summary>
public sealed class StoredChoice : Component
{
    public StoredFlag Flag { get; set; } = null!;
    public Switcher Switcher { get; set; } = null!;
    public SceneObject Yes { get; set; } = null!;
    public SceneObject No { get; set; } = null!;

    public void Flip() => Flag.Value = !Flag.Value;

    protected override void Enable() => Frame();

    protected override void Frame() => Switcher.Choose(Flag.Value ? Yes : No);
}
