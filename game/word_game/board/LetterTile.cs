namespace Orlenta.WordGame;

/// <summary>A slot of the tray with its letter. The slot stays where it is; the piece in it is what a child carries.</summary>
public sealed class LetterTile : Component
{
    const float HomeSeconds = 0.3f, LandSeconds = 0.12f, CarriedScale = 1.12f;

    Effect? trail;

    public SceneObject Piece { get; set; } = null!;
    public LetterFace Face { get; set; } = null!;

    public string Letter => Face.Text.Value;
    public ImageColor Color { get; private set; }

    /// <summary>It went into a box and left its slot empty.</summary>
    public bool IsUsed { get; private set; }

    public void Show(string letter, ImageColor color)
    {
        Color = color;
        Face.ShowTile(letter, color);
    }

    /// <summary>Says "take me".</summary>
    public void Hop() => Play("letter_hint");

    public void Lift()
    {
        Piece.StopMoves();
        Piece.Need<Canvas>().On = true;
        Piece.ScaleTo(CarriedScale, 0.15f).Ease(Ease.BackOut);
        Play("LetterTouched");
        trail = Piece.ShowEffect("font_trail");
        trail.Object.Index = 0;
    }

    public void ShowTap() => Object.ShowEffect("font_tap");

    public void FlyHome()
    {
        Piece.ScaleTo(1, HomeSeconds);
        Piece.TurnTo(0, HomeSeconds);
        Piece.Move(Local.XY, Vector2.Zero, HomeSeconds).OnEnd(() => Piece.Need<Canvas>().On = false);
        Play("LetterReleased");
        trail.Alive()?.StopEmission();
    }

    public void LandIn(BoardBox box)
    {
        IsUsed = true;
        Piece.TurnTo(0, LandSeconds);
        Piece.ScaleTo(0.8f, LandSeconds);
        Piece.Move(OnStage.XY, box.Object.StagePlace, LandSeconds);
        Piece.Fade(0, LandSeconds).Ease(Ease.QuadIn).OnEnd(() => Piece.On = false);
    }

    void Play(string state) => Object.Need<Animator>().Play(state, 0);
}
