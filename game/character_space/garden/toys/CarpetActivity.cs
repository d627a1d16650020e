namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend lets the paper plane fly.</summary>
public sealed class CarpetActivity : GardenActivity
{
    /// <summary>Lies on the carpet.</summary>
    public SceneObject Plane { get; set; } = null!;

    /// <summary>Flies as soon as it is switched on.</summary>
    public SceneObject FlyingPlane { get; set; } = null!;

    public override void Hears(string name)
    {
        if (name == "Paper_plain_Release") FlyingPlane.On = true;
        base.Hears(name);
    }

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Hanging_R");
        Plane.On = false;
        yield return Acts("Toy_Garden/Zb_Throw_Plane2");
        yield return HopOff(left: 200, right: 200);
    }

    protected override void Reset()
    {
        FlyingPlane.On = false;
        if (!Plane.On) PopIn(Plane, "TransitionParticle_Plane");
    }
}
