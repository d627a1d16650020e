namespace Orlenta.Engine;

/// <summary>Moves its content behind the rectangle of the content's parent: a list, or pages that are turned.</summary>
public interface IMovesContent
{
    SceneObject Content { get; }
}

/// <summary>
/// Finds where an arrow leads from a control. It goes through a list or page row by row before it leaves it. From outside, either
/// is one thing, which is entered at the nearest row in view.
/// </summary>
static class Neighbours
{
    const float CostOfTheWayAhead = 4;

    public static Control? Nearest(Control from, Direction direction, IEnumerable<Control> among)
    {
        var (own, groups) = (WindowOf(from), among.Where(other => other != from).ToLookup(WindowOf));
        var place = from.Object.StageBounds;
        if (own != null && Nearest(groups[own].Select(See)) is { } row) return row;
        // What stands beside a list stands beside each of its rows. The list may also still be bringing its row into view.
        if (own != null && (direction is Direction.Left or Direction.Right || !own.StageBounds.Contains(place.Middle)))
            place = own.StageBounds;
        return Nearest(groups.Where(group => group.Key is null || group.Key != own).SelectMany(FromOutside));

        Sight See(Control control) => SeeAt(control, control.Object.StageBounds);
        Sight SeeAt(Control control, Rect at) => new(control, at, place, direction);

        IEnumerable<Sight> FromOutside(IGrouping<SceneObject?, Control> group)
        {
            if (group.Key?.StageBounds is not { } view) return group.Select(See);
            var inView = group.Where(row => view.Contains(row.Object.StageBounds.Middle)).Select(See);
            return inView.OrderBy(row => row.Cost).Take(1).Select(row => SeeAt(row.Control, view));
        }
    }

    static SceneObject? WindowOf(Control control) =>
        control.Object.Above<IMovesContent>() is { } mover && (control is IMovesContent || control.Object.IsInside(mover.Content))
            ? mover.Content.Parent
            : null;

    // The focus keeps to its row or column, unless a whole row comes first.
    static Control? Nearest(IEnumerable<Sight> all)
    {
        var seen = all.Where(thing => thing.IsAhead).OrderBy(thing => thing.Cost).ToArray();
        var (inLine, beside) = (seen.FirstOrDefault(thing => thing.IsInLine), seen.FirstOrDefault(thing => !thing.IsInLine));
        return (beside?.End < inLine?.Begin ? beside : inLine ?? beside)?.Control;
    }

    /// <summary>A thing as it is seen from another. It begins and ends so far ahead of that one's edge.</summary>
    sealed class Sight
    {
        public Sight(Control control, Rect place, Rect from, Direction direction)
        {
            var isLevel = direction is Direction.Left or Direction.Right;
            var (along, across) = isLevel ? (0, 1) : (1, 0);
            var way = place.Middle - from.Middle;
            var (ahead, aside) = (direction is Direction.Right or Direction.Up ? way[along] : -way[along], Math.Abs(way[across]));
            Control = control;
            Begin = ahead - (from.Size[along] + place.Size[along]) / 2;
            End = Begin + place.Size[along];
            Cost = CostOfTheWayAhead * Math.Max(Begin, 0) + way.Length();
            IsInLine = aside < Math.Max(from.Size[across], place.Size[across]) / 2;
            // In the same row nothing is "above" for standing a little higher. To the side the focus never leaves its row.
            IsAhead = IsInLine
                ? ahead > Math.Min(from.Size[along], place.Size[along]) / 2
                : !isLevel && ahead > from.Size[along] / 2;
        }

        public Control Control { get; }
        public float Begin { get; }
        public float End { get; }
        public float Cost { get; }
        public bool IsInLine { get; }
        public bool IsAhead { get; }
    }
}
