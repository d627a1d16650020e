namespace Orlenta.Shell;

/// <summary>
/// One finger carries one thing at a time. It reads the touches itself, so that a shut input gate never holds up what is in
/// the hand, and whatever loses its finger goes home.
/// </summary>
public abstract class Carrying<T> : Component where T : Component
{
    // What is carried catches up with the finger this briskly, and leans into its way by so many degrees a unit.
    const float Briskness = 40, Lean = 0.5f, MostLean = 14;

    int finger;
    Vector2 pressedAt;
    SceneObject piece = null!;

    public T? Carried { get; private set; }

    /// <summary>It is being carried, not only tapped with a finger that trembles.</summary>
    protected bool HasMoved { get; private set; }

    /// <summary>A finger came down there while the hand was empty. It may <see cref="Take"/> something.</summary>
    protected abstract void Press(SceneObject hit);

    protected abstract void Drop(T thing, Vector2 point);

    /// <summary>Sends home what has just been let go.</summary>
    protected abstract void Return(T thing);

    /// <summary>The tap has become a drag.</summary>
    protected virtual void OnMoved() { }

    /// <summary>The finger moves on with it.</summary>
    protected virtual void Approach(Vector2 point) { }

    protected virtual void OnLetGo() { }

    /// <param name="moved">The part of it that follows the finger.</param>
    protected void Take(T thing, SceneObject moved) => (Carried, piece, HasMoved) = (thing, moved, false);

    protected void LetGo()
    {
        Carried = null;
        OnLetGo();
    }

    protected void SendHome()
    {
        if (Carried is not { } thing) return;
        LetGo();
        Return(thing);
    }

    protected override void Frame()
    {
        if (Carried != null) Follow(Carried);
        // Afterwards, because in a slow frame one hand lets go and the other takes the next thing.
        foreach (var touch in World.Touches.Now)
            if (touch.Phase == TouchPhase.Began && Carried == null && IsOn) Press(touch);
    }

    protected override void Paused(bool paused) => SendHome();

    protected override void Disable() => SendHome();

    void Follow(T thing)
    {
        if (World.Touches.Find(finger) is not { Phase: not TouchPhase.Cancelled } held)
        {
            SendHome();
            return;
        }
        // In a slow frame it may have moved and been let go at once.
        if (!HasMoved && Vector2.Distance(held.StagePlace, pressedAt) >= Pointer.DragThreshold)
        {
            HasMoved = true;
            OnMoved();
        }
        if (held.IsOver) Drop(thing, held.StagePlace);
        else if (HasMoved) Carry(held.StagePlace);
    }

    void Press(Touch touch)
    {
        if (World.Interface.TopAt(touch.Place) is not { } hit) return;
        (finger, pressedAt) = (touch.Id, touch.StagePlace);
        Press(hit);
    }

    void Carry(Vector2 point)
    {
        var (way, share) = (point - piece.StagePlace, 1 - MathF.Exp(-Briskness * World.DeltaTime));
        piece.StagePlace += way * share;
        piece.Turn = float.Lerp(piece.Turn, Math.Clamp(-way.X * Lean, -MostLean, MostLean), share / 2);
        Approach(point);
    }
}
