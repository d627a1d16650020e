/*
 * Gives the scooter's share of a ride; its last loop has no end of its own, because Ride's Scene
 * stops Drive when the scrolling is done.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A ride back to the plane.</summary>
public sealed class ScooterActivity : Ride
{
    protected override IEnumerator Drive()
    {
        TakeMusic();
        Friend.StartSound("Scooter");
        yield return Acts("Scooter/Zb_N_Scooter_Idle_Paddle");
        for (var time = 0; time < 3; time++) yield return Acts("Scooter/Zb_N_Scooter_Idle");
        yield return Acts("Scooter/Zb_N_Scooter_Idle_EB");
        while (true) yield return Acts("Scooter/Zb_N_Scooter_Idle");
    }
}
