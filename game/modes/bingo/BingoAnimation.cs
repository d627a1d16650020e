namespace Orlenta.Modes.Bingo;

/// <summary>Darkens the screen while the letters of the word "bingo" jump in.</summary>
public sealed class BingoAnimation : Component
{
    const float DarkAlpha = 0.7f, FadeSeconds = 0.3f;

    public Character Letters { get; set; } = null!;

    /// <summary>Ends when they have had their dance and the screen grows light again.</summary>
    public IEnumerator Play()
    {
        Object.Need<Image>().Fade(DarkAlpha, FadeSeconds);
        Letters.Play("Bingo");
        yield return new Wait(Letters.Length);
        Object.Fade(0, FadeSeconds).OnEnd(() => Object.On = false);
    }

    protected override void Enable() => (Object.Need<Group>().Alpha, Object.Need<Image>().Alpha) = (1, 0);
}
