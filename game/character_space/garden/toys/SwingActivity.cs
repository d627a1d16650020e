namespace Orlenta.CharacterSpace.Garden;

/// <summary>Four swings under the big tree.</summary>
public sealed class SwingActivity : GardenActivity
{
    public Animator Swing { get; set; } = null!;

    protected override IEnumerator Scene()
    {
        Swing.Play("Ride");
        yield return Acts("swing- plane1/Zb_N_Swing_Front_2", "swing- plane1/Zb_N_Swing_Front_2");
        yield return Acts("swing- plane1/Zb_N_Swing_Front", "swing- plane1/Zb_N_Swing_Front_2");
        Reset();
        yield return JumpOff();
    }

    /// <summary>Empty, it swings on for a while.</summary>
    protected override void Reset() => Swing.Play("Swing");
}
