namespace Orlenta.WordGame;

/// <summary>A dolphin that is seen only while it performs. Its object stands on the water line, which cuts its body.</summary>
public abstract class PondDolphin<T> : Singleton<T> where T : PondDolphin<T>, new()
{
    (Vector2 Place, Vector2 Scale) own;

    public Character skeletonAnimation { get; set; } = null!;

    /// <summary>The effect it makes in the water.</summary>
    public string SplashEffect { get; set; } = "dolphin_wave";

    /// <summary>Where it performs, and how large, when something hangs over its own place.</summary>
    public SceneObject? Aside { get; set; }

    public bool IsOut => Body.On;

    protected SceneObject Body => skeletonAnimation.Object;

    protected static Gameplay_lionSound Cues => Gameplay_lionSound.Instance;

    protected void Surface(string animation, bool isAside = false)
    {
        (Object.Place, Object.Scale) = isAside ? (Aside!.Place, Aside.Scale) : own;
        // In front of whatever hangs there.
        Object.Get<Canvas>()?.On = isAside;
        Body.On = true;
        skeletonAnimation.Play(animation);
        Splash();
    }

    protected void Splash(float x = 0)
    {
        Cues.DolphinSpalshJump();
        Object.ShowEffect(SplashEffect, new(x, 0)).Object.Scale *= Object.Scale;
    }

    protected void ShowTrail(string bone, float delay, float seconds) =>
        Object.ShowTrail(skeletonAnimation, bone, delay, seconds);

    protected override void Wake()
    {
        base.Wake();
        own = (Object.Place, Object.Scale);
    }

    protected override void Disable() => Body.On = false;
}
