namespace Orlenta.Engine;

/// <summary>
/// Work that is too long for a frame, for a routine to yield. It must leave the world alone. Unless the world's setup says
/// <see cref="WorldSetup.WorksInBackground"/>, it is done at once, so that it takes the same frames on every machine.
/// </summary>
public sealed class Job<T>(World world, Func<T> work) : IAwaited
{
    readonly Task<T> task = world.Setup.WorksInBackground ? Task.Run(work) : Task.FromResult(work());

    public bool IsDone => task.IsCompleted;
    public T Result => task.GetAwaiter().GetResult();
}
