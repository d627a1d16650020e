namespace Orlenta.Engine;

/// <summary>
/// A method that goes on from wait to wait. It yields null (a frame), a <see cref="Wait"/>, anything
/// <see cref="IAwaited"/>, or another such method, which then runs as a part of it.
/// </summary>
public sealed class Routine : IAwaited
{
    readonly Stack<IEnumerator> steps = new();
    readonly string methodType;
    object? awaited;
    double waitEnd;
    long waitFrame;

    internal Routine(Component owner, IEnumerator method)
    {
        Owner = owner;
        methodType = method.GetType().Name;
        steps.Push(method);
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    public void Stop() => IsDone = true;

    // The compiler names the class behind such a method "<Method>d__7".
    internal bool IsCalled(string method) => methodType.StartsWith($"<{method}>", StringComparison.Ordinal);

    internal bool IsDue(World world, bool atFrameEnd)
    {
        if (IsDone || atFrameEnd != ReferenceEquals(awaited, Wait.FrameEnd)) return false;
        if (atFrameEnd) return true;
        return world.FrameCount > waitFrame && awaited switch
        {
            Wait wait => world.HasReached(waitEnd, wait.Clock),
            IAwaited other => other.IsDone,
            _ => true,
        };
    }

    internal void GoOn(World world)
    {
        while (!IsDone)
        {
            var step = steps.Peek();
            if (!step.MoveNext())
            {
                steps.Pop();
                IsDone |= steps.Count == 0;
            }
            else if (step.Current is IEnumerator inner)
            {
                steps.Push(inner);
            }
            else
            {
                (awaited, waitFrame) = (step.Current, world.FrameCount);
                if (awaited is not (null or Wait or IAwaited))
                    world.Fault($"{step} yields {awaited}; a time is written as new Wait(seconds)");
                if (awaited is Wait wait) waitEnd = world.Now(wait.Clock) + wait.Seconds;
                return;
            }
        }
    }
}
