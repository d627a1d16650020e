namespace Orlenta.Engine;

/// <summary>
/// Moves content behind its parent's rectangle, by drag or wheel. Its own object needs an image that catches, or a
/// control; the content's parent needs a <see cref="ClipArea"/>. Content that fits doesn't scroll.
/// </summary>
public class ScrollList : Component, IMovesContent, IDrag, IWheel
{
    const float SpeedLeftAfterASecond = 0.135f, RestingSpeed = 5, SpeedFollowing = 20;

    // Of several fingers the last one moves it, until it leaves.
    Pointer? hand;
    Vector2 dragged, reported;
    Tween? glide;

    public SceneObject Content { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public float UnitsPerNotch { get; set; } = 25;

    /// <summary>The new <see cref="Position"/>, once in a frame.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>Units a second.</summary>
    public Vector2 Speed { get; private set; }

    /// <summary>From 0, the left or lower end, to 1. Content that fits is at its upper left: (0, 1).</summary>
    public Vector2 Position
    {
        get
        {
            var (hidden, range) = (View.Rect.Min - Bounds.Min, Range);
            return new(range.X > 0 ? hidden.X / range.X : 0, range.Y > 0 ? hidden.Y / range.Y : 1);
        }
    }

    /// <summary>How much of the content shows, from 0 to 1.</summary>
    public Vector2 ShownShare => View.Size / (View.Size + Range);

    /// <summary>The part of the stage in which the content shows.</summary>
    public Rect Shown => View.StageBounds;

    protected internal override string? Missing =>
        Get<Graphic>() is { Catches: true } || Get<Control>() != null ? null : "an image that catches";

    bool IsDragged => hand is { IsDragging: true };
    SceneObject View => Content.Parent!;
    Rect Bounds => View.BoundsOf(Content);
    Vector2 Range => Vector2.Max(Bounds.Size - View.Size, Vector2.Zero) * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The list that scrolls a control.</summary>
    public static ScrollList? Around(Control control) =>
        control.Object.Above<ScrollList>() is { } list && control.Object.IsInside(list.Content) ? list : null;

    public void Stop()
    {
        Speed = Vector2.Zero;
        glide?.Stop();
    }

    public void ScrollTo(Vector2 position)
    {
        Stop();
        Shift((Position - position) * Range);
    }

    /// <summary>Brings an item as near the middle of the view as the ends allow: at once, or in some seconds.</summary>
    public void ScrollToCeneter(SceneObject item, float seconds = 0) =>
        Bring(View.Rect.Middle - View.BoundsOf(item).Middle, seconds);

    /// <summary>Brings an item's upper edge to that of the view, as far as the ends allow.</summary>
    public void ScrollToRect(SceneObject item, float seconds = 0.5f) =>
        Bring(new(0, View.Rect.Max.Y - View.BoundsOf(item).Max.Y), seconds);

    public virtual void OnInitializePotentialDrag(Pointer pointer) => Stop();
    public virtual void OnBeginDrag(Pointer pointer) => hand = pointer;

    public virtual void OnDrag(Pointer pointer)
    {
        var way = View.FromStage(pointer.StagePlace) - View.FromStage(pointer.StagePlace - pointer.Delta);
        // A thumb that rests there doesn't end another finger's flick.
        if (!IsDragged && way.Length() > (dragged + Speed * World.RealDeltaTime).Length()) hand = pointer;
        if (pointer == hand) dragged += Shift(way);
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        if (pointer == hand) hand = null;
    }

    public void OnWheel(float notches)
    {
        Stop();
        Shift((Vertical ? -Vector2.UnitY : Vector2.UnitX) * notches * UnitsPerNotch);
    }

    protected override void Disable() => (hand, Speed) = (null, Vector2.Zero);

    protected override void Frame()
    {
        var seconds = World.RealDeltaTime;
        if (seconds <= 0) return;
        var pulled = dragged / seconds;
        if (IsDragged) Speed = Vector2.Lerp(Speed, pulled, Math.Min(seconds * SpeedFollowing, 1));
        // A slow frame may show a flick only when it is over.
        else if (pulled.Length() > Speed.Length()) Speed = pulled;
        else Speed = Speed.Length() < RestingSpeed ? Vector2.Zero : Speed * MathF.Pow(SpeedLeftAfterASecond, seconds);
        dragged = Vector2.Zero;

        // A shift by nothing still pulls back content that has shrunk.
        if (!IsDragged) Speed = Shift(Speed * seconds) / seconds * (Speed == Vector2.Zero ? 0 : 1);
        if (Position != reported) Scrolled?.Invoke(reported = Position);
    }

    void Bring(Vector2 way, float seconds)
    {
        Stop();
        if (seconds > 0) glide = Content.Move(Anchored.XY, Content.Anchored + Allowed(way), seconds).RealTime();
        else Shift(way);
    }

    // Returns how far it went.
    Vector2 Shift(Vector2 by)
    {
        const float Unnoticed = 0.01f;
        by = Allowed(by);
        if (by.Length() < Unnoticed) return Vector2.Zero;
        Content.Anchored += by;
        return by;
    }

    // How far the ends let it go.
    Vector2 Allowed(Vector2 by)
    {
        var (view, bounds) = (View.Rect, Bounds);
        for (var axis = 0; axis < 2; axis++)
        {
            var (toHigh, toLow) = (view.Max[axis] - bounds.Max[axis], view.Min[axis] - bounds.Min[axis]);
            if (!(axis == 0 ? Horizontal : Vertical)) by[axis] = 0;
            else by[axis] = toHigh < toLow ? Math.Clamp(by[axis], toHigh, toLow) : float.Lerp(toLow, toHigh, Content.Pivot[axis]);
        }
        return by;
    }
}
