namespace Orlenta.CharacterSpace.Garden;

/// <summary>A thing on which a friend can be put although there is nothing to play: he lands, and is free again.</summary>
public sealed class NewDummyActivity : GardenActivity
{
    protected override IEnumerator Scene() => Acts("Toy_Garden/Zb_Hanging_R");
}
