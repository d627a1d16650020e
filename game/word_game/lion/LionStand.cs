namespace Orlenta.WordGame;

/// <summary>Moves the host with his shadow to where a game wants him. When the game ends, he is back at his own place.</summary>
public sealed class LionStand : Component
{
    Vector2? rest;

    static SceneObject Zibbo => Gameplay.Instance.Zibbo;

    /// <summary>As large as the place.</summary>
    public void StandAt(SceneObject place)
    {
        rest ??= Zibbo.Place;
        Zibbo.StopMoves();
        Zibbo.Scale = place.Scale;
        Zibbo.StagePlace = PlaceFor(place.StagePlace);
    }

    /// <summary>Brings his feet to a point of the stage.</summary>
    public Tween GoTo(Vector2 point, float seconds) =>
        Zibbo.Move(OnStage.XY, PlaceFor(point), seconds).Ease(Ease.Linear);

    protected override void Destroyed()
    {
        if (rest is not { } place) return;
        Zibbo.StopMoves();
        (Zibbo.Place, Zibbo.Scale) = (place, Vector2.One);
    }

    static Vector2 PlaceFor(Vector2 feet) => feet - LionAnimationGameplay.Instance.Object.Place * Zibbo.Scale;
}
