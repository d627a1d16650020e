namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Shrinks what hangs on a wall or stands on a floor as far as the window is narrower than the room was drawn for.</summary>
public sealed class FitsWindow : ShapeAdapter
{
    const float DrawnWidth = 1136;

    float ownX;

    /// <summary>It only moves closer to the middle, like the shrunken things around it.</summary>
    public bool KeepsSize { get; set; }

    protected override void Wake() => ownX = Object.Anchored.X;

    protected override void UpdateResolution()
    {
        var share = Math.Min(1, World.StageSize.X / DrawnWidth);
        if (KeepsSize) Object.Anchored = Object.Anchored.WithX(ownX * share);
        else Object.Scale = new(share);
    }
}
