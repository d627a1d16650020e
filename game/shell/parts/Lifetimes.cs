namespace Orlenta.Shell;

/// <summary>Destroys its object some time after its first frame.</summary>
public sealed class DeleteObject : Component
{
    public float Delay { get; set; }

    protected override void Start() => Object.Destroy(Delay);
}

/// <summary>Switches its object off again some time after it was switched on.</summary>
public sealed class ParticleActiveOff : Component
{
    public float delay { get; set; }

    protected override void Enable() => After(delay, () => Object.On = false);
    protected override void Disable() => CancelCalls();
}

public static class Lifetimes
{
    const float FadeSeconds = 0.2f;

    /// <summary>Switches a light on, which then fades by itself. Its animator lets it come.</summary>
    public static void ShowFor(this SceneObject light, float seconds)
    {
        light.On = false;
        light.On = true;
        light.Fade(0, FadeSeconds).Delay(seconds).OnEnd(() => light.On = false);
    }
}

/// <summary>Lets an object whose group starts transparent come in a little late.</summary>
public sealed class FadeInScript : Component
{
    protected override void Start() => Object.Fade(1, 0.3f).Delay(0.6f);
}
