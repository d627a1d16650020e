namespace Orlenta.Shell;

/// <summary>Shows a stored yes or no and changes it. What else changes the value shows here too, such as a change of child.</summary>
public sealed class StoredSwitch : Component
{
    const float SlideTime = 0.25f;

    bool isShownOn;

    public StoredFlag Flag { get; set; } = null!;
    public SceneObject Knob { get; set; } = null!;

    /// <summary>How far the knob slides.</summary>
    public float Travel { get; set; }

    /// <summary>What fades in as it goes on.</summary>
    public Image[] OnLooks { get; set; } = [];

    float Slid
    {
        get;
        set
        {
            field = value;
            Knob.Anchored = Knob.Anchored with { X = value * Travel };
            foreach (var look in OnLooks) look.Alpha = value;
        }
    }

    public void Flip() => Flag.Value = !Flag.Value;

    protected override void Enable() => Slid = (isShownOn = Flag.Value) ? 1 : 0;

    protected override void Frame()
    {
        if (Flag.Value == isShownOn) return;
        isShownOn = !isShownOn;
        Object.Change("slide", () => Slid, value => Slid = value, isShownOn ? 1 : 0, SlideTime).Ease(Ease.QuadOut);
    }
}
