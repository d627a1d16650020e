/*
 * Plays sitting, sleeping, the feather and the sneeze in order, while the names that reach Hears
 * start and stop the snores.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend dozes off, until a feather tickles his nose.</summary>
public sealed class BenchActivity : GardenActivity
{
    static readonly Vector2 nearMouth = new(70, 120);

    Effect? snores;

    public override void Hears(string name)
    {
        if (name == "Zibbo_Zzz") snores = Friend.Object.ShowEffect(name, nearMouth);
        if (name == "Zibbo_sneezing") snores?.StopEmission();
        base.Hears(name);
    }

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Seat_Idle", "Toy_Garden/Zb_Seat_Idle_EB", "Toy_Garden/Zb_Seat_Sleep");
        yield return Acts("Toy_Garden/Zb_Seat_Sleep_Feather", "Toy_Garden/Zb_Seat_Sleep_Feather_Sneez");
        yield return Acts("Toy_Garden/Zb_Seat_Wondering");
        yield return JumpOff();
    }

    /// <summary>
    /// When the visit ends before the sneeze, nothing has stopped the snores yet; without a snore
    /// there is nothing to destroy.
    /// </summary>
    protected override void Reset() => snores.Alive()?.Object.Destroy();
}
