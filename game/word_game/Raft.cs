namespace Orlenta.WordGame;

/// <summary>The floating part of a game. It rests where its file puts it, and waits out of sight until it is called.</summary>
public sealed class Raft : Component
{
    public const float SlideSeconds = 0.5f, SailSeconds = 0.75f;

    const float WaitingX = 1190;

    Vector2 rest;

    /// <summary>It rests in view, or is on its way there.</summary>
    public bool IsHere { get; private set; }

    /// <summary>Takes it out of sight before the first word.</summary>
    public void Moor()
    {
        rest = Object.Place;
        Wait();
    }

    /// <summary>It is simply there, as part of the scenery.</summary>
    public void Stay() => (IsHere, Object.Place) = (true, rest);

    public void SlideIn()
    {
        if (!IsHere) Arrive(SlideSeconds, Ease.ExpoOut);
    }

    /// <summary>Leaves the way it came, while the water stands still.</summary>
    public void SailOff()
    {
        IsHere = false;
        Object.Move(Local.X, WaitingX, SailSeconds).Ease(Ease.SineIn);
    }

    public void Drift(float seconds, Ease ease, bool bringsNext)
    {
        // The old word leaves while the new one is already in view, so a copy takes its place.
        if (IsHere)
        {
            var leaving = Object.Copy(Object.Parent, "Leaving");
            leaving.Index = Object.Index;
            leaving.Move(Local.X, -WaitingX, seconds).Ease(ease).OnEnd(() => leaving.Destroy());
        }
        Wait();
        if (bringsNext) Arrive(seconds, ease);
    }

    void Wait()
    {
        IsHere = false;
        Object.StopMoves();
        Object.Place = rest.WithX(WaitingX);
    }

    void Arrive(float seconds, Ease ease)
    {
        Wait();
        IsHere = true;
        Object.Move(Local.X, rest.X, seconds).Ease(ease);
    }
}
