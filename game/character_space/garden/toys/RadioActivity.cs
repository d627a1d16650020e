namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend takes the radio from its table and dances to its song.</summary>
public sealed class RadioActivity : GardenActivity
{
    // He dances beside it.
    const float SecondsToGrass = 1;

    static readonly Vector2 onTheGrass = new(-103, 90);

    Effect? notes;

    /// <summary>On the table while nobody dances with it.</summary>
    public SceneObject Radio { get; set; } = null!;

    /// <summary>There is room to dance before the table.</summary>
    public override GroundLine Line => Garden.LineBelow(base.Line.Height);

    protected override IEnumerator Scene()
    {
        TakeMusic();
        Radio.On = false;
        After(SecondsToGrass, () => notes = Friend.Object.ShowEffect("Radio", onTheGrass));
        Friend.StartSound("Radio_Dance");
        yield return Acts("Toy_Garden/1_Zb_Dance_Put_Your_Hands_To_Roll_Over");
    }

    protected override void Reset()
    {
        notes.Alive()?.Object.Destroy();
        PopIn(Radio, "TransitionParticle_FootBall");
    }
}
