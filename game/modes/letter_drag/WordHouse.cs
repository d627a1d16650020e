namespace Orlenta;

/// <summary>A house on the village boat. It lights up when a word moves in, and steps out with it for the parade.</summary>
public sealed class WordHouse : Component
{
    const float FlightSeconds = 0.7f, StepSeconds = 0.5f;

    // While its word is shown, and afterwards, when the three stand side by side on the deck.
    const float ParadeScale = 1.5f, StandingScale = 1.15f;

    // The word's plate as it arrives, and as the parade shows it.
    const float ArrivingScale = 0.38f, PlateScale = 0.5f, SwollenPlateScale = 0.65f;

    Vector2 rest;

    /// <summary>The lit house, over the empty one that always stands on the boat.</summary>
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
        Plate.Lay(word, guide: 1);
        Plate.Finish(Color);
        plate.ScaleTo(ArrivingScale, FlightSeconds).Ease(Ease.SineInOut);
        return plate.Move(Local.XY, Vector2.Zero, FlightSeconds).Ease(Ease.SineInOut).OnEnd(LightUp);
    }

    public void StepOut()
    {
        Object.BringToFront();
        Object.Move(Local.XY, ParadePlace.Place, StepSeconds).Ease(Ease.BackOut);
        Object.ScaleTo(ParadeScale, StepSeconds).Ease(Ease.BackOut);
        Plate.Object.On = true;
        Plate.Object.ScaleTo(PlateScale, StepSeconds);
    }

    public void Flash() => Object.ShowEffect("end_flash").Object.Index = Plate.Object.Index;

    /// <summary>The plate swells while its word is spoken; then the house makes room for the next.</summary>
    public void ShowWord() => Plate.Object.ScaleTo(SwollenPlateScale, StepSeconds).Ease(Ease.SineInOut).OnEnd(() =>
    {
        Object.ScaleTo(StandingScale, StepSeconds).Delay(0.15f).Ease(Ease.SineInOut);
        Plate.Object.ScaleTo(ArrivingScale, StepSeconds).Ease(Ease.SineInOut).OnEnd(() => Plate.Object.On = false);
    });

    public void Empty()
    {
        Object.StopMoves();
        Plate.Object.StopMoves();
        Plate.Clear();
        (Word, Object.Place, Object.Scale) = (null, rest, Vector2.One);
        Lit.On = Plate.Object.On = false;
    }

    protected override void Wake() => rest = Object.Place;

    void LightUp()
    {
        (Lit.On, Plate.Object.On) = (true, false);
        Object.ShowEffect("font_effect");
        Txt.Object.Punch(Jolted.Scale, new(0.25f), StepSeconds, vibrations: 6, elasticity: 0.5f);
    }
}
