namespace Orlenta.Modes.Balloons;

/// <summary>The ring in the upper right corner: it shows the ending, takes the right balloons and fills.</summary>
public sealed class RimeRing : Component
{
    // As much of the circle as the window shows.
    const float ShownShare = 0.41f;
    const float ComeSeconds = 0.6f, LeaveSeconds = 1, FillSeconds = 0.5f, TakeSeconds = 0.75f;

    static readonly Vector2 away = new(500, 500);

    Vector2 rest;

    public Image Fill_Image { get; set; } = null!;
    public Text WordTypeTxt { get; set; } = null!;

    /// <summary>Behind the text, for lights.</summary>
    public SceneObject Glow { get; set; } = null!;

    /// <summary>It is empty and shows nothing yet.</summary>
    public void Come()
    {
        (Fill_Image.Fill, WordTypeTxt.Object.Scale) = (0, Vector2.Zero);
        Object.Move(Anchored.XY, rest, ComeSeconds);
    }

    public void Leave() => Object.Move(Anchored.XY, rest + away, LeaveSeconds);

    public void Show(string ending)
    {
        (WordTypeTxt.Value, WordTypeTxt.Object.Scale) = (ending, new(0.3f));
        WordTypeTxt.Object.ScaleTo(1, 0.5f);
        Flash("end_flash");
    }

    /// <summary>Draws a thing into its middle.</summary>
    public Tween Take(SceneObject thing, float scale)
    {
        thing.ScaleTo(scale, TakeSeconds).Ease(Ease.QuadIn);
        return thing.Move(OnStage.XY, WordTypeTxt.Object.StagePlace, TakeSeconds).Ease(Ease.QuadIn);
    }

    public void Fill(float share)
    {
        Object.Punch(Jolted.Scale, new(0.03f), 0.5f, vibrations: 1);
        Fill_Image.FillTo(ShownShare * Math.Min(share, 1), FillSeconds);
        Flash(share < 1 ? "font_effect" : "end_flash");
    }

    protected override void Wake()
    {
        rest = Object.Anchored;
        Object.Anchored = rest + away;
    }

    void Flash(string effect) => Glow.ShowEffect(effect);
}
