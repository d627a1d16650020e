/*
 * Gives the car's share of a ride: sounds, words and an act that repeats until Ride's Scene stops
 * Drive at the end of the scrolling.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A drive to the far end of the garden.</summary>
public sealed class CarActivity : Ride
{
    const float SecondsFromHornToWords = 2;

    public Animator Car { get; set; } = null!;

    protected override IEnumerator Drive()
    {
        Friend.StartSound("Car_Start", thenLoop: "Car_Engine_loop");
        Car.Play("Start");
        yield return Acts("Toy_Garden/Zb_Car_Drive", "Toy_Garden/Zb_Car_Drive_EB", "Toy_Garden/Zb_Car_Drive_EB");
        Friend.Says("Car_Horn_1");
        // Counts from the horn while the endless loop below already runs.
        After(SecondsFromHornToWords, () => Friend.Says("I love My Car_Ring_Done"));
        while (true) yield return Acts("Toy_Garden/Zb_Car_Drive_EB");
    }

    protected override void Reset()
    {
        Car.Play("Rest");
        base.Reset();
    }
}
