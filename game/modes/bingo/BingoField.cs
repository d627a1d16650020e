/*
 * Shows one cell of the card and plays its effects, but judges nothing itself. A tap goes up to
 * the BingoGameMode above it, which compares this field with the called one and answers through
 * Press and Stamp, or through Refuse. Fill must run first for each new card, since it undoes the
 * stamp and star of the last one.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Bingo;

/// <summary>One of the sixteen fields: a word until it is stamped, and a star once its line is full.</summary>
public sealed class BingoField : Component
{
    const float FlashSeconds = 1.15f, WrongRingSeconds = 1.3f, WaveSeconds = 0.3f;

    public Text txt_SightWord { get; set; } = null!;
    public SceneObject Stamped { get; set; } = null!;
    public SceneObject StarImage { get; set; } = null!;
    public SceneObject star_out { get; set; } = null!;
    public SceneObject Flash { get; set; } = null!;
    public SceneObject WrongRing { get; set; } = null!;

    /// <summary>Where the helping hand taps.</summary>
    public SceneObject Fingertip { get; set; } = null!;

    public bool CanBeTapped { set => Object.Need<Button>().Interactable = value; }

    public void Fill(string word, Color color)
    {
        (txt_SightWord.Value, txt_SightWord.Color) = (word, color);
        (txt_SightWord.Object.On, Stamped.On) = (true, false);
        // ShowStar grows both from nothing, so they have to start at zero again.
        StarImage.Scale = star_out.Scale = Vector2.Zero;
    }

    public void Press() => Object.ScaleTo(0.95f, 0.1f).Rounds(2, Repeat.BackAndForth);

    public void Stamp()
    {
        Flash.ShowFor(FlashSeconds);
        Object.Need<Animator>().Trigger("BingoButtonClick");
    }

    public void Refuse()
    {
        txt_SightWord.Object.Shake(Jolted.Place, new(15, 0), 0.5f, vibrations: 15, randomness: 20);
        WrongRing.ShowFor(WrongRingSeconds);
    }

    public void Wiggle() => Object.Need<Animator>().Play("Wiggle", 0);

    public void ShowStar()
    {
        StarImage.ScaleTo(1, 0.4f).Ease(Ease.BackOut);
        // Starts 0.15 seconds late and lasts 0.25, so it ends together with the star at 0.4
        // seconds.
        star_out.ScaleTo(1, 0.25f).Delay(0.15f).Ease(Ease.BackOut);
    }

    /// <summary>Its part in the wave that runs along the line.</summary>
    public void Wave() => StarImage.ScaleTo(1.15f, WaveSeconds).Ease(Ease.SineOut)
        .OnEnd(() => StarImage.ScaleTo(1, WaveSeconds).Ease(Ease.SineIn));

    void OnClicked() => Object.Above<BingoGameMode>()!.OnBingoWordClick(this);
}
