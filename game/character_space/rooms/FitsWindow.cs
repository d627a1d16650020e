namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Shrinks the things of a room as far as the window is narrower than the room was drawn for.</summary>
public sealed class FitsWindow : ShapeAdapter
{
    const float DrawnRatio = 1136 / 640f;

    float ownX;

    /// <summary>It only moves closer to the middle, like the shrunken things around it.</summary>
    public bool KeepsSize { get; set; }

    protected override void Wake() => ownX = Object.Anchored.X;

    protected override void UpdateResolution()
    {
        var window = World.ViewportPixels;
        var share = Math.Min(1, window.Width / window.Height / DrawnRatio);
        if (KeepsSize) Object.Anchored = Object.Anchored.WithX(ownX * share);
        else Object.Scale = new(share);
    }
}
