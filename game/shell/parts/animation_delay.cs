namespace Orlenta.Shell;

/// <summary>Sets a hanging thing swinging a little after its sisters. A while later its string creaks, if it has a sound.</summary>
public sealed class animation_delay : Component
{
    const float BeforeCreak = 2;

    public float DelayTime { get; set; }

    /// <summary>Switched off until then.</summary>
    public Animator Swing { get; set; } = null!;

    public Source Creak { get; set; } = null!;

    protected override void Start()
    {
        After(DelayTime, () => Swing.On = true);
        After(DelayTime + BeforeCreak, Creak.Play);
    }
}
