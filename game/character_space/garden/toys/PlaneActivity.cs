/*
 * Flies plane, propeller and friend together at a speed drawn anew for each visit, then lets him
 * jump off.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A flight on the spot, fast or slow.</summary>
public sealed class PlaneActivity : GardenActivity
{
    const float JumpWidth = 250;

    public Animator Plane { get; set; } = null!;
    public Animator Propeller { get; set; } = null!;

    protected override IEnumerator Scene()
    {
        TakeMusic();
        // The word names both the plane's state and the friend's act, so "Fast" also plays
        // Zb_N_Plane_Fast.
        var speed = World.Random.Pick(["Fast", "Slow"]);
        Plane.Play(speed);
        Propeller.Play("Start");
        yield return Acts($"swing- plane1/Zb_N_Plane_{speed}");
        Stop();
        yield return JumpOff(JumpWidth);
    }

    protected override void Reset()
    {
        // After a whole flight Scene has called Stop already.
        if (Propeller.StateName == "Spin") Stop();
    }

    void Stop()
    {
        Plane.Play("Empty");
        Propeller.Play("Stop");
    }
}
