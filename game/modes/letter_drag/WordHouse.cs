using Orlenta.WordGame;

namespace Orlenta.Modes.LetterDrag;

/// <summary>A house on the village boat. It lights up when a word moves in, and steps out with it for the parade.</summary>
public sealed class WordHouse : Component
{
    const float FlightSeconds = 0.7f, StepSeconds = 0.5f, PlateFadeSeconds = 0.15f;

    // While its word is shown, while another's is, and afterwards, when the three stand side by side on the deck.
    const float ParadeScale = 1.5f, AsideScale = 0.8f, StandingScale = 1.1f;
    const float AsideStep = 22, WindowHeight = 80;

    // The word's plate as it arrives, and as the parade shows it.
    const float ArrivingScale = 0.38f, PlateScale = 0.42f, SwollenPlateScale = 0.52f;

    Vector2 rest;

    /// <summary>Stands on the boat until the lit one steps out from before it.</summary>
    public SceneObject Vacant { get; set; } = null!;

    public SceneObject Lit { get; set; } = null!;

    public Text Txt { get; set; } = null!;
    public BoxRow Plate { get; set; } = null!;
    public SceneObject ParadePlace { get; set; } = null!;

    /// <summary>The colour that its word takes.</summary>
    public FinalColor Color { get; set; }

    /// <summary>The word that lives here, or is on its way.</summary>
    public string? Word { get; private set; }

    /// <summary>A likeness of the finished row flies into the window.</summary>
    public Tween Welcome(string word, BoxRow from)
    {
        Word = Txt.Value = word;
        var plate = Plate.Object;
        (plate.On, plate.StagePlace, plate.Scale) = (true, from.Object.StagePlace, Vector2.One);
        plate.Need<Group>().Alpha = 1;
        Plate.Lay(word, guide: 1);
        Plate.Finish(Color);
        plate.ScaleTo(ArrivingScale, FlightSeconds).Ease(Ease.SineInOut);
        return plate.Move(Local.XY, Vector2.Zero, FlightSeconds).Ease(Ease.SineInOut).OnEnd(LightUp);
    }

    public void StepOut()
    {
        Vacant.On = false;
        Object.BringToFront();
        Walk(0, ParadeScale);
        Plate.Object.On = true;
        Plate.Object.Fade(1, PlateFadeSeconds);
        // Tall letters would peep out from behind the plate.
        Txt.Fade(0, PlateFadeSeconds);
        Plate.Object.ScaleTo(PlateScale, StepSeconds).Ease(Ease.SineInOut);
    }

    public void Flash() => Object.ShowEffect("end_flash").Object.Index = Plate.Object.Index;

    /// <summary>The plate swells while its word is spoken.</summary>
    public void ShowWord() => Plate.Object.ScaleTo(SwollenPlateScale, StepSeconds).Ease(Ease.SineInOut);

    /// <summary>On the deck it steps back and aside, so that two words never read as one.</summary>
    public void MakeRoomFor(WordHouse shown)
    {
        if (!Vacant.On) StepBack(AsideStep * MathF.Sign(ParadePlace.Place.X - shown.ParadePlace.Place.X), AsideScale);
    }

    public void StandInLine() => StepBack(0, StandingScale);

    public void Empty()
    {
        Object.StopMoves();
        Plate.Object.StopMoves();
        Plate.Clear();
        (Word, Object.Place, Object.Scale) = (null, rest, Vector2.One);
        Lit.On = Plate.Object.On = false;
        Vacant.On = true;
    }

    protected override void Wake() => rest = Object.Place;

    void Walk(float aside, float scale)
    {
        Object.Move(Local.XY, ParadePlace.Place + new Vector2(aside, WindowHeight * scale), StepSeconds).Ease(Ease.SineInOut);
        Object.ScaleTo(scale, StepSeconds).Ease(Ease.SineInOut);
    }

    void StepBack(float aside, float scale)
    {
        Walk(aside, scale);
        Plate.Object.ScaleTo(ArrivingScale, StepSeconds).Ease(Ease.SineInOut);
        HidePlate(after: StepSeconds - PlateFadeSeconds);
    }

    void HidePlate(float after)
    {
        Plate.Object.Fade(0, PlateFadeSeconds).Delay(after).OnEnd(() => Plate.Object.On = false);
        Txt.Fade(1, PlateFadeSeconds).Delay(after);
    }

    void LightUp()
    {
        Lit.On = true;
        HidePlate(after: 0);
        Object.ShowEffect("font_effect");
        Txt.Object.Punch(Jolted.Scale, new(0.25f), StepSeconds, vibrations: 6, elasticity: 0.5f);
    }
}
