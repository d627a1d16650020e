namespace Orlenta.WordGame;

/// <summary>The picture of the word, with the rays that shine behind it once the word is spelled.</summary>
public sealed class WordPicture : Component
{
    public Image Image { get; set; } = null!;
    public SceneObject Rays { get; set; } = null!;

    public void Show(string word)
    {
        Image.Picture = Picture.FromText("images/" + word);
        Image.Object.On = true;
        Play("Appear");
    }

    public void Hide()
    {
        Image.Object.On = false;
        Rays.StopMoves();
        (Rays.On, Rays.Scale) = (false, Vector2.Zero);
    }

    public void Shine()
    {
        Rays.On = true;
        Rays.ScaleTo(1, 0.6f);
        Play("LetterComplete");
    }

    /// <summary>A state of "Animators/Gameplay/Picture".</summary>
    public void Play(string state) => Image.Object.Need<Animator>().Play(state, 0);
}
