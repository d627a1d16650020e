namespace Orlenta.Engine;

public enum TouchPhase { Began, Moved, Resting, Ended, Cancelled }

/// <summary>A finger in one frame. The mouse is one too, while its left button is down.</summary>
/// <param name="Place">In window pixels, y up.</param>
public readonly record struct Touch(int Id, Vector2 Place, TouchPhase Phase)
{
    public const int Mouse = 0;

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
    public Vector2 StagePlace => World.Current.ToStage(Place);
}
