namespace Orlenta.WordGame;

/// <summary>For games that go on when a line has been said.</summary>
public static class Speaking
{
    const float Breath = 0.2f;

    /// <summary>Tells how long it takes, with a breath after it. Without sound a child reads at a pace of her own.</summary>
    public static float Say(this Source voice, Clip? clip)
    {
        if (clip == null || !voice.World.Sound.IsOn(Bus.Effects)) return 0;
        voice.PlayOnce(clip);
        return clip.Length + Breath;
    }
}
