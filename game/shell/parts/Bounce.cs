/*
 * Play turns the timings into one tween per object and notes it in a table per world, where Stop,
 * or the next Play, finds and ends it. At gives the scale of each axis at a moment.
 */
namespace Orlenta.Shell;

/// <summary>How a pressed thing gives way and springs back, its height a little ahead of its width.</summary>
public sealed record Bounce(float Squeezed, float SqueezeTime, Vector2 Stretched, Vector2 StretchTime, Vector2 ReturnTime)
{
    public static Bounce OfButton { get; } = new(0.96f, 0.05f, new(1.07f, 1.1f), new(0.15f, 0.07f), new(0.1f, 0.18f));
    public static Bounce UnderHand { get; } = new(0.95f, 0.15f, new(1.04f, 1.07f), new(0.225f, 0.15f), new(0.15f, 0.27f));

    // A second press begins anew, and doesn't squeeze it twice.
    static readonly PerWorld<Dictionary<SceneObject, Tween>> playing = new(() => []);

    public void Play(SceneObject? thing, float delay = 0)
    {
        if (thing == null) return;
        Stop(thing);
        // Lasts until the slower axis is back at 1: for UnderHand 0.15 + max(0.375, 0.42) = 0.57
        // seconds.
        var length = SqueezeTime + Math.Max(StretchTime.X + ReturnTime.X, StretchTime.Y + ReturnTime.Y);
        playing.Value[thing] = thing.Stretch(length, share => new(At(share * length, 0), At(share * length, 1)))
            .Delay(delay).OnEnd(() => Stop(thing));
    }

    public static void Stop(SceneObject thing)
    {
        foreach (var gone in playing.Value.Keys.Where(other => other.IsDestroyed).ToArray()) playing.Value.Remove(gone);
        if (playing.Value.Remove(thing, out var bounce)) bounce.Stop();
    }

    float At(float time, int axis)
    {
        // Each phase starts from the last one's result, which needs Ease.At to stay at 0 before
        // its span and at 1 after it. OfButton's height peaks at 0.12 seconds, its width at 0.2.
        var squeezed = float.Lerp(1, Squeezed, Ease.QuadOut.At(time / SqueezeTime));
        var stretched = float.Lerp(squeezed, Stretched[axis], Ease.QuadOut.At((time - SqueezeTime) / StretchTime[axis]));
        return float.Lerp(stretched, 1, Ease.QuadOut.At((time - SqueezeTime - StretchTime[axis]) / ReturnTime[axis]));
    }
}
