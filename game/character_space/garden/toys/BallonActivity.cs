/*
 * A friend pops one balloon, then points at the rest in a side routine until Balloons reports them
 * gone, and hops off.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend pops the first balloon with a pin and leaves the others to the child.</summary>
public sealed class BallonActivity : GardenActivity
{
    const float SecondsToLaugh = 2.5f;

    public StandBalloons Balloons { get; set; } = null!;

    /// <summary>
    /// Reset pops what is left, so no new visit begins until the balloons are all there again.
    /// </summary>
    public override bool IsactivityFree => base.IsactivityFree && Balloons.AreAllThere;

    public override void Hears(string name)
    {
        if (name == "Pin power touch Object") Balloons.Begin();
        base.Hears(name);
    }

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Hanging_R", "Toy_Garden/Pop balloons/Zb_Look_To_Balloon");
        // Set before the yield, so the seconds run alongside the pin act and not after it.
        After(SecondsToLaugh, () => Friend.Says("Wobble toy Zibbo Laugh"));
        yield return Acts("Toy_Garden/Pop balloons/Zb_Pinout_&_Pop_Balloon");
        var pointing = StartRoutine(Point());
        yield return Wait.Until(() => Balloons.AreGone);
        // Point loops without end; left running, it would go on giving him acts during the hop.
        pointing.Stop();
        yield return HopOff();
    }

    protected override void Reset() => Balloons.PopRest();

    IEnumerator Point()
    {
        while (true)
        {
            yield return Acts("Toy_Garden/Pop balloons/Zb_Popping_Pointing_Idle");
            yield return Acts("Toy_Garden/Pop balloons/Zb_Popping_Pointing_To_Idle", "Idle", "Idle_EB", "Idle_New");
        }
    }
}
