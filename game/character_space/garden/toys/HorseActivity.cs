namespace Orlenta.CharacterSpace.Garden;

/// <summary>A ride on the rocking horse: a trot, a gallop, and slowly to a stop.</summary>
public sealed class HorseActivity : GardenActivity
{
    public Animator Horse { get; set; } = null!;

    protected override IEnumerator Scene()
    {
        Friend.StartSound("horse_Voice", thenLoop: "horse_Loop");
        Horse.Play("Ride");
        yield return Acts("Toy_Garden/Sitting On Horse_Idle", "Toy_Garden/Sitting On Horse_Idle_EB");
        Friend.Says("hurray_horse");
        Horse.Play("Gallop");
        yield return Acts("Toy_Garden/Sitting On Horse_2");
        Horse.Play("Slow");
        yield return Acts("Toy_Garden/Sitting On Horse_3");
        Friend.StopSound();
        yield return JumpOff();
    }

    protected override void Reset() => Horse.Play("Rest");
}
