/*
 * Hides the waiting board while the friend slides, and shows it again as he leaves for the lawn.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>To and fro on the skateboard, twice.</summary>
public sealed class SkateRampActivity : GardenActivity
{
    /// <summary>Waits in the half-pipe while nobody rides it.</summary>
    public SceneObject Board { get; set; } = null!;

    /// <summary>
    /// The animation's general name is turned into this toy's own before the base class hears it.
    /// </summary>
    public override void Hears(string name) => base.Hears(name == "Play_Audio" ? "SkateRampActivity" : name);

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Hanging_R");
        Board.On = false;
        yield return Acts("Toy_Garden/Zb_Skateboard_Slide_Left_To_Right_Start");
        for (var time = 0; time < 2; time++) yield return Acts("Toy_Garden/Zb_Skateboard_Slide_Left_To_Right");
        MoveToLawn(delay: 0.3f);
        Board.On = true;
        yield return Acts("Toy_Garden/Zb_Skateboard_Slide_Left_To_Right_End", "Toy_Garden/Happy_Jumping");
    }

    /// <summary>
    /// A visit cut short in mid-slide would otherwise leave the half-pipe without its board.
    /// </summary>
    protected override void Reset() => Board.On = true;
}
