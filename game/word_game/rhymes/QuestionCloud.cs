namespace Orlenta.WordGame;

/// <summary>What Zibbo is thinking of: the word to rhyme with, beside its picture if it has one.</summary>
public sealed class QuestionCloud : Component
{
    public Image Picture { get; set; } = null!;
    public Text Text { get; set; } = null!;

    public float WordXBesidePicture { get; set; }
    public float WordXAlone { get; set; }

    public void Show(string word)
    {
        Picture.Picture = WordMedia.Picture(word);
        Picture.Object.On = Picture.Picture != null;
        Text.Value = word;
        Text.Object.Anchored = Text.Object.Anchored.WithX(Picture.Object.On ? WordXBesidePicture : WordXAlone);
        Object.On = true;
    }

    /// <summary>Draws the eye while its word is spoken.</summary>
    public void Stress() => Object.Need<Animator>().Play("Spoken", 0);

    public void Leave() => Object.Need<Animator>().Play("Leave");

    void OnGone() => Object.On = false;
}
