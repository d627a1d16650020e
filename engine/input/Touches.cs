using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Fingers and the mouse. Places are window pixels, y up. A touch shows one phase a frame, however quick it was.
/// </summary>
public sealed class Touches
{
    readonly Queue<Touch> reported = [];
    readonly List<Touch> touches = [];
    float reportedWheel;

    /// <summary>The touches of this frame, the oldest first.</summary>
    public ReadOnlySpan<Touch> Now => CollectionsMarshal.AsSpan(touches);

    public bool AnyBegan => touches.Exists(static touch => touch.Phase == TouchPhase.Began);

    /// <summary>While one finger is down, no other begins.</summary>
    public bool OnlyFirst { get; set; }

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 MousePlace { get; private set; }

    /// <summary>Notches in this frame; away from the hand is positive.</summary>
    public float Wheel { get; private set; }

    public Touch? Find(int id) => IndexOf(id) is >= 0 and var index ? touches[index] : null;

    public void Press(int id, Vector2 place) => reported.Enqueue(new Touch(id, place, TouchPhase.Began));

    /// <summary>The mouse may also move while it is not pressed.</summary>
    public void Move(int id, Vector2 place) => reported.Enqueue(new Touch(id, place, TouchPhase.Moved));

    public void Release(int id, Vector2 place) => reported.Enqueue(new Touch(id, place, TouchPhase.Ended));
    public void TurnWheel(float notches) => reportedWheel += notches;

    internal void CancelAll()
    {
        reported.Clear();
        foreach (var touch in touches) reported.Enqueue(touch with { Phase = TouchPhase.Cancelled });
    }

    internal void Step()
    {
        touches.RemoveAll(static touch => touch.IsOver);
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { Phase = TouchPhase.Resting };
        while (reported.TryPeek(out var next) && Take(next))
        {
            reported.Dequeue();
            if (next.Id == Touch.Mouse) MousePlace = next.Place;
        }
        (Wheel, reportedWheel) = (reportedWheel, 0);
    }

    // False when the touch already has another phase to show: the report then waits for the next frame.
    bool Take(Touch next)
    {
        var index = IndexOf(next.Id);
        if (index < 0)
        {
            if (next.Phase == TouchPhase.Began && !(OnlyFirst && touches.Count > 0)) touches.Add(next);
            return true;
        }
        var known = touches[index];
        var moves = next.Phase == TouchPhase.Moved;
        if (moves && next.Place == known.Place) return true;
        if (known.Phase != TouchPhase.Resting && !(moves && known.Phase == TouchPhase.Moved)) return false;
        if (next.Phase != TouchPhase.Began) touches[index] = next;
        return true;
    }

    int IndexOf(int id)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Id == id) return i;
        return -1;
    }
}
