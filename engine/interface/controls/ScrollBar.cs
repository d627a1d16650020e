namespace Orlenta.Engine;

/// <summary>The track of a list's bar. It shows, and catches, only while there is something to scroll.</summary>
public sealed class ScrollBar : Component, IDrag
{
    const float ShortestThumb = 0.15f;

    // Of several fingers the last one moves it, until it leaves.
    Pointer? hand;

    public ScrollList List { get; set; } = null!;

    /// <summary>A child that stretches between its anchors.</summary>
    public SceneObject Thumb { get; set; } = null!;

    int Along => List.Vertical ? 1 : 0;
    float ThumbShare => Math.Max(List.ShownShare[Along], ShortestThumb);

    public void OnBeginDrag(Pointer pointer) => hand = pointer;

    public void OnDrag(Pointer pointer)
    {
        if (hand is not { IsDragging: true }) hand = pointer;
        if (pointer != hand) return;
        var (position, free) = (List.Position, Object.StageBounds.Size[Along] * (1 - ThumbShare));
        if (free > 0) position[Along] += pointer.Delta[Along] / free;
        List.ScrollTo(position);
    }

    protected override void Wake()
    {
        Get<Graphic>()?.Catches = true;
        if (Get<Group>() == null) Object.Add<Group>().Alpha = 0;
    }

    protected override void Frame()
    {
        var group = Object.Need<Group>();
        group.Catches = ThumbShare < 1;
        group.Alpha = group.Catches ? 1 : 0;
        var (min, max) = (Thumb.AnchorMin, Thumb.AnchorMax);
        min[Along] = List.Position[Along] * (1 - ThumbShare);
        max[Along] = min[Along] + ThumbShare;
        (Thumb.AnchorMin, Thumb.AnchorMax) = (min, max);
    }
}
