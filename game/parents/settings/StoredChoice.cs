namespace Orlenta.Parents;

/// <summary>Two words that stand for a stored yes and no.</summary>
public sealed class StoredChoice : Component
{
    public StoredFlag Flag = null!;
    public Switcher Switcher = null!;
    public SceneObject Yes = null!, No = null!;

    public void Flip() => Flag.Value = !Flag.Value;

    protected override void Enable() => Frame();

    protected override void Frame() => Switcher.Choose(Flag.Value ? Yes : No);
}
