namespace Orlenta.WordGame;

/// <summary>A small flier that comes to the board. Its object keeps to the perch, and its flights count from there.</summary>
public abstract class Visitor<T> : Singleton<T> where T : Visitor<T>, new()
{
    protected SceneObject? Perch { get; set; }

    /// <summary>The right edge of the window and the top, from the perch.</summary>
    protected Vector2 FarCorner => World.StageSize / 2 - Object.StagePlace;

    protected void KeepToPerch()
    {
        if (Perch != null) Object.StagePlace = Perch.StagePlace;
    }

    protected override void Frame() => KeepToPerch();
}
