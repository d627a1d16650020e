namespace Orlenta.WordGame;

/// <summary>How a balloon looks, with the colours of its word's outline and of its pieces.</summary>
public sealed class BalloonFace
{
    public Picture Picture = null!;
    public Color Outline, Pieces;
}
