namespace Orlenta.WordGame;

/// <summary>The place of one letter in the word.</summary>
public sealed class BoardBox : Component
{
    const float SwollenScale = 1.2f, SwellSpeed = 8;

    BrickShape shape;

    public LetterFace Face { get; set; } = null!;
    public SceneObject Cross { get; set; } = null!;

    /// <summary>Plays what the letter and the cross do; the box's own animator moves the brick.</summary>
    public Animator Answer { get; set; } = null!;

    public string Letter { get => Face.Text.Value; internal set => Face.Text.Value = value; }
    public bool IsOpen { get; private set; }
    public bool ShowsLetter => Face.Text.Object.On;

    public void Shape(int index, int count) => shape = (index, index % 2) switch
    {
        (0, _) => BrickShape.First,
        (_, 0) => index == count - 1 ? BrickShape.Last : BrickShape.Odd,
        _ => index == count - 1 ? BrickShape.LastEven : BrickShape.Even,
    };

    /// <param name="guide">How strongly the letter that belongs here shows, from 0 to 1.</param>
    public void Open(float guide)
    {
        IsOpen = true;
        Face.ShowOpen(shape);
        (Face.Text.Object.On, Face.Text.Alpha) = (guide > 0, guide);
    }

    public void Fill(ImageColor color)
    {
        IsOpen = false;
        Answer.Rebind();
        Face.ShowFilled(shape, color);
        Face.Text.Object.On = true;
    }

    public void Finish(FinalColor color) => Face.ShowFinal(shape, color);

    /// <summary>The point lies in its inner half, clear of its neighbours.</summary>
    public bool IsMeant(Vector2 stagePoint)
    {
        var bounds = Face.Object.StageBounds;
        return Rect.Around(bounds.Middle, bounds.Size / 2).Contains(stagePoint);
    }

    /// <summary>Reaches out for a tile that is carried near.</summary>
    public void Swell(bool swollen)
    {
        Face.Object.ScaleTo(swollen ? SwollenScale : 1, SwellSpeed).AtSpeed().Ease(Ease.Linear);
        if (swollen) Object.BringToFront();
    }

    /// <summary>"Not this one": its guide letter swings, or where it has none a cross pops up.</summary>
    public void Refuse()
    {
        Cross.Place = Face.Text.Object.Place.WithY(0);
        Answer.Play(ShowsLetter ? "Swing" : "Cross", 0);
    }

    /// <summary>Its letter has arrived.</summary>
    public void Welcome()
    {
        Play("Landed");
        Object.Parent!.ShowEffect("font_effect", Object.Place);
    }

    /// <summary>Its letter is being spoken.</summary>
    public void LightUp() => Play("LetterReplay");

    /// <summary>Draws the eye while it is still open.</summary>
    public void Beckon() => Play("ImageChange");

    void Play(string state)
    {
        // Its light spills over its neighbours.
        Object.BringToFront();
        Object.Need<Animator>().Play(state, 0);
    }
}
