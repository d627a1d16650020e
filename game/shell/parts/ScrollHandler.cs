/*
 * OnBeginDrag decides by direction who gets a drag and notes the pointer if it goes to the
 * ancestors; OnDrag and OnEndDrag then follow that note, whichever way the pointer turns.
 */
namespace Orlenta.Shell;

/// <summary>A list inside another: a drag that begins across its own axis belongs to the handlers above it, to its end.</summary>
public sealed class ScrollHandler : ScrollList
{
    readonly HashSet<Pointer> routedToParent = [];

    public override void OnInitializePotentialDrag(Pointer pointer)
    {
        routedToParent.Remove(pointer);
        // The direction isn't known yet, so both sides must be ready to take the drag.
        DoForParents<IDrag>(parent => parent.OnInitializePotentialDrag(pointer));
        base.OnInitializePotentialDrag(pointer);
    }

    public override void OnBeginDrag(Pointer pointer)
    {
        var way = Vector2.Abs(pointer.Delta);
        // In a vertical list (8, 3) goes up, while a tie like (5, 5) stays here.
        if ((!Horizontal && way.X > way.Y) || (!Vertical && way.X < way.Y))
        {
            routedToParent.Add(pointer);
            DoForParents<IDrag>(parent => parent.OnBeginDrag(pointer));
        }
        else base.OnBeginDrag(pointer);
    }

    public override void OnDrag(Pointer pointer)
    {
        if (routedToParent.Contains(pointer)) DoForParents<IDrag>(parent => parent.OnDrag(pointer));
        else base.OnDrag(pointer);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        if (routedToParent.Remove(pointer)) DoForParents<IDrag>(parent => parent.OnEndDrag(pointer));
        else base.OnEndDrag(pointer);
    }

    void DoForParents<T>(Action<T> action) where T : class
    {
        // Goes on to the root and doesn't stop at the first handler.
        for (var parent = Object.Parent; parent != null; parent = parent.Parent) parent.Tell(action);
    }
}
