namespace Orlenta.WordGame;

/// <summary>How a balloon looks, with the colours of its word's outline and of its pieces.</summary>
public sealed class BalloonFace
{
    public Picture Picture { get; set; } = null!;
    public Color Outline { get; set; }
    public Color Pieces { get; set; }
}
