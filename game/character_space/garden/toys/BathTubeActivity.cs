namespace Orlenta.CharacterSpace.Garden;

/// <summary>A bath in coloured balls, which fly at every splash.</summary>
public sealed class BathTubeActivity : GardenActivity
{
    const int Splashes = 3;
    const float RiseHeight = 70, RiseSeconds = 0.3f;

    int splashes;

    /// <summary>The balls before and behind the friend.</summary>
    public Character[] Balls { get; set; } = [];

    /// <summary>Throw balls into the air, two and two in turn.</summary>
    public Animator[] BallContainers { get; set; } = [];

    public override void Hears(string name)
    {
        if (name != "Bath _tub_Ball_Animation2")
        {
            base.Hears(name);
            return;
        }
        foreach (var balls in Balls) balls.Play("BallsMovingInside");
        for (var i = splashes++ % 2; i < BallContainers.Length; i += 2) BallContainers[i].Trigger("balloonThrow");
        Friend.Says("BathTubActivity");
    }

    protected override IEnumerator Scene()
    {
        Friend.Says("Bath_Tube_1time");
        yield return Acts("Toy_Garden/Zb_Hanging_R", "Toy_Garden/Zb_Bath_Tube");
        for (var splash = 0; splash < Splashes; splash++) yield return Acts("Toy_Garden/Zb_Bath_Tube_Loop");

        foreach (var container in BallContainers) container.Trigger("balloonThrow");
        var leap = Friend.Acts("Toy_Garden/Zb_Trampoline_3Jump_To_Idle");
        // Up behind the rim first, then over it.
        yield return Friend.Object.Move(Local.Y, RiseHeight, RiseSeconds).Ease(Ease.QuadOut);
        MoveToLawn();
        yield return leap;
    }
}
