using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Fingers and the mouse. Places are window pixels, y up. A touch shows one phase a frame, however quick it was.
/// </summary>
public sealed class Touches
{
    readonly Queue<Touch> reported = [];
    readonly List<Touch> touches = [];

    // Fingers whose next report waits for the next frame. None waits for another finger.
    readonly HashSet<int> late = [];
    float reportedWheel;

    /// <summary>The touches of this frame, the oldest first.</summary>
    public ReadOnlySpan<Touch> Now => CollectionsMarshal.AsSpan(touches);

    public bool AnyBegan => touches.Exists(static touch => touch.Phase == TouchPhase.Began);

    /// <summary>A finger came down or was lifted. One that rests on the glass, trembling as thumbs do, does nothing.</summary>
    public bool AnyActed => touches.Exists(static touch => touch.Phase == TouchPhase.Began || touch.IsOver);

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
        late.Clear();
        for (var count = reported.Count; count > 0; count--)
        {
            var next = reported.Dequeue();
            if (late.Contains(next.Id) || !Take(next))
            {
                late.Add(next.Id);
                reported.Enqueue(next);
            }
            else if (next.Id == Touch.Mouse) MousePlace = next.Place;
        }
        (Wheel, reportedWheel) = (reportedWheel, 0);
    }

    // False when the touch already has another phase to show: the report then waits for the next frame.
    bool Take(Touch next)
    {
        var index = touches.FindLastIndex(touch => touch.Id == next.Id);
        if (index < 0 || touches[index].IsOver)
        {
            // The mouse may be pressed anew in the frame that lifts it, or quick taps would pile up.
            if (next.Phase == TouchPhase.Began) touches.Add(next);
            return true;
        }
        var known = touches[index];
        if (next.Phase == TouchPhase.Moved && next.Place == known.Place) return true;
        if (known.Phase is not (TouchPhase.Resting or TouchPhase.Moved)) return false;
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
