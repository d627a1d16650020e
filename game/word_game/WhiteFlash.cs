namespace Orlenta.WordGame;

/// <summary>Turns all white for a moment, behind which a game changes its scene.</summary>
public sealed class WhiteFlash : Component
{
    const float Seconds = 0.5f;

    Image White => Get<Image>()!;

    public Tween Cover()
    {
        Object.On = true;
        return White.Fade(1, Seconds);
    }

    public void Clear(float delay = 0) => White.Fade(0, Seconds).Delay(delay).OnEnd(() => Object.On = false);
}
