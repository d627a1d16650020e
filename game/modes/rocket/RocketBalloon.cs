using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>A balloon with a word. Its animator sways it, and its flights move it as a whole.</summary>
public sealed class RocketBalloon : Component
{
    // From the middle of the window: outside it below and above.
    const float StartsAt = -600, EndsAt = 900;
    const float HighestRest = 50, RiseSeconds = 1, FlyOffDelay = 0.33f, FlyOffSeconds = 0.5f;

    Color pieces;
    string floating = "";

    public Image img { get; set; } = null!;
    public Text Text { get; set; } = null!;

    /// <summary>Where the helping hand taps without hiding the word.</summary>
    public SceneObject Fingertip { get; set; } = null!;

    public string Word => Text.Value;

    /// <summary>Its word has the sound of the level.</summary>
    public bool IsRight { get; private set; }

    /// <summary>It was tapped, or leaves because the set is over.</summary>
    public bool IsAnswered { get; private set; }

    public void Show(string word, bool isRight, BalloonFace face, string floating)
    {
        (Text.Value, IsRight, this.floating) = (word, isRight, floating);
        (img.Picture, Text.OutlineColor, pieces) = (face.Picture, face.Outline, face.Pieces);
    }

    public void Rise(float x, float delay)
    {
        Object.Anchored = new(x, StartsAt);
        Object.Move(Anchored.Y, World.Random.Range(0, HighestRest), RiseSeconds).Delay(delay).Ease(Ease.CubicOut);
    }

    public void Answer()
    {
        IsAnswered = true;
        Object.Need<Button>().Interactable = false;
    }

    public void Pop()
    {
        Object.Need<Animator>().Play("Correct");
        After(0.12f, () => Object.ShowEffect("Balloon_Blast").Color = pieces);
    }

    public void FlyOff()
    {
        Object.Need<Animator>().Play("Wrong");
        Object.Move(Anchored.Y, EndsAt, FlyOffSeconds).Delay(FlyOffDelay).Ease(Ease.Linear);
    }

    void OnClicked() => Object.Above<DiagraphsRocketMode_Gameplay>()!.OnBalloonClicked(this);

    void OnRisen() => Object.Need<Animator>().Play(floating);
}
