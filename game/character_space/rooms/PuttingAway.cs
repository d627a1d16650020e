namespace Orlenta.CharacterSpace.Rooms;

/// <summary>How things go that were only needed for a while.</summary>
public static class PuttingAway
{
    const float Seconds = 0.2f;

    public static Tween PutAway(this SceneObject thing) =>
        thing.ScaleTo(0, Seconds).Ease(Ease.QuadIn).OnEnd(() => (thing.On, thing.Scale) = (false, Vector2.One));
}
