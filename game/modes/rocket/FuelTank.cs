/*
 * Shows progress as a bar that is emptied on entry, raised share by share and switched off after
 * its exit. Frame places the line by the current fill, so it follows the rise without a move of
 * its own.
 */
namespace Orlenta.Modes.Rocket;

/// <summary>The rocket's fuel, which rises with each right balloon.</summary>
public sealed class FuelTank : Component
{
    const float RiseSeconds = 0.2f, ExitSeconds = 0.55f;

    public Image imgFillRect { get; set; } = null!;

    /// <summary>Rides on the fuel.</summary>
    public SceneObject Line { get; set; } = null!;

    public RocketModeAudio Audio { get; set; } = null!;

    public void Enter()
    {
        (Object.On, imgFillRect.Fill) = (true, 0);
        Object.Need<Animator>().Trigger("Side_Bar_Entry");
        Audio.Play(Audio.barComming);
    }

    public void Fill(int part, int whole)
    {
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        imgFillRect.FillTo((float)part / whole, RiseSeconds).Ease(Ease.Linear);
        Object.ShowEffect("Sparkles_1");
        Line.ShowEffect("parFillLineRect");
        if (part == whole) Object.ShowEffect("parGolden");
    }

    public void Leave()
    {
        Object.Need<Animator>().Trigger("Side_Bar_Exit");
        Object.Parent!.ShowEffect("parBar_Exit", Object.Place);
        After(ExitSeconds, () => Object.On = false);
    }

    protected override void Frame()
    {
        var fuel = imgFillRect.Object;
        Line.On = imgFillRect.Fill > 0;
        // Fill 0.5 puts the line at fuel.Place; at height 200, 0.75 puts it 50 above.
        Line.Place = fuel.Place + new Vector2(0, fuel.Size.Y * (imgFillRect.Fill - 0.5f));
    }
}
