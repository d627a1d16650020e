namespace Orlenta.Engine;

// Routines and delayed calls of a component.
public abstract partial class Component
{
    /// <summary>Runs the method up to its first wait at once. It ends when this component's object is switched off.</summary>
    public Routine StartRoutine(IEnumerator method) => World.Routines.Start(this, method);

    /// <summary>Stops every copy of the method that runs on this component.</summary>
    public void StopRoutine(string method)
    {
        foreach (var routine in World.Routines.Of(this))
            if (routine.IsCalled(method)) routine.Stop();
    }

    public void StopRoutines()
    {
        foreach (var routine in World.Routines.Of(this)) routine.Stop();
    }

    public DelayedCall CallIn(string method, float seconds) =>
        World.Calls.Add(this, method, seconds, Clock.Game, Handler.Of(this, method).Call);

    public void CallEvery(string method, float first, float interval) => CallIn(method, first).Interval = interval;

    /// <summary>Drops the waiting calls of one method; without a name, all of this component.</summary>
    public void CancelCalls(string? method = null)
    {
        foreach (var call in World.Calls.Of(this, method)) call.Cancel();
    }

    public bool HasCall(string method) => World.Calls.Of(this, method).Any();

    public DelayedCall After(float seconds, Action action) => After(seconds, Clock.Game, action);

    public DelayedCall After(float seconds, Clock clock, Action action) => World.Calls.Add(this, null, seconds, clock, action);
}
