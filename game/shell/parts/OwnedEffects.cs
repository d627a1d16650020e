namespace Orlenta.Shell;

/// <summary>Effects that lie under an owner, and go when they are over or the owner is switched off.</summary>
public static class OwnedEffects
{
    public static Effect ShowEffect(this SceneObject owner, string name, Vector2 place = default)
    {
        var effect = owner.World.Effects.Take(name, owner).Need<Effect>();
        (effect.Object.Place, effect.RemovesItself) = (place, true);
        effect.Object.Add<GoesWithItsOwner>();
        return effect;
    }

    /// <summary>For the time of a leap, drops fall from a bone of the leaper.</summary>
    public static void ShowTrail(this SceneObject owner, Character leaper, string bone, float delay, float seconds)
    {
        var trail = owner.ShowEffect("water_trail");
        (trail.Delay, trail.Lasts) = (delay, seconds);
        trail.Object.Feed(delay + seconds, _ =>
            trail.Object.StagePlace = Vector2.Transform(leaper.PlaceOf(bone), leaper.Object.ToStage));
    }

    /// <summary>Fades away all that an object holds.</summary>
    public static void EndEffects(this SceneObject owner)
    {
        foreach (var effect in owner.Children) effect.Fade(0, 0.6f).Ease(Ease.Linear).OnEnd(() => effect.Destroy());
    }

    // Switched on again, an effect would begin anew.
    sealed class GoesWithItsOwner : Component
    {
        protected override void Disable() => Object.Destroy();
    }
}
